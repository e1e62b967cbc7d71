import { AccessibilityInfo } from 'react-native'
import { emit, listen } from '../../core/events'
import { loginIm } from '../../core/im'
import { getCurrentDate, nextTimestamp, parseTheMessage, recordOf } from '../../core/messenger/envelope'
import { findArrived, sendaMessage } from '../../core/messenger/messages'
import { files } from '../../core/native/files'
import { uploadFile } from '../../core/objectStorage/upload'
import { isCurrent, sessionNumber } from '../../core/session'
import { NO_ROOM } from '../../core/storage'
import { toast } from '../../core/toast'
import type { ImMessageEnvelope } from '../../core/types/im'
import { queue } from '../../core/utils/queue'
import type { ChatMessage, Conversation } from './Conversation'
import { inOrder, isSame, messageOf, outgoing } from './chatMessage'
import { discardUnsent, forgetUnsent, keepUnsent, loadUnsent } from './unsent'

const UPLOAD_FOLDERS: Record<string, string> = {
  image: 'merchant/bgUrl',
  videos: 'im/video',
  audio: 'im/audio',
}

/** For screen readers. Everybody else sees the mark beside the message. */
const tellFailure = (session: number, refusal = '发送失败') => {
  if (isCurrent(session)) AccessibilityInfo.announceForAccessibility(refusal)
}

/** What the user sends in a chat. Its messages are still sent after the chat has closed. */
export class Outbox {
  /** The timestamps of discarded messages. */
  private discarded = new Set<number | undefined>()
  // Uploads have their own queue, so that texts do not wait for them.
  private uploading = queue()
  private sending = queue()

  constructor(private chat: Conversation) {}

  /** Hides messages that were discarded at an earlier visit to the chat, by their timestamps. */
  hide(discarded: (number | undefined)[]): void {
    if (!discarded.length) return
    this.discarded = new Set([...this.discarded, ...discarded])
    this.chat.set({ messages: this.chat.messages.filter(message => !this.isDiscarded(message)) })
  }

  /**
   * Shows messages that could not be sent, from an earlier visit to the chat or before the last start of the
   * client.
   */
  async restore() {
    for (const { envelope, localFile, refusal } of await loadUnsent(this.chat.id)) {
      const state = outgoing.has(envelope.timestamp) ? 'send' : 'sendFailure'
      const message: ChatMessage = { ...messageOf(envelope), state, localFile, refusal }
      const known = this.chat.messages.find(one => isSame(one, message))
      if (known?.state === 'sendSuccessful') this.forget(message)
      if (known?.state === 'sendFailure') this.chat.update(known.key, { localFile, refusal })
      if (known) continue
      this.chat.set({ messages: inOrder([...this.chat.messages, message]) })
      this.follow(message)
    }
  }

  /** Takes over the outcome of a message that an earlier visit to the chat is still sending. */
  follow({ key, state, envelope }: ChatMessage) {
    if (state === 'send') outgoing.get(envelope.timestamp)?.then(change => this.chat.update(key, change))
  }

  /** The message has arrived, or is no longer wanted. */
  forget(message: ChatMessage) {
    if (message.localFile) files.forget(message.localFile)
    return forgetUnsent(this.chat.id, message)
  }

  isDiscarded({ state, envelope }: ChatMessage) {
    return state === 'sendFailure' && this.discarded.has(envelope.timestamp)
  }

  /** Adds a message made by `messageBody`, uploads its file and sends it. Resolves to whether it was sent. */
  async send(composed: { text: string }): Promise<boolean> {
    const { messageLoad: _pending, ...envelope } = recordOf(composed.text) as ImMessageEnvelope
    if (this.chat.chatType === 1) envelope.groupId = this.chat.id
    const localFile = UPLOAD_FOLDERS[envelope.type] && (envelope.text?.[0]?.uri ?? envelope.text)
    return this.dispatch({ ...messageOf(envelope), localFile })
  }

  /**
   * Sends a failed message again. It moves to the end of the chat, unless the history shows that it did arrive and
   * only the answer was lost.
   */
  async sendAgain(failed: ChatMessage): Promise<boolean> {
    const session = sessionNumber()
    this.chat.update(failed.key, { state: 'send', refusal: undefined })
    const arrived = await findArrived(failed.envelope, this.chat.id, this.chat.chatType)
    if (arrived === null || !isCurrent(session)) {
      if (isCurrent(session)) loginIm()
      this.chat.update(failed.key, { state: 'sendFailure' })
      tellFailure(session)
      return false
    }
    if (arrived) {
      this.forget(failed)
      this.chat.update(failed.key, { ...messageOf(parseTheMessage(arrived)!, arrived), key: failed.key })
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
    discardUnsent(this.chat.id, failed)
    this.chat.set({ messages: this.chat.messages.filter(({ key }) => key !== failed.key) })
  }

  private async dispatch(composed: ChatMessage) {
    const message: ChatMessage = { ...composed, state: 'send' }
    const { key, envelope } = message
    const session = sessionNumber()
    this.chat.set({ messages: [...this.chat.messages, message] })
    keepUnsent(this.chat.id, message)
    const going = this.deliver(message, session)
    outgoing.set(envelope.timestamp, going)
    const change = await going
    const isSent = change.state === 'sendSuccessful'
    const note = isSent ? forgetUnsent : keepUnsent
    const noted = isCurrent(session) ? note(this.chat.id, { ...message, ...change }) : Promise.resolve(false)
    noted.then(isRefused => {
      outgoing.delete(envelope.timestamp)
      if (isRefused && !isSent) toast(NO_ROOM)
    })
    this.chat.update(key, change)
    if (isSent) emit('MessageCallbackRefresh')
    else tellFailure(session, change.refusal)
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
        sendaMessage(JSON.stringify(envelope), this.chat.id, this.chat.chatType, reason => {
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
      if (path === file) this.chat.update(key, { percent: Math.floor((currentSize / totalSize) * 100) })
    })
    const { success, message, data } = await uploadFile(file, folder).finally(stop)
    if (!success) toast(message)
    return success ? data.oss : null
  }
}
