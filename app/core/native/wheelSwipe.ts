import type { WheelSwipe } from './types'

/** A phone has no mouse. */
export const swipeWithWheel: WheelSwipe = () => undefined
