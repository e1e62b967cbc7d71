import type { SpendTouch } from './types'

/** On a phone nothing follows a touch. */
export const spendTouch: SpendTouch = () => undefined
