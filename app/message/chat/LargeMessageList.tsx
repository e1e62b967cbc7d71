import { useImperativeHandle, useMemo, useRef } from 'react'
import { StyleSheet, useWindowDimensions, View } from 'react-native'
import { w1 } from '../../component/screenScale'
import { useToday } from '../../core/hooks/lifetime'
import { LongList } from '../../large_list/LongList'
import type { ListHandle } from '../../large_list/listProps'
import { calculateHeightMessageBody } from '../messageKinds'
import { type MessageListProps, type Row, renderRow, rowsOf } from './ChatMessageList'
import type { ChatMessage } from './Conversation'

/** Design units: the sender's name and the margins around a bubble, and the line of a time label. */
const FRAME = 40
const TIME_LABEL = 40
/** Videos and links have no estimate, and would be invisible without a height. */
const UNKNOWN_BODY = 150
/** The bubble of goods is taller than its estimate, and would be cut off. */
const GOODS_BODY = 324
/** Points: an empty list, the room left under the rows, and the part of the window that the list leaves free. */
const EMPTY = 50
const SPARE = 40
const BARS = 200

const bodyOf = ({ envelope }: ChatMessage) =>
  envelope.type === 'goods' ? GOODS_BODY : calculateHeightMessageBody({ ext: envelope }) || UNKNOWN_BODY

const heightOf = ({ message, timeLabel }: Row) => w1(bodyOf(message) + FRAME + (timeLabel ? TIME_LABEL : 0))

/** The messages in rows of estimated heights. The list grows with them until it fills the screen. */
export function LargeMessageList({ messages, ref }: MessageListProps) {
  const list = useRef<ListHandle>(null)
  const window = useWindowDimensions()
  const today = useToday()
  const rows = useMemo(() => rowsOf(messages, today), [messages, today])
  const content = rows.reduce((sum, row) => sum + heightOf(row), 0) || EMPTY
  const showNewest = () => list.current?.scrollToOffset({ offset: content, animated: false })
  useImperativeHandle(ref, () => ({ showNewest }))
  return (
    <View style={styles.fill}>
      <View
        testID="chat-area"
        style={[styles.area, { height: Math.min(content + SPARE, window.height - BARS) }]}
      >
        <LongList
          ref={list}
          testID="chat-list"
          items={rows}
          heightOf={heightOf}
          renderItem={renderRow}
          onLayout={showNewest}
          onContentSizeChange={showNewest}
          keyboardShouldPersistTaps="handled"
        />
      </View>
    </View>
  )
}

const styles = StyleSheet.create({
  fill: { flex: 1 },
  // The list shrinks when the keyboard or a panel opens.
  area: { flexShrink: 1 },
})
