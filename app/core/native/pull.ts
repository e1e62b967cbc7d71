import type { WatchPull } from './types'

/** The phone's scroll views keep the finger for themselves: there `RefreshControl` does the pulling. */
export const watchPull: WatchPull | null = null
