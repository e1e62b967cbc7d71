import { get, givesList, givesPage, params, REMOTE_URL } from '../call'
import type { UserMessage } from '../types/counters'

export interface TaskCount {
  role: 'd' | 's' | 'ds'
  status: 'active' | 'finished' | 'matter'
  results: { count: number }[]
}

export interface DemandFilter {
  sex?: string
  birthdayStart?: string
  birthdayEnd?: string
  lng?: number
  lat?: number
  distance?: number
}

/** Messages and tasks from before the message centre. */
export const olderMessageCalls = {
  userMessages: get(
    `${REMOTE_URL}/userMessage/myPage`,
    params<{ types: string; pageIndex: number; pageLimit: number }>,
    givesPage<UserMessage>,
  ),
  /** `taskSearchs` is JSON text. */
  taskUnreadCounts: get(
    `${REMOTE_URL}/task/unreadCounts`,
    params<{ taskSearchs: string }>,
    givesList<TaskCount>,
  ),
  demandTasks: get(
    `${REMOTE_URL}/task/demandTask/page`,
    params<
      DemandFilter & {
        userTags?: string
        tags?: string
        pageIndex: number
        pageLimit: number
        sortField?: string
        sortOrder?: string
        excludeUserId?: string
      }
    >,
    givesPage<{ id: string }>,
  ),
}
