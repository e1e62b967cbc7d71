import { Component } from 'react'
import { Animated, Easing, PanResponder, StyleSheet, View } from 'react-native'
import { useNativeDriver } from '../../core/native/animation'
import { w1 } from '../screenScale'
import { type BannerViewProps, typeView } from './bannerViews'
import { dealSlide } from './dealSlide'

interface Props extends BannerViewProps {
  typeKey: string
  /** Its time is over: it slides up, and then calls `close`. */
  isLeaving: boolean
}

const EASE_OUT = Easing.out(Easing.cubic)
/** A move is a drag when it is this fast, or, however slow, has come this far. */
const DRAG_SPEED = 0.12
const DRAG_DISTANCE = 10

/** One banner from its sliding in until it has gone. It follows a sideways drag without drawing anew. */
export class SlidingBanner extends Component<Props> {
  private presence = new Animated.Value(0)
  private offset = new Animated.Value(0)
  private translateY = this.presence.interpolate({ inputRange: [0, 1], outputRange: [-500, w1(46)] })
  /** A browser reports a click at the end of a drag with the mouse. */
  private wasDragged = false

  private dealTouch = PanResponder.create({
    onStartShouldSetPanResponderCapture: () => {
      this.wasDragged = false
      return false
    },
    onMoveShouldSetPanResponderCapture: (_, { vx, dx }) =>
      Math.abs(vx) > DRAG_SPEED || Math.abs(dx) > DRAG_DISTANCE,
    onPanResponderGrant: () => {
      this.wasDragged = true
    },
    onPanResponderTerminationRequest: () => false,
    onPanResponderMove: (_, { dx }) => this.offset.setValue(dx),
    onPanResponderRelease: (_, { dx, vx }) => this.release(dx, vx),
    onPanResponderTerminate: () => this.offset.setValue(0),
  })

  componentDidMount() {
    Animated.timing(this.presence, { toValue: 1, duration: 400, easing: EASE_OUT, useNativeDriver }).start()
  }

  componentDidUpdate(before: Props) {
    if (this.props.isLeaving && !before.isLeaving) this.leave(this.presence, 0, 400, Easing.in(Easing.cubic))
  }

  componentWillUnmount() {
    this.presence.stopAnimation()
    this.offset.stopAnimation()
  }

  private leave(value: Animated.Value, toValue: number, duration: number, easing: (share: number) => number) {
    Animated.timing(value, { toValue, duration, easing, useNativeDriver }).start(
      ({ finished }) => finished && this.props.close(),
    )
  }

  private release(offset: number, velocity: number) {
    const meaning = dealSlide(offset, velocity)
    if (meaning === 'tap') this.props.callBack(this.props.data[0])
    else if (meaning === 'return') this.offset.setValue(0)
    else this.leave(this.offset, offset < 0 ? -1000 : 1000, 500, EASE_OUT)
  }

  render() {
    const { typeKey, data, callBack, close } = this.props
    const Banner = typeView(typeKey)
    const transform = [{ translateY: this.translateY }, { translateX: this.offset }]
    return (
      <View style={styles.layer}>
        <Animated.View
          testID="banner"
          accessibilityRole="alert"
          {...this.dealTouch.panHandlers}
          style={[styles.banner, { opacity: this.presence, transform }]}
        >
          <Banner
            data={data}
            callBack={item => this.wasDragged || callBack(item)}
            close={() => this.wasDragged || close()}
          />
        </Animated.View>
      </View>
    )
  }
}

const styles = StyleSheet.create({
  layer: {
    position: 'absolute',
    inset: 0,
    alignItems: 'center',
    overflow: 'hidden',
    pointerEvents: 'box-none',
  },
  // Selecting text with the mouse would end the drag.
  banner: { width: w1(367), userSelect: 'none' },
})
