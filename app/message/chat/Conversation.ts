import { emit, listen } from '../../core/events'
import { Model } from '../../core/hooks/Model'
import {
  getCurrentDate,
  nextTimestamp,
  parseTheMessage,
  readEnvelope,
  recordOf,
} from '../../core/messenger/envelope'
import {
  createaMessageSession,
  FIRST_PAGE,
  getsTheMessageHistory,
  markAllMessagesAsRead,
  recallRNMessageWithMessageId,
  sendaMessage,
} from '../../core/messenger/messages'
import { uploadFile } from '../../core/objectStorage/upload'
import { isCurrent, sessionNumber } from '../../core/session'
import { d } from '../../core/state'
import { toast } from '../../core/toast'
import type { ImMessageEnvelope, ImMessageRecord, ImSendState } from '../../core/types/im'
import { forgetUnsent, keepUnsent, loadUnsent } from './unsent'

/** One message of a chat. A changed message is a new object, so rows can tell by identity. */
export interface ChatMessage {
  /** Stays the same from composing on. */
  key: string
  messageId?: string
  envelope: ImMessageEnvelope
  time: number
  state: ImSendState
  /** Of a picture, video or recording that was composed on this phone: its file, and how much is uploaded. */
  localFile?: string
  percent?: number
}

export type OlderState = 'more' | 'loading' | 'failed' | 'allLoaded'

const OLDER_PAGE = 50
const UPLOAD_FOLDERS: Record<string, string> = {
  image: 'merchant/bgUrl',
  videos: 'im/video',
  audio: 'im/audio',
}
const NATIVE_STATES: Record<string, ImSendState> = { 1: 'send', 3: 'sendFailure' }

let lastKey = 0

const messageOf = (envelope: ImMessageEnvelope, record: ImMessageRecord = {}): ChatMessage => ({
  key: `message${++lastKey}`,
  messageId: String(record.messageId || envelope.messageId || '') || undefined,
  envelope,
  time: Number(record.timestamp ?? envelope.timestamp) || 0,
  state: NATIVE_STATES[String(record.status)] ?? 'sendSuccessful',
})

/**
 * Also true while one of them has no id, as a message of the user's own before its answer and one that arrived
 * as a text, and for a red envelope told twice. What the user sends changes its text with the upload.
 */
const isSame = (a: ChatMessage, b: ChatMessage) => {
  if (a.envelope.relationCode) return a.envelope.relationCode === b.envelope.relationCode
  if (a.messageId && b.messageId) return a.messageId === b.messageId
  const { from, timestamp, text } = a.envelope
  if (!timestamp || timestamp !== b.envelope.timestamp || from !== b.envelope.from) return false
  return from === d.user?.id || text === b.envelope.text
}

/** Messages on their way, by their timestamps, with what becomes of them: a chat may be opened again meanwhile. */
const outgoing = new Map<number | undefined, Promise<Partial<ChatMessage>>>()

/** Those that have failed stand where they were composed, whatever history comes in around them. */
const inOrder = (messages: ChatMessage[]) => {
  const ordered = messages.filter(({ state }) => state !== 'sendFailure')
  for (const failure of messages.filter(({ state }) => state === 'sendFailure')) {
    const next = ordered.findIndex(({ time }) => time > failure.time)
    ordered.splice(next < 0 ? ordered.length : next, 0, failure)
  }
  return ordered
}

/** Runs jobs one after another. */
const queue = () => {
  let last: Promise<unknown> = Promise.resolve()
  return <T>(job: () => Promise<T>): Promise<T> => {
    const done = last.then(job)
    last = done.catch(() => undefined)
    return done
  }
}

interface State {
  /** The oldest first. */
  messages: ChatMessage[]
  older: OlderState
}

/** The messages of one open chat, and its outbox. What is in the outbox still goes out when the chat is closed. */
export class Conversation extends Model<State> {
  /** An answer that was on its way may still hold these. */
  private recalled = new Set<string>()
  // Two queues, so that a long upload holds back no text.
  private uploading = queue()
  private sending = queue()

