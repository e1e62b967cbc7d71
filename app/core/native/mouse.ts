import type { FollowMouse } from './types'

/** The phone's scroll views follow every pointer by themselves, and a press that became a drag presses nothing. */
export const followMouse: FollowMouse = () => undefined
