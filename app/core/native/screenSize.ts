import { Dimensions } from 'react-native'
import { iphoneBottomHeight } from './insets'

/** Points. Of a display whose shorter side is as long, Android may give the client only a part. */
const LARGE = 600

/** A window that lacks more of the screen's height than the system's bars take is a part of a divided screen. */
const WHOLE = 0.75

const shorterSide = () => {
  const { width, height } = Dimensions.get('screen')
  return Math.min(width, height)
}

/** The screen in points, without the system's own strip at the bottom, which the root keeps free. */
export const screenSize = (): { width: number; height: number } => {
  const window = Dimensions.get('window')
  const { width, height } = shorterSide() < LARGE ? Dimensions.get('screen') : window
  const isDivided = window.height < WHOLE * height
  return { width, height: (isDivided ? window.height : height) - iphoneBottomHeight() }
}

let first = 0
let narrowest = Number.POSITIVE_INFINITY

/**
 * The width of the screen held upright. A foldable that is opened keeps the one it had before: style sheets and the
 * heights of lists have been computed with it.
 */
export const uprightWidth = (): number => {
  narrowest = Math.min(narrowest, shorterSide(), screenSize().width)
  first ||= narrowest
  return narrowest
}

/**
 * Whether the style sheets of the start are too wide by now: after a foldable was closed that had been open, or larger
 * contents were chosen in the phone's settings. Another resolution changes the width by less than 3 %.
 */
export const isTooNarrow = (): boolean => uprightWidth() < 0.97 * first