  constructor(
    readonly id: string,
    readonly chatType: 0 | 1,
    private known: ImMessageRecord[] = [],
  ) {
    super({ messages: [], older: 'loading' })
    this.merge([...known].reverse())
  }

  get messages(): ChatMessage[] {
    return this.state.messages
  }

  /** Marks the conversation read, and loads its newest messages unless the opener knew them. */
  async open(): Promise<void> {
    const newest = await createaMessageSession(this.id, this.chatType, this.known)
    const count = newest.length || this.known.length
    // An empty answer may stand for a failure, so only a short list proves that there is no more.
    this.set({ older: count > 0 && count < FIRST_PAGE ? 'allLoaded' : 'more' })
    this.merge(newest)
    if (!count) await this.loadOlder()
    await this.restore()
  }

  /** Shows what has not gone out, at an earlier opening or in an earlier run of the client. */
  private async restore() {
    for (const { envelope, localFile } of await loadUnsent(this.id)) {
      const message: ChatMessage = { ...messageOf(envelope), state: 'sendFailure', localFile }
      const known = this.messages.find(one => isSame(one, message))
      if (known?.state === 'sendSuccessful') forgetUnsent(this.id, message)
      if (known) continue
      const going = outgoing.get(envelope.timestamp)
      this.set({ messages: inOrder([...this.messages, going ? { ...message, state: 'send' } : message]) })
      going?.then(change => this.update(message.key, change))
    }
  }

  loadOlder = async (): Promise<void> => {
    const { older } = this.state
    if (older === 'loading' || older === 'allLoaded') return
    this.set({ older: 'loading' })
    const startId = this.messages.find(message => message.messageId)?.messageId ?? ''
    const page = await getsTheMessageHistory(this.id, startId, OLDER_PAGE, this.chatType)
    const list = page.type === 'data' ? page.list : []
    if (page.type === 'failure') this.set({ older: 'failed' })
    else this.set({ older: list.length < OLDER_PAGE ? 'allLoaded' : 'more' })
    this.merge(list)
  }

  /** Puts a stretch of history, the newest first, before the other messages. Those already here keep their state. */
  merge(records: ImMessageRecord[]): void {
    const page: ChatMessage[] = []
    for (const record of records) {
      const envelope = parseTheMessage(record)
      const message = envelope && messageOf(envelope, record)
      if (!message || this.recalled.has(message.messageId ?? '') || page.some(one => isSame(one, message)))
        continue
      const known = this.messages.find(one => isSame(one, message))
      // History brings the missing id. The service may also have sent what it reported as failed.
      const isCompleted =
        known && !known.messageId && known.state !== 'send' && message.state === 'sendSuccessful'
      if (isCompleted && known.state === 'sendFailure') forgetUnsent(this.id, known)
      page.unshift(!known ? message : isCompleted ? { ...message, key: known.key } : known)
    }
    const merged = new Set(page.map(({ key }) => key))
    this.set({ messages: inOrder([...page, ...this.messages.filter(({ key }) => !merged.has(key))]) })
  }

  /** Takes an arriving message, an envelope or a record with one, if it belongs here. Answers its envelope. */
  receive(payload: unknown): ImMessageEnvelope | null {
    const bare = readEnvelope(payload)
    const record = bare ? undefined : (recordOf(payload) ?? undefined)
    const envelope = bare ?? parseTheMessage(record)
    if (!envelope || !this.isAddressed(envelope)) return null
    markAllMessagesAsRead(this.id, this.chatType)
    return this.append(messageOf(envelope, record)) ? envelope : null
  }

  /** Shows a message that was sent from another screen. */
  add(record: ImMessageRecord): void {
    const envelope = parseTheMessage(record)
    if (envelope) this.append(messageOf(envelope, record))
  }

  remove(messageId: string): void {
    this.recalled.add(messageId)
    this.set({ messages: this.messages.filter(message => message.messageId !== messageId) })
  }

  async recall({ messageId }: ChatMessage): Promise<void> {
    if (!messageId) return
    const outcome = await recallRNMessageWithMessageId(this.id, messageId, this.chatType)
    if (outcome !== 'suc') return toast(outcome)
    this.remove(messageId)
    emit('ownMessageRecalled')
    emit('MessageCallbackRefresh')
  }

