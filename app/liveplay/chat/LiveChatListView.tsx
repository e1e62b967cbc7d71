import { memo, type Ref, useImperativeHandle } from 'react'
import { ScrollView, StyleSheet, View } from 'react-native'
import { Press } from '../../component/buttons/Press'
import { w1 } from '../../component/screenScale'
import { radius } from '../../component/theme'
import { useMount } from '../../core/hooks/lifetime'
import { useModel } from '../../core/hooks/Model'
import { useScreen } from '../../core/hooks/useScreen'
import { roomColors } from '../room/look'
import type { Stage } from '../room/stage'
import type { LiveChatMessage } from '../rules/messages'
import type { ChatLine } from './ChatLine'
import { ChatRows } from './ChatRows'
import { MessageBody } from './MessageBody'

const LiveChatMessageRow = memo(function LiveChatMessageRow({
  isAdmins,
  onManage,
  ...body
}: Pick<Props, 'onGoods' | 'onManage'> & {
  message: LiveChatMessage
  isAdmins?: boolean
}) {
  const manage = isAdmins && onManage ? () => onManage(body.message) : undefined
  return (
    <Press testID="live-chat-row" onLongPress={manage} style={styles.row}>
      <MessageBody named {...body} />
    </Press>
  )
})

interface Props {
  ref?: Ref<ChatRows>
  line: ChatLine
  stage: Stage
  /** True while the full chat panel is open. The overlay is invisible then, but keeps its place. */
  isHidden?: boolean
  onGoods: () => void
  /** The viewer administers the room. */
  isAdmin?: boolean
  /**
   * A long press of an administrator on a message. No room handles it yet, because the platform has no call that
   * mutes a viewer.
   */
  onManage?: (message: LiveChatMessage) => void
  onTouchBegin?: () => void
  onTouchEnd?: () => void
}

/** The newest chat messages over the lower left of the video. In landscape they are collected but not shown. */
export function LiveChatListView({ ref, line, stage, onTouchBegin, onTouchEnd, ...props }: Props) {
  const screen = useScreen()
  const [{ chatList }, rows] = useModel(() => new ChatRows(screen, line))
  useImperativeHandle(ref, () => rows, [rows])
  useMount(() => rows.welcome())

  if (stage.isLandscape) return null
  return (
    <View
      onTouchStart={onTouchBegin}
      onTouchEnd={onTouchEnd}
      onTouchCancel={onTouchEnd}
      style={[styles.frame, { width: stage.winWidth / 2 + w1(48) }, props.isHidden && styles.unseen]}
    >
      <ScrollView {...rows.scrolling}>
        {chatList.map(({ key, message }) => (
          <LiveChatMessageRow
            key={key}
            message={message}
            isAdmins={props.isAdmin}
            onManage={props.onManage}
            onGoods={props.onGoods}
          />
        ))}
      </ScrollView>
    </View>
  )
}

const styles = StyleSheet.create({
  frame: { maxHeight: w1(240), paddingLeft: w1(12) },
  unseen: { opacity: 0 },
  row: {
    alignSelf: 'flex-start',
    maxWidth: '100%',
    marginTop: w1(4),
    paddingVertical: w1(4),
    paddingHorizontal: w1(10),
    borderRadius: radius.card,
    backgroundColor: roomColors.denseVeil,
  },
})
