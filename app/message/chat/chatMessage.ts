import { d } from '../../core/state'
import type { ImMessageEnvelope, ImMessageRecord, ImSendState } from '../../core/types/im'
import type { ChatMessage } from './Conversation'

const NATIVE_STATES: Record<string, ImSendState> = { 1: 'send', 3: 'sendFailure' }

let lastKey = 0

/**
 * Messages that are being sent, by their timestamps, with the promise of the outcome. A chat that is opened again
 * meanwhile waits for it too.
 */
export const outgoing = new Map<number | undefined, Promise<Partial<ChatMessage>>>()

/** The service saves a message before it sends it, and may never learn what became of it. */
const stateOf = ({ status }: ImMessageRecord, { timestamp }: ImMessageEnvelope): ImSendState => {
  const state = NATIVE_STATES[String(status)] ?? 'sendSuccessful'
  return state === 'send' && !outgoing.has(timestamp) ? 'sendFailure' : state
}

export const messageOf = (envelope: ImMessageEnvelope, record: ImMessageRecord = {}): ChatMessage => ({
  key: `message${++lastKey}`,
  messageId: String(record.messageId || envelope.messageId || '') || undefined,
  envelope,
  time: Number(record.timestamp ?? envelope.timestamp) || 0,
  state: stateOf(record, envelope),
})

/**
 * Also true while one of them has no id, as a message of the user's own before its answer and one that arrived
 * as a text, and for a red envelope told twice. What the user sends changes its text with the upload.
 */
export const isSame = (a: ChatMessage, b: ChatMessage) => {
  if (a.envelope.relationCode) return a.envelope.relationCode === b.envelope.relationCode
  if (a.messageId && b.messageId) return a.messageId === b.messageId
  const { from, timestamp, text } = a.envelope
  if (!timestamp || timestamp !== b.envelope.timestamp || from !== b.envelope.from) return false
  return from === d.user?.id || text === b.envelope.text
}

/** Sorts messages that could not be sent by the time when they were written. The others keep their order. */
export const inOrder = (messages: ChatMessage[]) => {
  const ordered = messages.filter(({ state }) => state !== 'sendFailure')
  for (const failure of messages.filter(({ state }) => state === 'sendFailure')) {
    const next = ordered.findIndex(({ time }) => time > failure.time)
    ordered.splice(next < 0 ? ordered.length : next, 0, failure)
  }
  return ordered
}
