import type { ScrollView, ScrollViewProps } from 'react-native'
import { Model } from '../../core/hooks/Model'
import type { Screen } from '../../core/hooks/useScreen'
import { d } from '../../core/state'
import { toast } from '../../core/toast'
import { appendEntry, type ChatRow, olderPage, rowsOf } from '../rules/chatList'
import { entryOf, type LiveChatEntry, welcomeNotice } from '../rules/messages'
import type { ChatLine } from './ChatLine'

/** While the list is scrolled to within so many points of its end, it follows new messages. */
const NEAR_END = 80
const WELCOME_TIME = 5000

interface State {
  chatList: readonly ChatRow[]
  /** The oldest message of the history is listed. */
  isAllLoaded: boolean
}

/** The rows of one list of chat messages: the newest ones of the room, those sent from here, and older pages. */
export class ChatRows extends Model<State> {
  followsEnd = true
  private scroll: { current: ScrollView | null } = { current: null }
  private lastOffset = 0
  private endWelcome?: () => void

  constructor(
    private screen: Screen,
    private line: ChatLine,
    chatList: readonly ChatRow[] = [],
  ) {
    super({ chatList, isAllLoaded: false })
  }

  add(entry?: LiveChatEntry | null): void {
    if (entry) this.set({ chatList: appendEntry(this.state.chatList, entry) })
  }

  /** Sends a message. It is listed at once, and stays listed if sending fails. */
  send(entry?: LiveChatEntry | null): void {
    if (!entry?.text || !this.line.chatroomId) return
    this.line.send(entry.text)
    this.followsEnd = true
    this.add(entry)
  }

  clear(): void {
    this.followsEnd = true
    this.set({ chatList: [] })
  }

  /** Shows the rules of the live rooms for five seconds, to signed-in users only. */
  welcome(): void {
    if (!d.user) return
    this.endWelcome?.()
    this.add(entryOf(welcomeNotice()))
    this.endWelcome = this.screen.after(WELCOME_TIME, () =>
      this.set({ chatList: this.state.chatList.filter(({ message }) => message.type !== 'warning') }),
    )
  }

  /** Adds the page of the history that comes before the listed messages. */
  loadOlder(history: readonly LiveChatEntry[]): void {
    const page = olderPage(history, this.state.chatList.length)
    const isAllLoaded = !page.length
    if (isAllLoaded) toast('没有更多消息了')
    else this.followsEnd = false
    this.set({ chatList: [...rowsOf(page), ...this.state.chatList], isAllLoaded })
  }

  /** Props for the `ScrollView` of the messages. It follows the newest one until the user scrolls up. */
  scrolling = {
    ref: this.scroll,
    showsVerticalScrollIndicator: false,
    scrollEventThrottle: 16,
    keyboardShouldPersistTaps: 'handled' as const,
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
