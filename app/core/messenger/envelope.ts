/** Writes and reads the envelope in which every chat message travels. */
import { d } from '../state'
import type { GroupMember } from '../types/groups'
import type { ImMessageEnvelope, ImMessageRecord } from '../types/im'
import { format } from '../utils/dates'
import { jsonParse } from '../utils/json'
import { oneLine } from '../utils/texts'
import { textOf } from '../utils/values'

/** Other clients of the service expect this pair in place of a percent sign. */
const PERCENT = '\u2211\u220f'
export const escapeText = (text: string): string => text.replaceAll('%', PERCENT)
export const shownText = (text: unknown): string =>
  typeof text === 'string' ? text.replaceAll(PERCENT, '%') : ''

export const getCurrentDate = (): string => format(Date.now(), 'YYYY-MM-DD HH:mm:ss')

let lastTimestamp = 0
/** Now, but always later than the last one: pictures picked together are composed in one millisecond. */
export const nextTimestamp = (): number => {
  lastTimestamp = Math.max(Date.now(), lastTimestamp + 1)
  return lastTimestamp
}

/** The sender's own card in a group. */
export type OwnCard = Pick<GroupMember, 'name' | 'nickname' | 'headimg'> & { groupName?: string }
export type MessageInput = ImMessageEnvelope & { information?: OwnCard | null }

/** A new message of the user's, waiting to be sent. */
export const messageBody = ({ information, ...input }: MessageInput): { text: string } => {
  const card = input.groupId && information
  const envelope = {
    from: d.user?.id,
    sendTime: getCurrentDate(),
    timestamp: nextTimestamp(),
    messageLoad: input.type === 'redEnvelope' ? undefined : 'send',
    userName: (card ? card.name || card.nickname : d.user?.nickname) || '',
    headimg: (card ? card.headimg : d.user?.headimg) || '',
    groupName: card ? card.groupName || '' : undefined,
    ...input,
  }
  return { text: JSON.stringify(envelope) }
}

/** A record that comes as it is or as JSON text; null for anything else. */
export const recordOf = (value: unknown): Record<string, any> | null => {
  const record = typeof value === 'string' ? jsonParse(value) : value
  return record && typeof record === 'object' && !Array.isArray(record) ? record : null
}

/** Whether a received message belongs to a live room. Such talk changes no conversation. */
export const isRoomTalk = (message: unknown): boolean => Boolean(recordOf(message)?.chatroomId)

/** A red envelope may be wrapped in a second envelope, whose fields fill the gaps of its own. */
const unwrapped = (outer: Record<string, any>) => {
  const inner = outer.type === 'redEnvelope' && outer.text ? recordOf(outer.text) : null
  if (!inner?.relationCode) return outer.type === 'redEnvelope' && !outer.relationCode ? null : outer
  const { type, from, messageId, sendTime, groupId, timestamp } = outer
  return { type, from, messageId, sendTime, groupId, timestamp, ...inner }
}

const TEXTS = [
  'from',
  'groupId',
  'messageId',
  'relationCode',
  'userName',
  'headimg',
  'contentText',
  'attachedId',
]

/**
 * The notice that welcomes new members shows without a sender, so it may say nothing beside their names, which stand
 * in one pair of quotes. Null for any other text.
 */
const welcomeIn = (text: unknown): string | null => {
  const [, names] = /^欢迎"(.+)"加入群聊$/s.exec(textOf(text)) ?? []
  return names ? `欢迎"${oneLine(names).replaceAll('"', ' ')}"加入群聊` : null
}

const isScalar = (value: unknown) => typeof value === 'string' || typeof value === 'number'

/**
 * The one place where what others sent is read. The common fields get their proper types, and the marks of
 * a message composed on this phone are dropped: they would make it upload or play one of its own files.
 */
export const readEnvelope = (value: unknown): ImMessageEnvelope | null => {
  const outer = recordOf(value)
  const record = outer && unwrapped(outer)
  if (typeof record?.type !== 'string') return null
  const { messageLoad: _pending, audioLoading: _local, ...envelope } = record as ImMessageEnvelope
  for (const field of TEXTS) {
    if (isScalar(envelope[field])) envelope[field] = String(envelope[field])
    else delete envelope[field]
  }
  if (Array.isArray(envelope.groupIds)) envelope.groupIds = envelope.groupIds.filter(isScalar).map(String)
  else delete envelope.groupIds
  if (envelope.type !== 'joinGroup') return envelope
  const welcome = envelope.groupId ? welcomeIn(envelope.text) : null
  return welcome ? { ...envelope, text: welcome } : { ...envelope, type: 'text' }
}

export const parseTheMessage = (message?: ImMessageRecord | null): ImMessageEnvelope | null =>
  readEnvelope(message?.ext ?? message?.text)
