import { Component, memo, type ReactNode, useState } from 'react'
import { StyleSheet, View } from 'react-native'
import { Press } from '../../component/buttons/Press'
import { PopoverMenu } from '../../component/dialogs/PopoverMenu'
import { Portrait } from '../../component/media/Portrait'
import { w1 } from '../../component/screenScale'
import { AppText } from '../../component/text/AppText'
import { Tag } from '../../component/text/Tag'
import { colors, type } from '../../component/theme'
import { copyText } from '../../core/copyText'
import { shownText } from '../../core/messenger/envelope'
import { reportError } from '../../core/reportError'
import { d } from '../../core/state'
import { type BubbleProps, bubbleColors, speechColor } from '../bubbles/bubble'
import { kindOf, type MenuEntry, menuOf } from '../messageKinds'
import type { ChatMessage } from './Conversation'
import { type Sender, useChat } from './chatContext'

/**
 * Hides the bubble of a message that fails to render, so that the rest of the chat stays. Rows are recycled, so
 * the failure belongs to one message.
 */
class BubbleBoundary extends Component<{ message: ChatMessage; children: ReactNode }> {
  override state = { failed: false, message: this.props.message }
  static getDerivedStateFromError = () => ({ failed: true })
  static getDerivedStateFromProps = (
    { message }: { message: ChatMessage },
    state: { message: ChatMessage },
  ) => (message === state.message ? null : { failed: false, message })

  override componentDidCatch(error: unknown) {
    reportError('a chat message', error)
  }

  override render() {
    return this.state.failed ? null : this.props.children
  }
}

/** A bubble with its tap and its long-press menu. */
function BubbleWithMenu({ message, identity }: BubbleProps) {
  const { actions } = useChat()
  const [isHighlighted, setHighlighted] = useState(false)
  const { Bubble, tail, tap } = kindOf(message.envelope.type)
  const menu = menuOf(message, identity === 'oneself')
  const run: Record<MenuEntry, () => void> = {
    复制: () => copyText(shownText(message.envelope.text), '复制成功'),
    转发: () => actions.forward(message),
    撤回: () => actions.recall(message),
  }
  const onPress = () => tap?.(message, actions)
  const backgroundColor = tail === 'speech' ? speechColor({ identity, isHighlighted }) : colors.surface
  const bubble = (
    <BubbleBoundary message={message}>
      {tail && (
        <View
          style={[
            styles.tail,
            identity === 'oneself' ? styles.ownTail : styles.otherTail,
            { backgroundColor },
          ]}
        />
      )}
      {Bubble && <Bubble message={message} identity={identity} isHighlighted={isHighlighted} />}
    </BubbleBoundary>
  )
  if (!menu.length)
    return (
      <Press onPress={onPress} activeOpacity={1}>
        {bubble}
      </Press>
    )
  return (
    <PopoverMenu
      menuData={menu}
      onSelect={({ text }) => run[text]()}
      onPressMenu={onPress}
      openMenu={() => setHighlighted(true)}
      onCloseMenu={() => setHighlighted(false)}
    >
      {bubble}
    </PopoverMenu>
  )
}

function SendState({ message }: { message: ChatMessage }) {
  const { actions } = useChat()
  if (message.state === 'send') return <AppText style={styles.sending}>发送中...</AppText>
  return (
    message.state === 'sendFailure' && (
      <Press accessibilityLabel="发送失败" hitSlop={12} onPress={() => actions.retry(message)}>
        <AppText style={styles.failure}>!</AppText>
      </Press>
    )
  )
}

/** `whose` is for screen readers. */
function ChatAvatar({ sender, whose }: { sender: Sender; whose: string }) {
  return (
    <Press onPress={sender.onPress} accessibilityLabel={`${whose}的头像`}>
      <Portrait address={sender.avatar} size={36} />
    </Press>
  )
}

/** Hidden from a screen reader, which hears name and badge from the portrait before it. */
function ChatSenderLabel({ sender: { name, badge } }: { sender: Sender }) {
  return (
    <View aria-hidden style={styles.label}>
      <AppText numberOfLines={2} style={styles.name}>
        {name}
      </AppText>
      {badge && <Tag text={badge} color={badge === '群主' ? colors.warning : colors.main} />}
    </View>
  )
}

function Message({ message }: { message: ChatMessage }) {
  const { senderOf } = useChat()
  const { type: kind, text, from = d.user?.id ?? '' } = message.envelope
  if (kind === 'joinGroup') return <AppText style={styles.notice}>{shownText(text)}</AppText>
  const sender = senderOf(from)
  if (d.user && from !== d.user.id) {
    return (
      <View style={styles.row}>
        <ChatAvatar sender={sender} whose={`${sender.badge ?? ''}${sender.name}`} />
        <View style={styles.other}>
          <ChatSenderLabel sender={sender} />
          <BubbleWithMenu message={message} identity="others" />
        </View>
      </View>
    )
  }
  return (
    <View style={styles.row}>
      <View style={styles.ownSide}>
        <View style={styles.own}>
          <SendState message={message} />
          <BubbleWithMenu message={message} identity="oneself" />
        </View>
        {message.refusal && <AppText style={styles.refusal}>{message.refusal}</AppText>}
      </View>
      <ChatAvatar sender={sender} whose="我" />
    </View>
  )
}

/** A message, with the time above it if it has a time label. */
export const ChatMessageRow = memo(function ChatMessageRow({
  message,
  timeLabel,
}: {
  message: ChatMessage
  timeLabel?: string
}) {
  return (
    <View testID="chat-row">
      {timeLabel && <AppText style={styles.notice}>{timeLabel}</AppText>}
      <Message message={message} />
    </View>
  )
})

const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    alignItems: 'flex-start',
    gap: w1(10),
    paddingHorizontal: w1(16),
    paddingVertical: w1(8),
  },
  other: { flex: 1, alignItems: 'flex-start', gap: w1(4) },
  ownSide: { flex: 1, alignItems: 'flex-end', gap: w1(4) },
  own: { flexDirection: 'row', alignItems: 'center', justifyContent: 'flex-end', gap: w1(6) },
  label: { flexDirection: 'row', alignItems: 'center', gap: w1(4) },
  name: { ...type.note, maxWidth: w1(170), color: colors.hint },
  notice: {
    ...type.body,
    paddingHorizontal: w1(16),
    paddingVertical: w1(10),
    textAlign: 'center',
    color: colors.hint,
  },
  tail: {
    position: 'absolute',
    top: w1(13),
    width: w1(10),
    height: w1(10),
    borderRadius: 2,
    transform: [{ rotate: '45deg' }],
  },
  ownTail: { right: -w1(4) },
  otherTail: { left: -w1(4) },
  sending: { ...type.tiny, color: bubbleColors.sending },
  refusal: { ...type.tiny, color: bubbleColors.failure },
  failure: {
    ...type.strong,
    width: 20,
    borderRadius: 10,
    overflow: 'hidden',
    textAlign: 'center',
    color: colors.onMain,
    backgroundColor: bubbleColors.failure,
  },
})
