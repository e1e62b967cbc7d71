import Gift from 'lucide-react-native/icons/gift'
import { Component } from 'react'
import { Animated, StyleSheet } from 'react-native'
import { w1 } from '../../component/screenScale'
import { AppText } from '../../component/text/AppText'
import { radius } from '../../component/theme'
import { useNativeDriver } from '../../core/native/animation'
import type { GiftCommand } from '../rules/commands'
import { look, onVideo } from './look'

const OUTSIDE = -w1(280)

/** Shows paid gifts, one after the other. */
export class GiftBanner extends Component<object, { gift?: GiftCommand }> {
  state: { gift?: GiftCommand } = {}
  private queue: GiftCommand[] = []
  private shift = new Animated.Value(OUTSIDE)
  private flight?: Animated.CompositeAnimation

  componentWillUnmount() {
    this.flight?.stop()
  }

  pushRedPaper(gift: GiftCommand): void {
    if (this.queue.push(gift) === 1) this.showFirst()
  }

  redPaperEmptyArr(): void {
    this.flight?.stop()
    this.queue = []
    this.showFirst()
  }

  private showFirst() {
    const [gift] = this.queue
    this.shift.setValue(OUTSIDE)
    this.setState({ gift })
    if (!gift) return
    const slide = (toValue: number, delay: number) =>
      Animated.timing(this.shift, { toValue, delay, duration: 300, useNativeDriver })
    this.flight = Animated.sequence([slide(0, 0), slide(OUTSIDE, 2500)])
    this.flight.start(({ finished }) => {
      if (!finished) return
      this.queue.shift()
      this.showFirst()
    })
  }

  render() {
    const { gift } = this.state
    if (!gift) return null
    return (
      <Animated.View style={[look.row, styles.banner, { transform: [{ translateX: this.shift }] }]}>
        <Gift size={w1(26)} color={onVideo.gold} />
        <AppText numberOfLines={1} style={[look.body, styles.name]}>
          {gift.fromUserName}
        </AppText>
        <AppText style={[look.title, { color: onVideo.gold }]}>{`${gift.giftName ?? ''}红包`}</AppText>
      </Animated.View>
    )
  }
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
    backgroundColor: `${onVideo.red}E0`,
    pointerEvents: 'none',
  },
  name: { maxWidth: w1(100) },
})
