import { Component, createRef } from 'react'
import type { ScrollView, ScrollViewProps } from 'react-native'
import { appendEntry, type ChatRow } from '../rules/chatList'
import type { LiveChatEntry } from '../rules/messages'
import type { ChatLine } from './ChatLine'

/** Points from the end within which the list still follows new messages. */
const NEAR_END = 80

interface State {
  chatList: readonly ChatRow[]
}

/** What the overlay and the panel share: the list of the newest messages, and the sending. */
export abstract class ChatView<P> extends Component<P & { line: ChatLine }, State> {
  state: State = { chatList: [] }
  private scroll = createRef<ScrollView>()
  private lastOffset = 0
  protected followsEnd = true

  addMessge(entry?: LiveChatEntry | null): void {
    if (entry) this.setState(({ chatList }) => ({ chatList: appendEntry(chatList, entry) }))
  }

  /** The entry is listed at once, and stays whatever becomes of it. */
  sendMessge(entry?: LiveChatEntry | null): void {
    if (!entry?.text || !this.props.line.chatroomId) return
    this.props.line.send(entry.text)
    this.followsEnd = true
    this.addMessge(entry)
  }

  removeArr(): void {
    this.setState({ chatList: [] })
  }

  /** Keeps the newest message in sight, unless the reader has scrolled back. */
  protected scrolling = {
    ref: this.scroll,
    showsVerticalScrollIndicator: false,
    scrollEventThrottle: 100,
    contentContainerStyle: { flexGrow: 1, justifyContent: 'flex-end', paddingBottom: 10 } as const,
    onContentSizeChange: () => {
      if (this.followsEnd) this.scroll.current?.scrollToEnd({ animated: false })
    },
    onScroll: (({ nativeEvent: { contentOffset, contentSize, layoutMeasurement } }) => {
      const isNearEnd = contentSize.height - contentOffset.y - layoutMeasurement.height < NEAR_END
      if (isNearEnd || contentOffset.y < this.lastOffset) this.followsEnd = isNearEnd
      this.lastOffset = contentOffset.y
    }) satisfies ScrollViewProps['onScroll'] as ScrollViewProps['onScroll'],
  }
}
