import type { MessageCenterRecord, MessageRole } from '../../app/core/types/messages'
import { piece, type World } from '../core/world'

/** The list in which a message stands. */
export type Box = 'system' | 'permission' | 'visitor'

export interface StoredMessage extends MessageCenterRecord {
  userId: string
  box: Box
  role: MessageRole
  createdTime: number
}

export const messageStore = piece(() => ({ lastId: 0, all: [] as StoredMessage[] }))

export const addMessage = (world: World, message: Omit<StoredMessage, 'id'>): void => {
  const store = messageStore(world)
  store.all.push({ ...message, id: String(++store.lastId) })
}

/** A person's messages in some of his lists, the newest first. */
export const messagesOf = (world: World, userId: string, ...boxes: Box[]): StoredMessage[] =>
  messageStore(world)
    .all.filter(one => one.userId === userId && boxes.includes(one.box))
    .sort((a, b) => b.createdTime - a.createdTime || Number(b.id) - Number(a.id))

export const unreadMessages = (world: World, userId: string) => {
  const count = (box: Box) => messagesOf(world, userId, box).filter(one => !one.isRead).length
  return {
    msgSystemUnread: count('system'),
    msgPermissonUnread: count('permission'),
    collectMsgCount: count('visitor'),
  }
}

/** Shipping and receipt are order messages, and count as logistics too. */
export const categoriesOf = ({
  msgType = '',
  type,
}: Pick<MessageCenterRecord, 'msgType' | 'type'>): string[] =>
  type === 'submit_tracking_num' || type === 'sign' ? [msgType, 'msg.type.logistics'] : [msgType]

const switchedOff = piece(() => new Map<string, Set<string>>())

/** The categories that a person has switched off. */
export const mutedCategories = (world: World, userId: string): Set<string> => {
  const own = switchedOff(world).get(userId) ?? new Set<string>()
  switchedOff(world).set(userId, own)
  return own
}
