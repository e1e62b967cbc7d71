import type { OwnSideSwipes } from './types'

/** The phone leaves every move to the view that has taken the touch. */
export const ownSideSwipes: OwnSideSwipes = () => undefined