  /** Shows a message made by `messageBody`, uploads its file and sends it once. Answers whether it went out. */
  async send(composed: { text: string }): Promise<boolean> {
    const { messageLoad: _pending, ...envelope } = recordOf(composed.text) as ImMessageEnvelope
    if (this.chatType === 1) envelope.groupId = this.id
    const localFile = UPLOAD_FOLDERS[envelope.type] && (envelope.text?.[0]?.uri ?? envelope.text)
    return this.dispatch({ ...messageOf(envelope), localFile })
  }

  /** Sends a message that has failed, as the newest one. */
  async sendAgain(failed: ChatMessage): Promise<boolean> {
    this.discard(failed)
    // The messaging service knows a message that it has kept itself by its timestamp.
    const timestamp = failed.messageId ? failed.envelope.timestamp : nextTimestamp()
    const envelope = { ...failed.envelope, timestamp, sendTime: getCurrentDate() }
    return this.dispatch({ ...failed, envelope, time: Date.now(), percent: undefined })
  }

  discard(failed: ChatMessage): void {
    forgetUnsent(this.id, failed)
    this.set({ messages: this.messages.filter(({ key }) => key !== failed.key) })
  }

  private async dispatch(composed: ChatMessage) {
    const message: ChatMessage = { ...composed, state: 'send' }
    const { key, envelope } = message
    const session = sessionNumber()
    this.set({ messages: [...this.messages, message] })
    keepUnsent(this.id, message)
    const going = this.deliver(message, session)
    outgoing.set(envelope.timestamp, going)
    const change = await going
    const isSent = change.state === 'sendSuccessful'
    const note = isSent ? forgetUnsent : keepUnsent
    const noted = isCurrent(session) ? note(this.id, { ...message, ...change }) : Promise.resolve()
    noted.then(() => outgoing.delete(envelope.timestamp))
    this.update(key, change)
    if (isSent) emit('MessageCallbackRefresh')
    return isSent
  }

  /** Answers what the delivery changes in the message. */
  private async deliver(message: ChatMessage, session: number): Promise<Partial<ChatMessage>> {
    const { key, localFile } = message
    let { envelope } = message
    if (localFile) {
      const folder = UPLOAD_FOLDERS[envelope.type]
      const address = await this.uploading(() => this.upload(key, localFile, folder))
      if (!address) return { state: 'sendFailure' }
      envelope = { ...envelope, text: address }
    }
    const sent = await this.sending(
      async () => isCurrent(session) && sendaMessage(JSON.stringify(envelope), this.id, this.chatType),
    )
    // What is uploaded need not be uploaded again.
    if (!sent) return { state: 'sendFailure', envelope, localFile: undefined }
    return { state: 'sendSuccessful', envelope, messageId: sent.messageId }
  }

  private async upload(key: string, file: string, folder: string): Promise<string | null> {
    const stop = listen('uploadProgress', ({ path, currentSize, totalSize }) => {
      if (path === file) this.update(key, { percent: Math.floor((currentSize / totalSize) * 100) })
    })
    const { success, message, data } = await uploadFile(file, folder).finally(stop)
    if (!success) toast(message)
    return success ? data.oss : null
  }

  private isAddressed({ from, groupId, groupIds, chatroomId }: ImMessageEnvelope) {
    if (chatroomId) return false
    if (this.chatType === 1) return groupId === this.id || Boolean(groupIds?.includes(this.id))
    return from === this.id && !groupId && !groupIds?.length
  }

  private append(message: ChatMessage) {
    const isNew =
      !this.recalled.has(message.messageId ?? '') && !this.messages.some(one => isSame(one, message))
    if (isNew) this.set({ messages: [...this.messages, message] })
    return isNew
  }

  private update(key: string, change: Partial<ChatMessage>) {
    this.set({
      messages: this.messages.map(message => (message.key === key ? { ...message, ...change } : message)),
    })
  }
}
