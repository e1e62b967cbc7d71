import { Dimensions } from 'react-native'
import { iphoneBottomHeight } from './insets'

/** The screen in points, without the system's own strip at the bottom, which the root keeps free. */
export const screenSize = (): { width: number; height: number } => {
  const { width, height } = Dimensions.get('screen')
  return { width, height: height - iphoneBottomHeight() }
}

let narrowest = Number.POSITIVE_INFINITY

/**
 * The width of the screen held upright. A foldable that is opened keeps the one it had before: style sheets and the
 * heights of lists have been computed with it.
 */
export const uprightWidth = (): number => {
  const { width, height } = Dimensions.get('screen')
  narrowest = Math.min(narrowest, width, height)
  return narrowest
}
