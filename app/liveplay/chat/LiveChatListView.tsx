import { memo } from 'react'
import { ScrollView, StyleSheet, View } from 'react-native'
import { Press } from '../../component/buttons/Press'
import { w1 } from '../../component/screenScale'
import { radius } from '../../component/theme'
import { d } from '../../core/state'
import { onVideo } from '../room/look'
import type { Stage } from '../room/stage'
import { entryOf, type LiveChatMessage, welcomeNotice } from '../rules/messages'
import { ChatView } from './ChatView'
import { MessageBody } from './MessageBody'

const WELCOME_TIME = 5000

const LiveChatMessageRow = memo(function LiveChatMessageRow({
  isAdmins,
  openManagement,
  ...body
}: Pick<Props, 'checkCommodityOnPress' | 'openManagement'> & {
  message: LiveChatMessage
  isAdmins?: boolean
}) {
  const manage = isAdmins && openManagement ? () => openManagement(body.message) : undefined
  return (
    <Press testID="live-chat-row" onLongPress={manage} style={styles.row}>
      <MessageBody named {...body} />
    </Press>
  )
})

interface Props {
  stage: Stage
  /** The full chat panel is open: the overlay keeps its place, unseen. */
  chatViewShow?: boolean
  checkCommodityOnPress: () => void
  /** The viewer administers the room. */
  isPermissions?: boolean
  /** An administrator has held his finger on a message. */
  openManagement?: (message: LiveChatMessage) => void
  onTouchBegin?: () => void
  onTouchEnd?: () => void
}

/** The newest messages, over the lower left of the video. In landscape it only keeps them. */
export class LiveChatListView extends ChatView<Props> {
  private timer?: ReturnType<typeof setTimeout>

  componentDidMount() {
    this.welcome()
  }

  componentWillUnmount() {
    clearTimeout(this.timer)
  }

  /** Shows the house rules to a signed-in person, for five seconds. */
  welcome(): void {
    if (!d.user) return
    clearTimeout(this.timer)
    this.addMessge(entryOf(welcomeNotice()))
    this.timer = setTimeout(
      () =>
        this.setState(({ chatList }) => ({
          chatList: chatList.filter(row => row.message.type !== 'warning'),
        })),
      WELCOME_TIME,
    )
  }

  render() {
    const {
      stage,
      chatViewShow,
      checkCommodityOnPress,
      isPermissions,
      openManagement,
      onTouchBegin,
      onTouchEnd,
    } = this.props
    if (stage.isLandscape) return null
    return (
      <View
        onTouchStart={onTouchBegin}
        onTouchEnd={onTouchEnd}
        onTouchCancel={onTouchEnd}
        style={[styles.frame, { width: stage.winWidth / 2 + w1(48) }, chatViewShow && styles.unseen]}
      >
        <ScrollView {...this.scrolling}>
          {this.state.chatList.map(({ key, message }) => (
            <LiveChatMessageRow
              key={key}
              message={message}
              isAdmins={isPermissions}
              openManagement={openManagement}
              checkCommodityOnPress={checkCommodityOnPress}
            />
          ))}
        </ScrollView>
      </View>
    )
  }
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
    backgroundColor: onVideo.denseVeil,
  },
})
