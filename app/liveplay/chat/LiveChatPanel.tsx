import { memo, type Ref, useImperativeHandle } from 'react'
import { ScrollView, StyleSheet, View } from 'react-native'
import { TextButton } from '../../component/buttons/TextButton'
import { NetImage } from '../../component/media/NetImage'
import { w1 } from '../../component/screenScale'
import { AppText } from '../../component/text/AppText'
import { colors, radius } from '../../component/theme'
import { useModel } from '../../core/hooks/Model'
import { useScreen } from '../../core/hooks/useScreen'
import { d } from '../../core/state'
import { PullArea } from '../../large_list/PullArea'
import { look, roomColors } from '../room/look'
import { RoomSheet } from '../room/RoomSheet'
import { olderPage, rowsOf } from '../rules/chatList'
import type { LiveChatEntry, LiveChatMessage } from '../rules/messages'
import { ChatInputBar, type VoiceMode } from './ChatInputBar'
import type { ChatLine } from './ChatLine'
import { ChatMembers, type ChatMembersProps } from './ChatMembers'
import { ChatRows } from './ChatRows'
import { MessageBody } from './MessageBody'

const LiveChatBubble = memo(function LiveChatBubble(props: {
  message: LiveChatMessage
  onGoods: () => void
}) {
  const { from, headimg, userName } = props.message
  const isOwn = from === d.user?.id
  return (
    <View style={[styles.row, isOwn && styles.ownRow]}>
      <NetImage source={{ uri: headimg }} width={w1(32)} height={w1(32)} borderRadius={w1(16)} />
      <View style={[styles.words, isOwn && styles.ownWords]}>
        <AppText style={look.faint}>{userName}</AppText>
        <View style={[styles.bubble, isOwn && styles.ownBubble]}>
          <MessageBody {...props} />
        </View>
      </View>
    </View>
  )
})

interface Props {
  ref?: Ref<ChatRows>
  line: ChatLine
  /** All messages of the room, the oldest first. */
  history: readonly LiveChatEntry[]
  onSend: (text: string, source: number) => boolean
  onGoods: () => void
  onClose: () => void
  voice?: VoiceMode
  /** With members given, the panel lists them in place of the chat. */
  members?: ChatMembersProps
}

/** The full chat of a room, with older pages and its own input bar. */
export function LiveChatPanel({ ref, line, history, onGoods, onClose, ...props }: Props) {
  const screen = useScreen()
  const [{ chatList, isAllLoaded }, rows] = useModel(
    () => new ChatRows(screen, line, rowsOf(olderPage(history, 0))),
  )
  useImperativeHandle(ref, () => rows, [rows])

  if (props.members)
    return (
      <RoomSheet dark title="聊天" part={0.7} onClose={onClose}>
        <ChatMembers {...props.members} />
      </RoomSheet>
    )
  const hasOlder = history.length > chatList.length
  const loadOlder = () => rows.loadOlder(history)
  return (
    <RoomSheet dark title="聊天" part={0.7} onClose={onClose}>
      <PullArea refreshing={false} onRefresh={isAllLoaded && !hasOlder ? undefined : loadOlder}>
        {control => (
          <ScrollView {...rows.scrolling} refreshControl={control} style={look.fill}>
            {hasOlder && <TextButton label="查看更早的消息" labelStyle={styles.older} onPress={loadOlder} />}
            {chatList.map(({ key, message }) => (
              <LiveChatBubble key={key} message={message} onGoods={onGoods} />
            ))}
          </ScrollView>
        )}
      </PullArea>
      <ChatInputBar onSend={text => props.onSend(text, 1)} onGoods={onGoods} voice={props.voice} />
    </RoomSheet>
  )
}

const styles = StyleSheet.create({
  older: { color: roomColors.faint, textAlign: 'center' },
  row: { flexDirection: 'row', gap: w1(8), paddingHorizontal: w1(16), paddingTop: w1(12) },
  ownRow: { flexDirection: 'row-reverse' },
  words: { maxWidth: '75%', alignItems: 'flex-start', gap: w1(4) },
  ownWords: { alignItems: 'flex-end' },
  bubble: {
    maxWidth: '100%',
    paddingVertical: w1(8),
    paddingHorizontal: w1(12),
    borderRadius: radius.control,
    backgroundColor: roomColors.raised,
  },
  ownBubble: { backgroundColor: colors.main },
})
