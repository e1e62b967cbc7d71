import { olderMessageCalls } from '../../app/core/calls/olderMessages'
import { answers } from '../core/answers'
import { pageOf } from '../core/paging'

/** Nothing is written here any more; the message centre has taken over. */
export const olderMessageEndpoints = answers(olderMessageCalls, {
  userMessages: query => pageOf([], query),
  taskUnreadCounts: () => [],
  demandTasks: query => pageOf([], query),
})
