/** Everybody's conversations. Each person has a list of his own, so that deleting one touches nobody else. */
import type { ImConversation, ImMessageEnvelope, ImMessageRecord } from '../../app/core/types/im'
import { piece, type World } from '../core/world'

export interface Message {
  id: string
  from: string
  /** A person or a group. */
  to: string
  chatType: 0 | 1
  envelope: ImMessageEnvelope
  time: number
  /** Written by the platform, which sends its envelopes as `ext`. */
  isExt?: boolean
}

interface Conversation {
  type: 0 | 1
  /** The oldest first. */
  messages: Message[]
  unread: Set<string>
  /** When the person joined the group: it is listed from then on, also without a message. */
  joinedAt?: number
}

export const inboxes = piece(() => new Map<string, Map<string, Conversation>>())

let lastId = Date.now()
/** Ids rise in the order of sending. */
export const newMessageId = (): string => String(++lastId)

export const inboxOf = (world: World, userId: string): Map<string, Conversation> => {
  if (!inboxes(world).has(userId)) inboxes(world).set(userId, new Map())
  return inboxes(world).get(userId)!
}

/** The id under which a person knows the conversation of a message. */
export const conversationIdOf = ({ chatType, from, to }: Message, userId: string): string =>
  chatType === 0 && to === userId ? from : to

export const file = (world: World, userId: string, message: Message, isRead: boolean): void => {
  const inbox = inboxOf(world, userId)
  const id = conversationIdOf(message, userId)
  const conversation = inbox.get(id) ?? { type: message.chatType, messages: [], unread: new Set() }
  inbox.set(id, conversation)
  conversation.messages.push(message)
  if (!isRead) conversation.unread.add(message.id)
}

export const openConversation = (world: World, userId: string, groupId: string): void => {
  inboxOf(world, userId).set(groupId, { type: 1, messages: [], unread: new Set(), joinedAt: world.now() })
}

export const showMessage = ({ id, envelope, time, isExt }: Message): ImMessageRecord => ({
  messageId: id,
  timestamp: time,
  ...(isExt ? { ext: envelope } : { text: JSON.stringify(envelope) }),
})

/** The newest first. */
export const conversationsOf = (world: World, userId: string): ImConversation[] =>
  [...inboxOf(world, userId)]
    .flatMap(([id, { type, messages, unread, joinedAt }]) => {
      const last = messages.at(-1)
      const time = last?.time ?? joinedAt
      return time === undefined ? [] : [{ id, type, last, unread, time }]
    })
    .sort((a, b) => b.time - a.time || Number(b.last?.id ?? 0) - Number(a.last?.id ?? 0))
    .map(({ id, type, last, unread, time }) => {
      if (!last) return { userId: id, type, count: 0, timestamp: time }
      const { messageId: _, ...message } = showMessage(last)
      return { userId: id, type, count: unread.size, ...message }
    })
