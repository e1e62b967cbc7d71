import Gift from 'lucide-react-native/icons/gift'
import { type Ref, useImperativeHandle } from 'react'
import { Animated, StyleSheet } from 'react-native'
import { w1 } from '../../component/screenScale'
import { AppText } from '../../component/text/AppText'
import { radius } from '../../component/theme'
import { useUnmount } from '../../core/hooks/lifetime'
import { useModel } from '../../core/hooks/Model'
import { GiftQueue } from './GiftQueue'
import { look, roomColors } from './look'

/** A banner that shows paid gifts, one after the other. */
export function GiftBanner({ ref }: { ref: Ref<GiftQueue> }) {
  const [{ gift }, queue] = useModel(() => new GiftQueue())
  useImperativeHandle(ref, () => queue, [queue])
  useUnmount(() => queue.stop())
  if (!gift) return null
  return (
    <Animated.View style={[look.row, styles.banner, { transform: [{ translateX: queue.shift }] }]}>
      <Gift size={w1(26)} color={roomColors.gold} />
      <AppText numberOfLines={1} style={[look.body, styles.name]}>
        {gift.fromUserName}
      </AppText>
      <AppText style={[look.title, { color: roomColors.gold }]}>{`${gift.giftName ?? ''}红包`}</AppText>
    </Animated.View>
  )
}

const styles = StyleSheet.create({
  banner: {
    position: 'absolute',
    top: '40%',
    left: w1(12),
    gap: w1(8),
    paddingVertical: w1(8),
    paddingHorizontal: w1(14),
    borderRadius: radius.pill,
    backgroundColor: `${roomColors.red}E0`,
    pointerEvents: 'none',
  },
  name: { maxWidth: w1(100) },
})
