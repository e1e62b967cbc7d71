import { memo, useState } from 'react'
import { Animated, Easing, StyleSheet } from 'react-native'
import { w1 } from '../../component/screenScale'
import { AppText } from '../../component/text/AppText'
import { colors } from '../../component/theme'
import { useMount, useUnmount } from '../../core/hooks/lifetime'
import { useNativeDriver } from '../../core/native/animation'
import { d } from '../../core/state'
import { roomColors } from '../room/look'
import type { FlyingComment } from '../rules/BarrageLanes'

export const barrageSizes = { fontSize: 16, lineHeight: 20, heightOfLine: w1(30) }

const colorOf = ({ messageType, userId }: FlyingComment) => {
  if (messageType === 'joinUser') return roomColors.gold
  if (messageType === 'redPer') return roomColors.red
  return messageType === 'text' && d.user && userId === d.user.id ? colors.main : colors.onMain
}

interface Props {
  data: FlyingComment
  /** Milliseconds that the comment takes to cross the screen. */
  speed: number
  moveWidth: number
  onEnd: (item: FlyingComment) => void
}

/** A comment that flies across the video. It renders once, however often its parent renders. */
export const BarrageItem = memo(
  function BarrageItem({ data, speed, moveWidth, onEnd }: Props) {
    const [shift] = useState(() => new Animated.Value(0))
    useMount(() =>
      Animated.timing(shift, {
        toValue: -1.5 * moveWidth,
        duration: speed,
        easing: Easing.linear,
        useNativeDriver,
      }).start(({ finished }) => finished && onEnd(data)),
    )
    useUnmount(() => shift.stopAnimation())
    const { title, indexOfLine, messageType } = data
    const place = {
      top: barrageSizes.heightOfLine * indexOfLine,
      width: barrageSizes.fontSize * title.length + 100,
    }
    return (
      <Animated.View style={[styles.item, place, { transform: [{ translateX: shift }] }]}>
        <AppText numberOfLines={1} style={[styles.text, { color: colorOf(data) }]}>
          {messageType === 'redPer' && title ? `🧧[${title}]` : title}
        </AppText>
      </Animated.View>
    )
  },
  () => true,
)

const styles = StyleSheet.create({
  item: { position: 'absolute', left: '100%' },
  text: { fontSize: barrageSizes.fontSize, lineHeight: barrageSizes.lineHeight },
})
