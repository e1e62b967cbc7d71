import { emit } from '../../core/events'
import { Model } from '../../core/hooks/Model'
import { parseTheMessage, readEnvelope, recordOf } from '../../core/messenger/envelope'
import {
  createaMessageSession,
  FIRST_PAGE,
  getsTheMessageHistory,
  markAllMessagesAsRead,
  recallRNMessageWithMessageId,
} from '../../core/messenger/messages'
import { toast } from '../../core/toast'
import type { ImMessageEnvelope, ImMessageRecord, ImSendState } from '../../core/types/im'
import { inOrder, isSame, messageOf } from './chatMessage'
import { Outbox } from './Outbox'
import { loadDiscarded } from './unsent'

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

interface State {
  /** The oldest first. */
  messages: ChatMessage[]
  older: OlderState
}

/** The messages of an open chat. */
export class Conversation extends Model<State> {
  /** The ids of recalled messages, which a running request may still return. */
  private recalled = new Set<string>()
  readonly outbox = new Outbox(this)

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
    this.outbox.hide(discarded)
    const count = newest.length || passed.length
    // An empty answer can also mean a failure, so only a short one proves that there are no older messages.
    this.set({ older: count > 0 && count < FIRST_PAGE ? 'allLoaded' : 'more' })
    this.merge(
      newest,
      passed.filter(message => this.messages.includes(message)),
    )
    if (!count) await this.loadOlder()
    await this.outbox.restore()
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
      if (!message || this.recalled.has(message.messageId ?? '') || this.outbox.isDiscarded(message)) continue
      if (page.some(one => isSame(one, message))) continue
      const known = this.messages.find(one => isSame(one, message))
      // The history has the missing id of a message. It may also contain one whose sending was reported as failed.
      const isCompleted =
        known && !known.messageId && known.state !== 'send' && message.state === 'sendSuccessful'
      if (isCompleted && known.state === 'sendFailure') this.outbox.forget(known)
      page.unshift(!known ? message : isCompleted ? { ...message, key: known.key } : known)
      if (!known) this.outbox.follow(message)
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
    if (!envelope) return
    // The service may give it another id than the one in the history, which the row has until the sending ends.
    const isKnown = this.messages.some(
      one => one.state === 'send' && one.envelope.timestamp === envelope.timestamp,
    )
    if (!isKnown) this.append(messageOf(envelope, record))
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
    emit('ownMessageRecalled', messageId)
    emit('MessageCallbackRefresh')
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

  update(key: string, change: Partial<ChatMessage>) {
    this.set({
      messages: this.messages.map(message => (message.key === key ? { ...message, ...change } : message)),
    })
  }
}
