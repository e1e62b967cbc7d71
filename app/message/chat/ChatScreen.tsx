import { type ComponentType, createRef, type ReactNode } from 'react'
import { Page } from '../../component/layout/Page'
import { ask } from '../../core/dialog'
import { emit } from '../../core/events'
import { type MessageInput, messageBody, type OwnCard } from '../../core/messenger/envelope'
import { getAllMessageImageHistory } from '../../core/messenger/messages'
import { d } from '../../core/state'
import type { ImMessageEnvelope, ImMessageRecord, ImSession, ImShareMessage } from '../../core/types/im'
import { BaseScreen, type ScreenProps } from '../../shell/BaseScreen'
import { remoteAddress } from '../bubbles/openings'
import { ChatInput, type ChatInputHandle } from '../input/ChatInput'
import { judgeShareType, shareMessageBody } from '../shareMessage'
import { type ChatListHandle, ChatMessageList, type MessageListProps } from './ChatMessageList'
import { ChatSharePanel } from './ChatSharePanel'
import type { ChatMessage, Conversation } from './Conversation'
import { type Chat, type ChatActions, ChatContext, type Sender } from './chatContext'
import type { ChatParams } from './params'
import { ShareSentNotice } from './ShareSentNotice'
import { playSound, stopSound } from './voicePlayer'

export interface ChatState {
  chat: Chat
  share: ImShareMessage | null
  showShare: boolean
  /** The notice that a share has gone out. */
  showBox: boolean
}

/** Chats can lie on top of each other; the last one is `d.sessionId`. */
const openChats: Conversation[] = []

const noteOpenChats = () => {
  d.sessionId = openChats.at(-1)?.id ?? null
}

/** What the chat with a person and the chat of a group have in common. */
export abstract class ChatScreen<P extends ChatParams, More extends object> extends BaseScreen<
  P,
  ChatState & More
