import { type ComponentType, type ReactNode, useMemo, useRef } from 'react'
import { StyleSheet, View } from 'react-native'
import { Page } from '../../component/layout/Page'
import { colors } from '../../component/theme'
import { useModel } from '../../core/hooks/Model'
import { useFocus } from '../../core/hooks/useFocus'
import { ChatInput, type ChatInputHandle } from '../input/ChatInput'
import { ChatMessageList, type MessageListProps } from './ChatMessageList'
import type { ChatRoom } from './ChatRoom'
import { ChatSharePanel } from './ChatSharePanel'
import { type Chat, ChatContext } from './chatContext'
import { ShareSentNotice } from './ShareSentNotice'
import { stopSound } from './voicePlayer'

/** Every new value of `senderOf` or `envelopes` renders all rows again. */
interface Props extends Pick<Chat, 'senderOf' | 'envelopes'> {
  room: ChatRoom
  title: ReactNode
  right?: ReactNode
  MessageList?: ComponentType<MessageListProps>
  merchantCode?: string
  silence?: string | false
  onRedEnvelope?: () => void
}

/** The frame of a chat with a person or a group: messages, input and panels. */
export function ChatPage({
  room,
  senderOf,
  envelopes,
  title,
  right,
  MessageList = ChatMessageList,
  ...inputProps
}: Props) {
  const [{ playingKey, share, isShareOpen, hasShared }] = useModel(room)
  const [{ messages, older }] = useModel(room.conversation)
  useFocus(undefined, stopSound)
  const input = useRef<ChatInputHandle>(null)
  const hidePanels = () => input.current?.hidePanels()
  /**
   * A mouse pressed into the text field closes the panel at once, and the list has moved under the mouse when its
   * button comes up.
   */
  const hasBegunHere = useRef(false)
  const chat = useMemo(
    () => ({ actions: room.actions, senderOf, playingKey, envelopes }),
    [room, senderOf, playingKey, envelopes],
  )
  return (
    <ChatContext value={chat}>
      <Page
        back
        title={title}
        right={right}
        scroll={false}
        backgroundColor={colors.sunken}
        foot={<ChatInput ref={input} peerId={room.conversation.id} onSend={room.send} {...inputProps} />}
      >
        <View
          // While a panel is open, a touch presses no message: it only closes the panel.
          onStartShouldSetResponderCapture={() => input.current?.hasPanel() ?? false}
          onPointerDown={() => {
            hasBegunHere.current = true
          }}
          onPointerLeave={() => {
            hasBegunHere.current = false
          }}
          onPointerUp={() => hasBegunHere.current && hidePanels()}
          onTouchEnd={hidePanels}
          style={styles.list}
        >
          <MessageList
            ref={room.list}
            messages={messages}
            older={older}
            onLoadOlder={room.conversation.loadOlder}
          />
        </View>
      </Page>
      <ShareSentNotice visible={hasShared} onStay={room.stay} onReturn={room.leavePicker} />
      <ChatSharePanel data={share} isOpen={isShareOpen} onClose={room.closeShare} />
    </ChatContext>
  )
}

const styles = StyleSheet.create({ list: { flex: 1 } })
