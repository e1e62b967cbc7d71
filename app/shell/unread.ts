import { type ChatEntry, userDataCalls } from '../core/calls/userData'
import { emit } from '../core/events'
import { msgCenterTotalCount } from '../core/messageCenter/msgCenterTotalCount'
import { imNative, type UnreadConversation } from '../core/native/im'
import { service } from '../core/service'
import { d } from '../core/state'
import type { ImMessageNotice } from '../core/types/groups'

const { HuanXinImMsgChatlist } = service({ HuanXinImMsgChatlist: userDataCalls.HuanXinImMsgChatlist })

const complete = (entry: ChatEntry, counts: Map<string, UnreadConversation>): ImMessageNotice[] => {
  const own = counts.get(entry.groupId ?? entry.userId ?? '')
  if (!own) return []
  return [
    {
      ...own,
      ...entry,
      userId: own.userId,
      name: entry.groupId ? entry.name : entry.merchantName || entry.nickname,
      type: own.type,
    },
  ]
}

/** Takes over the unread counts and announces the conversations that are not open. */
export const refreshUnread = async (list?: UnreadConversation[] | null): Promise<void> => {
  const all = list ?? []
  msgCenterTotalCount.setIMMessageCount(all.reduce((sum, one) => sum + Math.trunc(Number(one.count)), 0))
  const counts = new Map(
    all.filter(one => Number(one.count) && one.userId !== d.sessionId).map(one => [one.userId, one]),
  )
  if (!counts.size) return
  const asked = [...counts.values()].map(({ userId, type }) => ({ id: userId, type }))
  const answer = await HuanXinImMsgChatlist(JSON.stringify(asked))
  const known = answer.success ? answer.data.flatMap(entry => complete(entry, counts)) : []
  if (known.length) emit('IMPushEvent', known)
}

/** Asks the messenger for its conversations and counts what is unread in them. */
export const reloadUnread = (): void => {
  if (d.user) imNative.getTheSessionList(refreshUnread)
}
