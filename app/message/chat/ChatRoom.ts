import type { RefObject } from 'react'
import { AccessibilityInfo, AppState } from 'react-native'
import { ask } from '../../core/dialog'
import { emit, listen } from '../../core/events'
import { Model } from '../../core/hooks/Model'
import type { Screen } from '../../core/hooks/useScreen'
import { type MessageInput, messageBody, type OwnCard, shownText } from '../../core/messenger/envelope'
import { getAllMessageImageHistory } from '../../core/messenger/messages'
import { listenToHost } from '../../core/native/hostEvents'
import { exitFrom, goBackKeyOf, openView } from '../../core/routing/open'
import { d } from '../../core/state'
import type {
  ImMessageEnvelope,
  ImMessageRecord,
  ImSession,
  ImShareMessage,
  RedEnvelopeMessage,
} from '../../core/types/im'
import { remoteAddress } from '../bubbles/openings'
import { showMessageType } from '../messageKinds'
import { judgeShareType, shareMessageBody } from '../shareMessage'
import type { ChatListHandle } from './ChatMessageList'
import type { ChatMessage, Conversation } from './Conversation'
import type { ChatActions } from './chatContext'
import type { ChatParams } from './params'
import { playSound, stopSound } from './voicePlayer'

/** The other side of a chat: a person or a group. */
export interface ChatPeer {
  readonly session: ImSession
  /** The user's own name and portrait in a group. */
  readonly ownCard?: OwnCard
  received?(envelope: ImMessageEnvelope): void
  /** Loads the other side again. A message that could not be sent may mean that it has changed. */
  refresh?(): void
  openRedEnvelope?(envelope: RedEnvelopeMessage): void
}

interface State {
  /** The key of the voice message that is playing. */
  playingKey?: string
  /** The content that the share panel shares. */
  share: ImShareMessage | null
  isShareOpen: boolean
  /** The content for which the chat was opened has been sent. */
  hasShared: boolean
}

/** Chats can lie on top of each other; the last one is `d.sessionId`. */
const openChats: Conversation[] = []

const noteOpenChats = () => {
  d.sessionId = openChats.at(-1)?.id ?? null
}

/** Shows a portrait in full size. */
export const showAvatar = (address?: string): void => {
  if (address) openView('MediaPageView', { list: [address], index: 0 })
}

/** The operations of an open chat, with a person or a group: sending, playing, forwarding and sharing. */
export class ChatRoom extends Model<State> {
  /** A ref to the list of messages. */
  readonly list: RefObject<ChatListHandle | null> = { current: null }

  constructor(
    private screen: Screen,
    readonly conversation: Conversation,
    private peer: ChatPeer,
    private params: ChatParams,
  ) {
    super({ share: null, isShareOpen: false, hasShared: false })
  }

  /** Opens the chat until its screen closes. `whenOpen` runs as soon as the newest messages have loaded. */
  open = async (whenOpen: () => unknown): Promise<void> => {
    const { conversation, screen } = this
    if (!conversation.id) return
    openChats.push(conversation)
    noteOpenChats()
    screen.hold(this.close)
    screen.hold(
      listenToHost('receiveMessage', payload => {
        const envelope = conversation.receive(payload)
        if (!envelope) return
        this.peer.received?.(envelope)
        this.announce(envelope)
      }),
    )
    screen.hold(
      listenToHost(
        'recallNoticeListening',
        notice => notice?.messageId && conversation.remove(String(notice.messageId)),
      ),
    )
    // The user may write into this chat, and take back, from another screen above it.
    screen.hold(listen('messageSent', ({ id, record }) => id === conversation.id && conversation.add(record)))
    screen.hold(listen('ownMessageRecalled', messageId => conversation.remove(messageId)))
    await conversation.open()
    await whenOpen()
    const { shareData } = this.params
    const type = judgeShareType(shareData?.type)
    if (!type || !shareData?.data) return
    if (await this.sendRecord(type, shareMessageBody(shareData))) this.set({ hasShared: true })
  }

  /** Android's screen reader says nothing of a message that comes by itself. */
  private announce({ userName = '', type, text }: ImMessageEnvelope) {
    const line = showMessageType(type) || (type === 'text' && shownText(text))
    if (!line || !this.screen.isOnTop || AppState.currentState === 'background') return
    AccessibilityInfo.announceForAccessibility(this.conversation.chatType ? `${userName} ${line}` : line)
  }

  private close = () => {
    openChats.splice(openChats.indexOf(this.conversation), 1)
    noteOpenChats()
    stopSound()
    this.params.onSessionChange?.()
    emit('MessageCallbackRefresh')
    this.leavePicker()
  }

  /** Closes the chat and the picker, so that the screen from which the user shared shows again. */
  leavePicker = (): void => {
    const picker = goBackKeyOf(this.params)
    if (this.params.shareData && picker) exitFrom(picker)
  }

  stay = (): void => this.set({ hasShared: false })

  send = (input: MessageInput): Promise<boolean> => {
    const { id, chatType } = this.conversation
    const groupId = chatType === 1 ? id : undefined
    const sent = this.conversation.outbox.send(
      messageBody({ ...input, groupId, information: this.peer.ownCard }),
    )
    this.showNewest()
    // A chat that is covered loads it when it shows again.
    sent.then(isSent => !isSent && this.screen.isOnTop && this.peer.refresh?.())
    return sent
  }

  sendRecord = (type: string, record: object): Promise<boolean> =>
    this.send({ type, text: JSON.stringify(record) })

  /** Adds a message that another screen has sent into this chat. */
  showSent = (record: ImMessageRecord): void => {
    this.conversation.add(record)
    this.showNewest()
  }

  private showNewest = () => this.list.current?.showNewest()

  closeShare = (): void => this.set({ isShareOpen: false })

  private showPicture = async ({ envelope, state }: ChatMessage) => {
    const address = state === 'sendSuccessful' && remoteAddress(envelope.text)
    if (!address) return
    const { id, chatType } = this.conversation
    const history = await this.screen.latest(getAllMessageImageHistory(id, chatType), 'pictures')
    if (!history) return
    const list = history.map(remoteAddress).filter(Boolean)
    const index = list.lastIndexOf(address)
    openView('MediaPageView', index < 0 ? { list: [address], index: 0 } : { list, index })
  }

  private playVoice = ({ key, localFile, envelope }: ChatMessage) => {
    const address = localFile ?? remoteAddress(envelope.text)
    if (!address || key === this.state.playingKey) return stopSound()
    playSound(address, () => this.set({ playingKey: undefined }))
    this.set({ playingKey: key })
  }

  private retry = (message: ChatMessage) => {
    const { conversation } = this
    const again = () => {
      conversation.outbox.sendAgain(message)
      this.showNewest()
    }
    const buttons = [
      { label: '重新发送', onPress: again },
      { label: '删除', onPress: () => conversation.outbox.discard(message) },
    ]
    ask({ sheet: true, buttons, onDismiss() {} })
  }

  readonly actions: ChatActions = {
    retry: this.retry,
    recall: message => this.conversation.recall(message),
    forward: ({ envelope }) =>
      openView('IMForwardSessionPage', {
        messageData: envelope,
        sessionInfo: this.peer.session,
        onSentToSource: this.showSent,
      }),
    showPicture: this.showPicture,
    playVoice: this.playVoice,
    share: share => this.set({ share, isShareOpen: true }),
    openRedEnvelope: envelope => this.peer.openRedEnvelope?.(envelope),
  }
}
