import { memo, type Ref, useImperativeHandle, useMemo, useRef } from 'react'
import { ActivityIndicator, StyleSheet, View } from 'react-native'
import { Press } from '../../component/buttons/Press'
import { AppText } from '../../component/text/AppText'
import { colors, type } from '../../component/theme'
import { useToday } from '../../core/hooks/lifetime'
import { type MeasuredHandle, MeasuredList } from '../../large_list/MeasuredList'
import { whetherToDisplayTime } from '../timeLabels'
import { ChatMessageRow } from './ChatMessageRow'
import type { ChatMessage, OlderState } from './Conversation'

export interface ChatListHandle {
  showNewest(): void
}

export interface MessageListProps {
  messages: ChatMessage[]
  older: OlderState
  onLoadOlder: () => void
  ref?: Ref<ChatListHandle>
}

export interface Row {
  message: ChatMessage
  timeLabel?: string
}

/** While the list is scrolled to within so many points of its end, it follows new messages. */
const END_ZONE = 60

export const rowsOf = (messages: ChatMessage[], today: number): Row[] =>
  messages.map((message, i) => ({ message, timeLabel: whetherToDisplayTime(messages, message, i, today) }))

export const renderRow = (row: Row) => <ChatMessageRow {...row} />
const keyOf = ({ message }: Row) => message.key
const typeOf = ({ message }: Row) => message.envelope.type

function ChatLoadingFooter({ older, onLoadOlder }: Pick<MessageListProps, 'older' | 'onLoadOlder'>) {
  const text = older === 'allLoaded' ? '没有更多了' : older === 'failed' && '加载失败，点击重试'
  return (
    <Press style={styles.footer} onPress={older === 'failed' ? onLoadOlder : undefined}>
      {text ? <AppText style={styles.text}>{text}</AppText> : <ActivityIndicator color={colors.hint} />}
    </Press>
  )
}

/** The messages of a chat. The list opens at the newest one and follows it. */
export const ChatMessageList = memo(function ChatMessageList({
  messages,
  older,
  onLoadOlder,
  ref,
}: MessageListProps) {
  const list = useRef<MeasuredHandle>(null)
  const height = useRef(0)
  const isAtEnd = useRef(true)
  const lastOffset = useRef(0)
  const showNewest = () => requestAnimationFrame(() => list.current?.scrollToEnd({ animated: false }))
  useImperativeHandle(ref, () => ({ showNewest }))
  const today = useToday()
  const rows = useMemo(() => rowsOf(messages, today), [messages, today])
  const footer = <ChatLoadingFooter older={older} onLoadOlder={onLoadOlder} />

  return (
    <View
      style={styles.fill}
      onLayout={({ nativeEvent: { layout } }) => {
        // The keyboard or a panel has opened and made the list lower.
        if (layout.height < height.current) showNewest()
        height.current = layout.height
      }}
    >
      {rows.length ? (
        <MeasuredList
          ref={list}
          testID="chat-list"
          fromEnd
          onScroll={({ nativeEvent: { contentOffset, contentSize, layoutMeasurement } }) => {
            const rest = contentSize.height - contentOffset.y - layoutMeasurement.height
            // Growing rows also move the end away, but only the user scrolls up.
            if (rest < END_ZONE) isAtEnd.current = true
            else if (contentOffset.y < lastOffset.current) isAtEnd.current = false
            lastOffset.current = contentOffset.y
          }}
          // The heights of rows are estimated first, and grow when the senders' names have loaded.
          onContentSizeChange={() => isAtEnd.current && showNewest()}
          items={rows}
          renderItem={renderRow}
          keyExtractor={keyOf}
          getItemType={typeOf}
          header={footer}
          onStartNear={older === 'failed' ? undefined : onLoadOlder}
          columns={1}
          nearness={0.2}
          keyboardShouldPersistTaps="handled"
        />
      ) : (
        older !== 'allLoaded' && footer
      )}
    </View>
  )
})

const styles = StyleSheet.create({
  fill: { flex: 1 },
  footer: { height: 30, alignItems: 'center', justifyContent: 'center' },
  text: { ...type.note, color: colors.hint },
})
