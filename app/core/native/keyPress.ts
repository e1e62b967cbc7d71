import type { FollowKeys } from './types'

/** Android presses what has the focus by itself. */
export const followKeys: FollowKeys = () => undefined
