/** Builds the list of sessions in the store: the messenger's conversations, joined with the platform's names and pictures. */
import { Customer_NAME, customerServiceAvatar } from '../appConstants'
import { groupCalls } from '../calls/groups'
import { type ChatEntry, userDataCalls } from '../calls/userData'
import { DOMAIN } from '../config'
import { isSignedIn } from '../native/im'
import { inPortions } from '../portions'
import { service } from '../service'
import { isCurrent, sessionNumber } from '../session'
import { d, load, save } from '../state'
import { configureStore, imSession } from '../store'
import type { ImConversation, ImSession } from '../types/im'
import { queue } from '../utils/queue'
import { countUnread, getTheSessionList } from './conversationList'
import { parseTheMessage } from './envelope'

const { HuanXinImMsgChatlist } = service(userDataCalls)
const { HuanXinImUserGetCSID } = service(groupCalls)

export const CUSTOMER_GREETING = '有问题可以咨询我哦！'

let kfUserId = ''

export const isCustomerService = (userId?: string): boolean => Boolean(userId) && userId === kfUserId

/** The id of the customer service; empty when there is none, or it cannot be had. */
export const customerServiceId = async (): Promise<string> => {
  if (!kfUserId) kfUserId = String((await HuanXinImUserGetCSID()).data?.newId ?? '')
  return kfUserId
}

/** Joins display records and conversations; `extra` follows them. Of sessions with the same id the first stays. */
export const messageTomergeList = (
  conversations: ImConversation[],
  records: ChatEntry[],
  extra: ImSession[] = [],
): ImSession[] => {
  const joined = records.flatMap((record): ImSession[] => {
    if (!record || 'id' in record) return []
    const userId = String(record.groupId || record.userId)
    const conversation = conversations.find(one => String(one.userId) === userId)
    if (!conversation) return []
    const nickname = record.groupId ? record.name : record.nickname
    const type = Number(conversation.type) ? (record.type ?? 1) : 0
    return [{ ...record, ...conversation, userId, nickname, type }]
  })
  const all = [...joined, ...extra]
  return all.filter((session, i) => all.findIndex(one => one.userId === session.userId) === i)
}

/** Of two forms of the last message the newer one stays; at equal times `ext`. */
const lastMessageOf = ({ text, ext }: ImConversation) => {
  const textTime = parseTheMessage({ text })?.timestamp
  if (!textTime || !ext?.timestamp) return { text, ext }
  return textTime > ext.timestamp ? { text, ext: undefined } : { text: undefined, ext }
}

/** The held sessions in the order of the conversations, with their news; the customer service first. */
export const messageOrderingList = (
  conversations: ImConversation[],
  held: ImSession[],
  customerId: string,
): ImSession[] => {
  const ordered = conversations.flatMap(conversation => {
    const session = held.find(one => one.userId === String(conversation.userId))
    const { count, timestamp } = conversation
    return session ? [{ ...session, ...lastMessageOf(conversation), count, timestamp }] : []
  })
  const customer = ordered.find(one => one.userId === customerId)
  if (!customer) return ordered
  const pinned = { ...customer, name: Customer_NAME, nickname: Customer_NAME, headimg: customerServiceAvatar }
  return [pinned, ...ordered.filter(one => one !== customer)]
}

/** The entry of the customer service before its first message. */
export const customerEntry = (userId: string): ImSession => ({
  userId,
  nickname: Customer_NAME,
  headimg: customerServiceAvatar,
  text: CUSTOMER_GREETING,
  isCustomer: true,
  type: 0,
})

const heldSessions = () => configureStore().getState().ImSessionReducer
const keptKey = () => `sessionDataList${DOMAIN}${d.user?.id}` as const

/** Shows the list of the last run until a new one is built. */
export const restoreSessions = async (): Promise<void> => {
  const session = sessionNumber()
  const kept = d.user && (await load(keptKey()))
  if (Array.isArray(kept) && isCurrent(session) && !heldSessions().length)
    configureStore().dispatch(imSession(kept))
}

const build = async (rebuild: boolean): Promise<boolean> => {
  if (!d.user) return false
  const session = sessionNumber()
  const [conversations, customerId] = await Promise.all([getTheSessionList(), customerServiceId()])
  if (!conversations) return false
  const kept = heldSessions().filter(one => !one.isCustomer)
  // Some messengers know of no conversation until the user has signed in. Until then the kept ones stay.
  if (!conversations.length && kept.length && !(await isSignedIn())) return false
  if (!isCurrent(session)) return false
  countUnread(conversations)
  const held = rebuild ? [] : kept
  const unknown = conversations.filter(({ userId }) => !held.some(one => one.userId === String(userId)))
  const asked = unknown.map(({ userId, type }) => ({
    id: userId,
    type: Number(type) <= 1 ? Number(type) : undefined,
  }))
  const answer = await inPortions(asked, HuanXinImMsgChatlist)
  if (!answer.success || !isCurrent(session)) return false
  // A group that was dissolved has no display record any more, and so no session.
  const list = messageOrderingList(conversations, messageTomergeList(unknown, answer.data, held), customerId)
  if (customerId && list[0]?.userId !== customerId) list.unshift(customerEntry(customerId))
  configureStore().dispatch(imSession(list))
  save(keptKey(), list)
  return true
}

const inOrder = queue()
let waiting: { rebuild: boolean; done: Promise<boolean> } | null = null

/**
 * Brings the list up to date and answers whether that worked. Only new conversations are looked up, or with
 * `rebuild` all. Builds run one after another, and all callers that wait share the next one.
 */
export const loadSessions = ({ rebuild = false } = {}): Promise<boolean> => {
  waiting ??= {
    rebuild,
    done: inOrder(() => {
      const order = waiting!
      waiting = null
      return build(order.rebuild)
    }),
  }
  waiting.rebuild ||= rebuild
  return waiting.done
}