> {
  protected conversation: Conversation
  protected MessageList: ComponentType<MessageListProps> = ChatMessageList
  /** The opener is called back when the chat has opened, and not only when it closes. */
  protected reportsOpening = true
  private list = createRef<ChatListHandle>()
  private input = createRef<ChatInputHandle>()

  constructor(props: ScreenProps<P>, conversation: Conversation, state: More) {
    super(props)
    this.conversation = conversation
    const chat: Chat = { actions: this.actions, senderOf: userId => this.senderOf(userId) }
    this.state = { ...state, chat, share: null, showShare: false, showBox: false }
  }

  protected abstract get sessionInfo(): ImSession
  protected abstract senderOf(userId: string): Sender
  /** The conversation is open and its newest messages are here. */
  protected opened(): void | Promise<void> {}
  protected received(_envelope: ImMessageEnvelope): void {}
  protected openRedEnvelope(_envelope: ImMessageEnvelope): void {}
  protected get oneselfCardData(): OwnCard | undefined {
    return undefined
  }

  componentDidMount() {
    const { conversation } = this
    if (!conversation.id) return
    conversation.onChange = () => this.forceUpdate()
    openChats.push(conversation)
    noteOpenChats()
    this.hold(this.close)
    this.listenToHost('receiveMessage', payload => {
      const envelope = conversation.receive(payload)
      if (envelope) this.received(envelope)
    })
    this.listenToHost(
      'recallNoticeListening',
      notice => notice?.messageId && conversation.remove(String(notice.messageId)),
    )
    this.open()
  }

  private async open() {
    await this.conversation.open()
    if (this.reportsOpening) this.params.selectDoctorCallBack?.()
    await this.opened()
    const { shareData } = this.params
    const type = judgeShareType(shareData?.type)
    if (!type || !shareData?.data) return
    if (await this.sendRecord(type, shareMessageBody(shareData))) this.change({ showBox: true })
  }

  private close = () => {
    this.conversation.onChange = () => {}
    openChats.splice(openChats.indexOf(this.conversation), 1)
    noteOpenChats()
    stopSound()
    this.params.selectDoctorCallBack?.()
    emit('MessageCallbackRefresh')
    this.leavePicker()
  }

  private leavePicker = () => {
    if (this.params.shareData && this.goBackKey) this.exitFrom(this.goBackKey)
  }

  private change(state: Partial<ChatState>) {
    this.setState(state as ChatState & More)
  }

  /** Draws the rows again, with these changes to what they know of the chat. */
  protected updateRows(change: Partial<Chat> = {}) {
    this.setState(state => ({ ...state, chat: { ...state.chat, ...change } }))
  }

  protected send = (input: MessageInput): Promise<boolean> => {
    const groupId = this.conversation.chatType === 1 ? this.conversation.id : undefined
    const sent = this.conversation.send(messageBody({ ...input, groupId, information: this.oneselfCardData }))
    this.list.current?.showNewest()
    return sent
  }

  protected sendRecord = (type: string, record: object): Promise<boolean> =>
    this.send({ type, text: JSON.stringify(record) })

  /** Shows a message that another screen has sent into this chat. */
  protected shareSuccess = (record: ImMessageRecord): void => {
    this.conversation.add(record)
    this.list.current?.showNewest()
  }

  private showPicture = async ({ envelope, state }: ChatMessage) => {
    const address = state === 'sendSuccessful' && remoteAddress(envelope.text)
    if (!address) return
    const history = await this.latest(
      getAllMessageImageHistory(this.conversation.id, this.conversation.chatType),
      'pictures',
    )
    if (!history) return
    const imageHistoryArr = history.map(remoteAddress).filter(Boolean)
    const index = imageHistoryArr.lastIndexOf(address)
    this.openView(
      'MediaPageView',
      index < 0 ? { list: [address], index: 0 } : { list: imageHistoryArr, index },
    )
  }

  private AudioPlayback = ({ key, localFile, envelope }: ChatMessage) => {
    const address = localFile ?? remoteAddress(envelope.text)
    if (!address || key === this.state.chat.playingKey) return stopSound()
    playSound(address, () => this.updateRows({ playingKey: undefined }))
    this.updateRows({ playingKey: key })
  }

  private retry = (message: ChatMessage) => {
    const { conversation } = this
    const again = () => {
      conversation.sendAgain(message)
      this.list.current?.showNewest()
    }
    const buttons = [{ label: '重新发送', onPress: again }]
    // What the messaging service keeps itself would be back at the next opening.
    if (!message.messageId) buttons.push({ label: '删除', onPress: () => conversation.discard(message) })
    ask({ sheet: true, buttons, onDismiss() {} })
  }

  private actions: ChatActions = {
    retry: this.retry,
    messageRecall: message => this.conversation.recall(message),
    forward: ({ envelope }) =>
      this.openView('IMForwardSessionPage', {
        messageData: envelope,
        sessionInfo: this.sessionInfo,
        ownGroupMessagesCallback: this.shareSuccess,
      }),
    showPicture: this.showPicture,
    AudioPlayback: this.AudioPlayback,
    longShare: share => this.change({ share, showShare: true }),
    redEnvelopeBack: envelope => this.openRedEnvelope(envelope),
  }

  /** A tap on an avatar that leads to no card. */
  protected showAvatar = (address?: string): void => {
    if (address) this.openView('MediaPageView', { list: [address], index: 0 })
  }

  private hidePanels = () => this.input.current?.hidePanels()

  protected renderChat(parts: {
    title: ReactNode
    right?: ReactNode
    merchantCode?: string
    isMuted?: boolean
    onRedEnvelope?: () => void
  }) {
    const { title, right, ...input } = parts
    const { chat, share, showShare, showBox } = this.state
    const { messages, older, loadOlder } = this.conversation
    return (
      <ChatContext value={chat}>
        <Page
          title={title}
          back={this.getBackView()}
          right={right}
          scroll={false}
          backgroundColor="#F2F3F5"
          foot={<ChatInput ref={this.input} onSend={this.send} {...input} />}
        >
          <this.MessageList
            ref={this.list}
            messages={messages}
            older={older}
            onLoadOlder={loadOlder}
            onTouch={this.hidePanels}
          />
        </Page>
        <ShareSentNotice
          visible={showBox}
          leaveChat={() => this.change({ showBox: false })}
          returnSharePage={this.leavePicker}
        />
        <ChatSharePanel
          data={share}
          shareShow={showShare}
          cancleShare={() => this.change({ showShare: false })}
        />
      </ChatContext>
    )
  }
}
