import { type ChatEntry, userDataCalls } from '../core/calls/userData'
import { emit } from '../core/events'
import { forgetGroupLists } from '../core/im'
import { countUnread, getTheSessionList } from '../core/messenger/conversationList'
import { parseTheMessage } from '../core/messenger/envelope'
import { inPortions } from '../core/portions'
import { reportError } from '../core/reportError'
import { service } from '../core/service'
import { isCurrent, sessionNumber } from '../core/session'
import { d } from '../core/state'
import { configureStore, imSession } from '../core/store'
import type { ImMessageNotice } from '../core/types/groups'
import type { ImConversation } from '../core/types/im'

const { HuanXinImMsgChatlist } = service({ HuanXinImMsgChatlist: userDataCalls.HuanXinImMsgChatlist })

const envelopeText = ({ ext, text }: ImConversation) => {
  const envelope = ext ?? text
  return typeof envelope === 'string' ? envelope : JSON.stringify(envelope)
}

const complete = (entry: ChatEntry, counts: Map<string, ImConversation>): ImMessageNotice[] => {
  const own = counts.get(entry.groupId || entry.userId || '')
  if (!own) return []
  return [
    {
      count: own.count,
      ...entry,
      userId: own.userId,
      timestamp: Number(own.timestamp) || undefined,
      text: envelopeText(own),
      name: entry.groupId ? entry.name : entry.merchantName || entry.nickname,
      type: Number(own.type) ? 1 : 0,
    },
  ]
}

/** Takes over the unread counts and announces the conversations that are not open. */
export const refreshUnread = async (list?: ImConversation[] | null): Promise<void> => {
  const all = list ?? []
  countUnread(all)
  // The user may have forwarded something into a chat before he has read it. His own message is no news.
  const isNews = (one: ImConversation) =>
    Number(one.count) > 0 && one.userId !== d.sessionId && parseTheMessage(one)?.from !== d.user?.id
  const counts = new Map(all.filter(isNews).map(one => [one.userId, one]))
  if (!counts.size) return
  const asked = [...counts.values()].map(({ userId, type }) => ({ id: userId, type: Number(type) }))
  const answer = await inPortions(asked, HuanXinImMsgChatlist)
  const known = answer.success ? answer.data.flatMap(entry => complete(entry, counts)) : []
  if (known.length) emit('IMPushEvent', known)
}

let isAsking = false
let mustAskAgain = false
let mustAnnounce = false

const ask = async () => {
  if (!d.user) return
  const session = sessionNumber()
  const list = await getTheSessionList()
  // Only the newest answer counts, and none that belongs to a user who has left.
  if (!list || mustAskAgain || !isCurrent(session)) return
  if (mustAnnounce) refreshUnread(list)
  else countUnread(list)
  mustAnnounce = false
}

/** Messages may come by the hundred. All that come while the messenger is being asked share one more question. */
const reload = async () => {
  mustAskAgain = true
  if (isAsking) return
  isAsking = true
  while (mustAskAgain) {
    mustAskAgain = false
    // Whatever is wrong with one answer, the next message is counted again.
    await ask().catch(error => reportError('counting messages', error))
  }
  isAsking = false
}

/** Asks the messenger for its conversations, counts what is unread in them and announces it. */
export const reloadUnread = (): void => {
  mustAnnounce = true
  reload()
}

/** Counts without announcing: after reading or a recall nothing is new. */
export const recountUnread = (): void => void reload()

/** Nothing of the messenger stays for the phone's next user. */
export const forgetMessages = (): void => {
  configureStore().dispatch(imSession([]))
  countUnread([])
  forgetGroupLists()
}
