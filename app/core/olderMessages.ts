import type { Failure, Page, Success } from './call'
import { type DemandFilter, olderMessageCalls } from './calls/olderMessages'
import { USERMESSAGE_TYPE_BIDDING, USERMESSAGE_TYPE_SYSTEM, USERMESSAGE_TYPE_USER } from './config'
import { emit } from './events'
import { service } from './service'
import { isCurrent, sessionNumber } from './session'
import { d, save } from './state'
import type { OlderCounters, UserMessage } from './types/counters'

const calls = service(olderMessageCalls)

const LISTS = {
  [USERMESSAGE_TYPE_SYSTEM]: 'messageSystemList',
  [USERMESSAGE_TYPE_USER]: 'messageUserList',
  [USERMESSAGE_TYPE_BIDDING]: 'messageBiddingList',
} as const

const tell = (counts: Partial<OlderCounters>) => {
  Object.assign(d, counts)
  for (const [name, count] of Object.entries(counts)) emit(name as keyof OlderCounters, count)
}

/** Loads a page of one kind of message into its list, which then stands the other way round. */
export const message = async (
  types: keyof typeof LISTS,
  pageIndex: number,
  pageLimit: number,
  callback?: () => void,
): Promise<void> => {
  const session = sessionNumber()
  const answer = d.user && (await calls.userMessages({ types, pageIndex, pageLimit }))
  if (answer?.success && isCurrent(session)) {
    const byId = new Map([...d[LISTS[types]], ...(answer.data?.list ?? [])].map(one => [one.id, one]))
    await save(LISTS[types], [...byId.values()].reverse())
  }
  callback?.()
}

const unread = (list: UserMessage[]) => (d.user ? list.filter(one => !one.readed).length : 0)

export const messageCheck = (): void => {
  const [system, user, bidding] = [d.messageSystemList, d.messageUserList, d.messageBiddingList].map(unread)
  tell({
    newMessageSystemCount: system,
    newMessageUserCount: user,
    newMessageBiddingCount: bidding,
    newMessageCount: system + user + (d.biddingChannelEnable ? bidding : 0),
  })
}

/** Counts the tasks that wait for the user, by his part in them and their state. */
export const taskCounts = async (searches: object[], callback?: () => void): Promise<void> => {
  const session = sessionNumber()
  const answer = d.user && (await calls.taskUnreadCounts({ taskSearchs: JSON.stringify(searches) }))
  if (answer?.success && isCurrent(session)) {
    for (const { role, status, results } of answer.data) {
      tell({ [`task_${role}_${status}`]: results.reduce((sum, { count }) => sum + count, 0) })
    }
    tell({ newTaskCount: d.task_ds_active + d.task_d_finished + d.task_s_finished + d.task_ds_matter })
  }
  callback?.()
}

/** Tasks that others ask for, by tags. */
export const taskDemandTaskPage = (
  userTags: string,
  tags: string,
  pageIndex: number,
  pageLimit: number,
  sortField?: string,
  sortOrder?: string,
  excludeUserId?: string,
  success?: Success<Page<{ id: string }>> | null,
  failure?: Failure | null,
  filter: DemandFilter = {},
) =>
  calls.demandTasks(
    { userTags, tags, pageIndex, pageLimit, sortField, sortOrder, excludeUserId, ...filter },
    success,
    failure,
  )
