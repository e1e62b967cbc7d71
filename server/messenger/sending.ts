import { IM_CODES } from '../../app/core/calls/messenger'
import type { ImMessageEnvelope } from '../../app/core/types/im'
import { refuse } from '../core/refusal'
import { piece, type World } from '../core/world'
import { memberOf } from '../groups/contacts'
import { findOwnGroup, groups, mutedIn } from '../groups/store'
import { accountOf, people } from '../people/people'
import { CUSTOMER_SERVICE } from './accounts'
import { connectionsOf, deliver, withdraw } from './events'
import { conversationIdOf, file, inboxes, inboxOf, type Message, newMessageId } from './inboxes'

const RECALL_TIME = 120_000
const AUTOMATIC_REPLY = '您好，已收到您的消息，客服会尽快回复您。'

/** Who has blocked which group, as "userId groupId". */
export const blocks = piece(() => new Set<string>())

const receiversOf = (world: World, { chatType, to }: Message) =>
  chatType === 0
    ? [to]
    : (groups(world).get(to)?.affiliations ?? []).filter(id => !blocks(world).has(`${id} ${to}`))

/** Files and delivers a message, unchecked. The sender gets no echo, unless the platform wrote it for him. */
export const post = (world: World, draft: Omit<Message, 'id' | 'time'>): Message => {
  const message = { ...draft, id: newMessageId(), time: world.now() }
  const payload = { ...message.envelope, messageId: message.id }
  file(world, message.from, message, true)
  if (message.isExt) deliver(world, message.from, 'receiveMessage', payload)
  for (const userId of receiversOf(world, message)) {
    if (userId === message.from) continue
    file(world, userId, message, false)
    deliver(world, userId, 'receiveMessage', payload)
  }
  return message
}

/** Receivers trust what an envelope says of its sender and its group, so both must be true. */
const checked = (
  from: string,
  groupId: string | undefined,
  written: Record<string, any>,
): ImMessageEnvelope => {
  const { messageId: _id, chatroomId: _room, ...envelope } = written
  const named = [envelope.groupId || [], envelope.groupIds ?? []].flat()
  const isForged = String(envelope.from) !== from || named.some(id => String(id) !== groupId)
  const isMoney = envelope.type === 'redEnvelope' || 'relationCode' in envelope
  if (typeof envelope.type !== 'string' || isForged || isMoney)
    refuse('消息内容不正确', IM_CODES.invalidMessage)
  return { ...envelope, type: envelope.type, from, groupId }
}

/** A person's message to another, or to a group. It shows him as his account does, or as he is known in the group. */
export const send = (
  world: World,
  from: string,
  to: string,
  chatType: 0 | 1,
  written: Record<string, any>,
): Message => {
  const group = chatType === 1 ? findOwnGroup(world, to, from) : null
  if (group && mutedIn(world, group).includes(from)) refuse('你已被禁言', IM_CODES.muted)
  if (!group && !accountOf(world, to))
    refuse(people(world).has(to) ? '对方已注销账户' : '用户不存在', IM_CODES.noSuchUser)
  const { nickname: userName, headimg } = group ? memberOf(world, group, from) : people(world).get(from)!.user
  const message = post(world, {
    from,
    to,
    chatType,
    envelope: { ...checked(from, group?.groupId, written), userName, headimg },
  })
  if (to === CUSTOMER_SERVICE && from !== to && !connectionsOf(world, to).length) {
    const envelope = { type: 'text', text: AUTOMATIC_REPLY, from: to, timestamp: world.now() }
    post(world, { from: to, to: from, chatType: 0, envelope })
  }
  return message
}

/** Takes a message back from everybody who has it. */
export const recall = (world: World, userId: string, conversationId: string, messageId: string): void => {
  const own = inboxOf(world, userId).get(conversationId)?.messages
  const message = own?.find(({ id }) => id === messageId) ?? refuse('消息不存在')
  if (message.from !== userId || message.isExt) refuse('只能撤回自己发送的消息')
  if (world.now() - message.time > RECALL_TIME) refuse('消息已超过2分钟，无法撤回')
  for (const [holder, inbox] of inboxes(world)) {
    const conversation = inbox.get(conversationIdOf(message, holder))
    if (!conversation?.messages.includes(message)) continue
    conversation.messages = conversation.messages.filter(one => one !== message)
    conversation.unread.delete(messageId)
    if (holder === userId) continue
    withdraw(world, holder, messageId)
    deliver(world, holder, 'recallNoticeListening', { messageId })
  }
}
