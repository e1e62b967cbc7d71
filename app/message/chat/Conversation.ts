import { emit, listen } from '../../core/events'
import { Model } from '../../core/hooks/Model'
import { loginIm } from '../../core/im'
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
  findArrived,
  getsTheMessageHistory,
  markAllMessagesAsRead,
  recallRNMessageWithMessageId,
  sendaMessage,
} from '../../core/messenger/messages'
import { files } from '../../core/native/files'
import { uploadFile } from '../../core/objectStorage/upload'
import { isCurrent, sessionNumber } from '../../core/session'
import { d } from '../../core/state'
import { NO_ROOM } from '../../core/storage'
import { toast } from '../../core/toast'
import type { ImMessageEnvelope, ImMessageRecord, ImSendState } from '../../core/types/im'
import { queue } from '../../core/utils/queue'
import { discardUnsent, forgetUnsent, keepUnsent, loadDiscarded, loadUnsent } from './unsent'

/** A message of a chat. A change makes a new object, so that memoised rows notice it. */
export interface ChatMessage {
  /** The React key, which stays the same while the message is sent and gets its id. */
  key: string
  messageId?: string
  envelope: ImMessageEnvelope
  time: number
  state: ImSendState
  /** The local file of a picture, video or voice that is sent from this phone, and the uploaded percentage. */
  localFile?: string
  percent?: number
  /** Why the messaging service has refused it. */
  refusal?: string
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

/**
 * Messages that are being sent, by their timestamps, with the promise of the outcome. A chat that is opened again
 * meanwhile waits for it too.
 */
const outgoing = new Map<number | undefined, Promise<Partial<ChatMessage>>>()

/** The service saves a message before it sends it, and may never learn what became of it. */
const stateOf = ({ status }: ImMessageRecord, { timestamp }: ImMessageEnvelope): ImSendState => {
  const state = NATIVE_STATES[String(status)] ?? 'sendSuccessful'
  return state === 'send' && !outgoing.has(timestamp) ? 'sendFailure' : state
}

const messageOf = (envelope: ImMessageEnvelope, record: ImMessageRecord = {}): ChatMessage => ({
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
const isSame = (a: ChatMessage, b: ChatMessage) => {
  if (a.envelope.relationCode) return a.envelope.relationCode === b.envelope.relationCode
  if (a.messageId && b.messageId) return a.messageId === b.messageId
  const { from, timestamp, text } = a.envelope
  if (!timestamp || timestamp !== b.envelope.timestamp || from !== b.envelope.from) return false
  return from === d.user?.id || text === b.envelope.text
}

/** Sorts messages that could not be sent by the time when they were written. The others keep their order. */
const inOrder = (messages: ChatMessage[]) => {
  const ordered = messages.filter(({ state }) => state !== 'sendFailure')
  for (const failure of messages.filter(({ state }) => state === 'sendFailure')) {
    const next = ordered.findIndex(({ time }) => time > failure.time)
    ordered.splice(next < 0 ? ordered.length : next, 0, failure)
  }
  return ordered
}

interface State {
  /** The oldest first. */
  messages: ChatMessage[]
  older: OlderState
}

/** The messages of an open chat, and its outbox. Messages in the outbox are still sent after the chat has closed. */
export class Conversation extends Model<State> {
  /** The ids of recalled messages, which a running request may still return. */
  private recalled = new Set<string>()
  /** The timestamps of discarded messages. */
  private discarded = new Set<number | undefined>()
  // Uploads have their own queue, so that texts do not wait for them.
  private uploading = queue()
  private sending = queue()

  constructor(
    readonly id: string,
    readonly chatType: 0 | 1,
    /** The newest messages, the oldest first, if the opener has them already. */
    history: ImMessageRecord[] = [],
  ) {
    super({ messages: [], older: 'loading' })
    this.merge([...history].reverse())
  }

  get messages(): ChatMessage[] {
    return this.state.messages
  }

  /** Marks the conversation as read, and loads its newest messages. Those that the opener has passed may be old. */
  async open(): Promise<void> {
    const passed = this.messages
    const [newest, discarded] = await Promise.all([
      createaMessageSession(this.id, this.chatType),
      loadDiscarded(this.id),
    ])
    if (discarded.length) {
      this.discarded = new Set([...this.discarded, ...discarded])
      this.set({ messages: this.messages.filter(message => !this.isDiscarded(message)) })
    }
    const count = newest.length || passed.length
    // An empty answer can also mean a failure, so only a short one proves that there are no older messages.
    this.set({ older: count > 0 && count < FIRST_PAGE ? 'allLoaded' : 'more' })
    this.merge(
      newest,
      passed.filter(message => this.messages.includes(message)),
    )
    if (!count) await this.loadOlder()
    await this.restore()
  }

  /**
   * Shows messages that could not be sent, from an earlier visit to the chat or before the last start of the
   * client.
   */
  private async restore() {
    for (const { envelope, localFile, refusal } of await loadUnsent(this.id)) {
      const state = outgoing.has(envelope.timestamp) ? 'send' : 'sendFailure'
      const message: ChatMessage = { ...messageOf(envelope), state, localFile, refusal }
      const known = this.messages.find(one => isSame(one, message))
      if (known?.state === 'sendSuccessful') this.forget(message)
      if (known?.state === 'sendFailure') this.update(known.key, { localFile, refusal })
      if (known) continue
      this.set({ messages: inOrder([...this.messages, message]) })
      this.follow(message)
    }
  }

  /** Takes over the outcome of a message that an earlier visit to the chat is still sending. */
  private follow({ key, state, envelope }: ChatMessage) {
    if (state === 'send') outgoing.get(envelope.timestamp)?.then(change => this.update(key, change))
  }

  /** The message has arrived, or is no longer wanted. */
  private forget(message: ChatMessage) {
    if (message.localFile) files.forget(message.localFile)
    return forgetUnsent(this.id, message)
  }

  private isDiscarded({ state, envelope }: ChatMessage) {
    return state === 'sendFailure' && this.discarded.has(envelope.timestamp)
  }

  loadOlder = async (): Promise<void> => {
    const { older } = this.state
    if (older === 'loading' || older === 'allLoaded') return
    this.set({ older: 'loading' })
    const startId = this.messages.find(message => message.messageId)?.messageId ?? ''
    const page = await getsTheMessageHistory(this.id, startId, OLDER_PAGE, this.chatType)
    const list = page.type === 'data' ? page.list : []
    const before = this.messages.length
    this.merge(list)
    // The service may answer fewer messages than it is asked for.
    if (page.type === 'failure') this.set({ older: 'failed' })
    else this.set({ older: this.messages.length > before ? 'more' : 'allLoaded' })
  }

  /**
   * Inserts a page of the history, the newest first, before the other messages. Known messages keep their state.
   * Of `replaced` only what is older than the page stays, and only if the page reaches it.
   */
  merge(records: ImMessageRecord[], replaced: ChatMessage[] = []): void {
    const page: ChatMessage[] = []
    for (const record of records) {
      const envelope = parseTheMessage(record)
      const message = envelope && messageOf(envelope, record)
      if (!message || this.recalled.has(message.messageId ?? '') || this.isDiscarded(message)) continue
      if (page.some(one => isSame(one, message))) continue
      const known = this.messages.find(one => isSame(one, message))
      // The history has the missing id of a message. It may also contain one whose sending was reported as failed.
      const isCompleted =
        known && !known.messageId && known.state !== 'send' && message.state === 'sendSuccessful'
      if (isCompleted && known.state === 'sendFailure') this.forget(known)
      page.unshift(!known ? message : isCompleted ? { ...message, key: known.key } : known)
      if (!known) this.follow(message)
    }
    if (!page.length) return
    const reached = replaced.findIndex(({ key }) => key === page[0].key)
    const older = replaced.slice(0, Math.max(reached, 0))
    const merged = new Set([...replaced, ...page].map(({ key }) => key))
    const later = this.messages.filter(({ key }) => !merged.has(key))
    this.set({ messages: inOrder([...older, ...page, ...later]) })
  }

  /** Adds a received message if it belongs to this chat. Returns its envelope, or null. */
  receive(payload: unknown): ImMessageEnvelope | null {
    const bare = readEnvelope(payload)
    const record = bare ? undefined : (recordOf(payload) ?? undefined)
    const envelope = bare ?? parseTheMessage(record)
    if (!envelope || !this.isAddressed(envelope)) return null
    markAllMessagesAsRead(this.id, this.chatType)
    return this.append(messageOf(envelope, record)) ? envelope : null
  }

  /** Adds a message that was sent from another screen. */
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

  /** Adds a message made by `messageBody`, uploads its file and sends it. Resolves to whether it was sent. */
  async send(composed: { text: string }): Promise<boolean> {
    const { messageLoad: _pending, ...envelope } = recordOf(composed.text) as ImMessageEnvelope
    if (this.chatType === 1) envelope.groupId = this.id
    const localFile = UPLOAD_FOLDERS[envelope.type] && (envelope.text?.[0]?.uri ?? envelope.text)
    return this.dispatch({ ...messageOf(envelope), localFile })
  }

  /**
   * Sends a failed message again. It moves to the end of the chat, unless the history shows that it did arrive and
   * only the answer was lost.
   */
  async sendAgain(failed: ChatMessage): Promise<boolean> {
    const session = sessionNumber()
    this.update(failed.key, { state: 'send', refusal: undefined })
    const arrived = await findArrived(failed.envelope, this.id, this.chatType)
    if (arrived === null || !isCurrent(session)) {
      if (isCurrent(session)) loginIm()
      this.update(failed.key, { state: 'sendFailure' })
      return false
    }
    if (arrived) {
      this.forget(failed)
      this.update(failed.key, { ...messageOf(parseTheMessage(arrived)!, arrived), key: failed.key })
      emit('MessageCallbackRefresh')
      return true
    }
    this.drop(failed)
    const envelope = { ...failed.envelope, timestamp: nextTimestamp(), sendTime: getCurrentDate() }
    const fresh = { messageId: undefined, percent: undefined, refusal: undefined, time: Date.now() }
    return this.dispatch({ ...failed, ...fresh, envelope })
  }

  discard(failed: ChatMessage): void {
    if (failed.localFile) files.forget(failed.localFile)
    this.drop(failed)
  }

  private drop(failed: ChatMessage) {
    this.discarded.add(failed.envelope.timestamp)
    discardUnsent(this.id, failed)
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
    const noted = isCurrent(session) ? note(this.id, { ...message, ...change }) : Promise.resolve(false)
    noted.then(isRefused => {
      outgoing.delete(envelope.timestamp)
      if (isRefused && !isSent) toast(NO_ROOM)
    })
    this.update(key, change)
    if (isSent) emit('MessageCallbackRefresh')
    return isSent
  }

  /** Uploads and sends a message. Resolves to the fields that change in it. */
  private async deliver(message: ChatMessage, session: number): Promise<Partial<ChatMessage>> {
    const { key, localFile } = message
    let { envelope } = message
    let isFileGone = false
    if (localFile) {
      const folder = UPLOAD_FOLDERS[envelope.type]
      const address = await this.uploading(() => this.upload(key, localFile, folder))
      // The phone may empty its cache before the next try.
      if (!address) return { state: 'sendFailure', localFile: await files.keep(localFile) }
      envelope = { ...envelope, text: address }
      isFileGone = files.forget(localFile)
    }
    let refusal: string | undefined
    const sent = await this.sending(
      async () =>
        isCurrent(session) &&
        sendaMessage(JSON.stringify(envelope), this.id, this.chatType, reason => {
          refusal = reason
        }),
    )
    // A second try need not upload the file again.
    if (!sent) return { state: 'sendFailure', envelope, localFile: undefined, refusal }
    const change = { state: 'sendSuccessful' as const, envelope, messageId: sent.messageId }
    return isFileGone ? { ...change, localFile: undefined } : change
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
