import { Dimensions } from 'react-native'

/** In a wide window the client keeps the measures of a large phone. */
const WIDEST = 480

/** The page is the screen: a browser calls the monitor by that name. */
export const screenSize = (): { width: number; height: number } => {
  const { width, height } = Dimensions.get('window')
  return { width: Math.min(width, WIDEST), height }
}

/** The shorter side of the page, which follows its window. */
export const uprightWidth = (): number => {
  const { width, height } = screenSize()
  return Math.min(width, height)
}

/** A browser's window may change its width at any time. Whoever has resized it loads the page again. */
export const isTooNarrow = (): boolean => false
