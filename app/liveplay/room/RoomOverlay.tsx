import { type ReactNode, useEffect, useState } from 'react'
import { Animated, Easing, StyleSheet, View } from 'react-native'
import { GradientGround } from '../../component/layout/GradientGround'
import { w1 } from '../../component/screenScale'
import { useNativeDriver } from '../../core/native/animation'
import { statusBarHeight } from '../../core/native/insets'
import { BarrageView } from '../barrage/BarrageView'
import { LiveChatListView } from '../chat/LiveChatListView'
import type { RoomChat } from '../chat/RoomChat'
import { GiftBanner } from './GiftBanner'
import { look, roomColors } from './look'
import { useStage } from './stage'

interface Props {
  chat: RoomChat
  header: ReactNode
  /** Buttons to the right of the header. */
  tools: ReactNode
  /** A card with the goods or the file that the host has pushed. */
  card: ReactNode
  bar: ReactNode
  hasBarrage?: boolean
  isChatOpen: boolean
  /** The viewer administers the room. */
  isAdmin?: boolean
  onGoods: () => void
  /** A finger was put on the messages, or lifted. */
  onChatTouch?: (isTouched: boolean) => void
}

/** Places the header, the chat, the buttons and the comments over the video of a live room. */
export function RoomOverlay({
  chat,
  header,
  tools,
  card,
  bar,
  hasBarrage = true,
  isChatOpen,
  isAdmin,
  onGoods,
  onChatTouch,
}: Props) {
  const stage = useStage()
  const [moveValue] = useState(() => new Animated.Value(0))
  useEffect(() => {
    Animated.timing(moveValue, {
      toValue: hasBarrage ? 0 : 1,
      duration: 300,
      easing: Easing.linear,
      useNativeDriver,
    }).start()
  }, [moveValue, hasBarrage])
  const translateX = moveValue.interpolate({ inputRange: [0, 1], outputRange: [0, stage.winWidth] })
  return (
    <View style={[StyleSheet.absoluteFill, look.passThrough, stage.isTurned && styles.turned]}>
      <View style={styles.shade}>
        <GradientGround from={roomColors.clear} to={roomColors.denseVeil} />
      </View>
      <View style={[styles.top, !stage.isTurned && styles.upright, look.passThrough]}>
        <View style={look.fill}>{header}</View>
        <View style={styles.tools}>{tools}</View>
      </View>
      <Animated.View style={[styles.sky, { transform: [{ translateX }] }]}>
        {stage.isLandscape && <BarrageView ref={chat.barrage} moveWidth={stage.winWidth} />}
      </Animated.View>
      <View style={[styles.talk, look.passThrough]}>
        <LiveChatListView
          ref={chat.overlay}
          line={chat}
          stage={stage}
          isHidden={isChatOpen}
          isAdmin={isAdmin}
          onGoods={onGoods}
          onTouchBegin={() => onChatTouch?.(true)}
          onTouchEnd={() => onChatTouch?.(false)}
        />
        <View style={styles.card}>{card}</View>
      </View>
      <View style={[look.row, styles.bar]}>{bar}</View>
      <GiftBanner ref={chat.gifts} />
    </View>
  )
}

const styles = StyleSheet.create({
  shade: { position: 'absolute', left: 0, right: 0, bottom: 0, height: w1(160), pointerEvents: 'none' },
  top: { flexDirection: 'row', gap: w1(8), paddingTop: w1(12), paddingHorizontal: w1(12) },
  upright: { paddingTop: statusBarHeight() + w1(12) },
  /** The status bar lies at the left of a room that the client has turned. */
  turned: { paddingLeft: statusBarHeight() },
  tools: { flexDirection: 'row', gap: w1(8), paddingTop: w1(4) },
  sky: { flex: 1, marginTop: w1(8), pointerEvents: 'none' },
  talk: { flexDirection: 'row', alignItems: 'flex-end' },
  card: { marginLeft: 'auto', marginRight: w1(12), marginBottom: w1(10) },
  bar: { gap: w1(8), paddingHorizontal: w1(12), paddingBottom: w1(12) },
})
