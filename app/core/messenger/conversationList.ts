import { msgCenterTotalCount } from '../messageCenter/msgCenterTotalCount'
import { imNative } from '../native/im'
import type { ImConversation } from '../types/im'

/** The service writes ids and numbers as it likes; the client compares and counts them. */
const conversationOf = ({ userId, type, count, timestamp, ...last }: ImConversation): ImConversation => ({
  ...last,
  userId: String(userId),
  type: Number(type),
  count: Number(count) || 0,
  timestamp: Number(timestamp) || undefined,
})

/** The conversations with people and groups, the newest first; null when they cannot be had. */
export const getTheSessionList = async (): Promise<ImConversation[] | null> => {
  const all = await new Promise<ImConversation[] | null>(done =>
    imNative.imGetAllConversations(done, () => done(null)),
  )
  if (!Array.isArray(all)) return null
  return all.map(conversationOf).filter(({ type }) => type !== -1)
}

/** Shows on the message tab how much is unread in all of them. */
export const countUnread = (all: ImConversation[]): void =>
  msgCenterTotalCount.setIMMessageCount(all.reduce((sum, one) => sum + Math.trunc(Number(one.count)), 0))
