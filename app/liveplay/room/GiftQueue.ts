import { Animated } from 'react-native'
import { w1 } from '../../component/screenScale'
import { Model } from '../../core/hooks/Model'
import { useNativeDriver } from '../../core/native/animation'
import type { GiftCommand } from '../rules/commands'

const OUTSIDE = -w1(280)

/** The queue of paid gifts. The banner shows the first one. */
export class GiftQueue extends Model<{ gift?: GiftCommand }> {
  /** The horizontal distance of the banner from its place. */
  shift = new Animated.Value(OUTSIDE)
  private queue: GiftCommand[] = []
  private flight?: Animated.CompositeAnimation

  constructor() {
    super({})
  }

  add(gift: GiftCommand): void {
    if (this.queue.push(gift) === 1) this.showFirst()
  }

  clear(): void {
    this.stop()
    this.queue = []
    this.showFirst()
  }

  stop(): void {
    this.flight?.stop()
  }

  private showFirst() {
    const [gift] = this.queue
    this.shift.setValue(OUTSIDE)
    this.set({ gift })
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
}
