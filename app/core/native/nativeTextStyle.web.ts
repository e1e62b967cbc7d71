import type { NativeTextStyle } from './types'

/** Browsers measure the letters that they draw, and know the height of each piece. */
export const useNativeTextStyle: NativeTextStyle = () => null
