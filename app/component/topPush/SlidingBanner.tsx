import { useEffect, useState } from 'react'
import { Animated, Easing, PanResponder, StyleSheet, View } from 'react-native'
import { useMount, useUnmount } from '../../core/hooks/lifetime'
import { useEffectEvent } from '../../core/hooks/useEffectEvent'
import { useLatest } from '../../core/hooks/useLatest'
import { useNativeDriver } from '../../core/native/animation'
import { spendTouch } from '../../core/native/spentTouch'
import { TapShield } from '../buttons/TapShield'
import { jumpTo } from '../motion/jumpTo'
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

/** One banner, from sliding in until it has gone. A sideways drag moves it without a render. */
export function SlidingBanner({ typeKey, data, isLeaving, callBack, close }: Props) {
  const [presence] = useState(() => new Animated.Value(0))
  const [offset] = useState(() => new Animated.Value(0))
  /** Until then a finger has aimed at what lies below: its tap counts there, and for a moment longer nowhere. */
  const [hasArrived, setArrived] = useState(false)

  const leave = (
    value: Animated.Value,
    toValue: number,
    duration: number,
    easing: (share: number) => number,
  ) =>
    Animated.timing(value, { toValue, duration, easing, useNativeDriver }).start(
      ({ finished }) => finished && close(),
    )

  useMount(() => {
    Animated.timing(presence, { toValue: 1, duration: 400, easing: EASE_OUT, useNativeDriver }).start(() =>
      setArrived(true),
    )
  })
  const slideUp = useEffectEvent(() => leave(presence, 0, 400, Easing.in(Easing.cubic)))
  useEffect(() => {
    if (isLeaving) slideUp()
  }, [isLeaving])
  useUnmount(() => {
    presence.stopAnimation()
    offset.stopAnimation()
  })

  const release = (distance: number, velocity: number) => {
    const meaning = dealSlide(distance, velocity)
    if (meaning === 'tap') callBack(data[0])
    else if (meaning === 'return') jumpTo(offset, 0)
    else leave(offset, distance < 0 ? -1000 : 1000, 500, EASE_OUT)
  }
  const present = useLatest(release)
  const [touches] = useState(() =>
    PanResponder.create({
      onMoveShouldSetPanResponderCapture: (_, { vx, dx }) =>
        Math.abs(vx) > DRAG_SPEED || Math.abs(dx) > DRAG_DISTANCE,
      onPanResponderGrant: spendTouch,
      onPanResponderTerminationRequest: () => false,
      onPanResponderMove: (_, { dx }) => offset.setValue(dx),
      onPanResponderRelease: (_, { dx, vx }) => present.current(dx, vx),
      onPanResponderTerminate: () => jumpTo(offset, 0),
    }),
  )

  const Banner = typeView(typeKey)
  const translateY = presence.interpolate({ inputRange: [0, 1], outputRange: [-500, w1(46)] })
  const transform = [{ translateY }, { translateX: offset }]
  return (
    <View style={styles.layer}>
      <Animated.View
        testID="banner"
        accessibilityRole="alert"
        {...touches.panHandlers}
        style={[styles.banner, { opacity: presence, transform, pointerEvents: hasArrived ? 'auto' : 'none' }]}
      >
        <Banner data={data} callBack={callBack} close={close} />
        {hasArrived && <TapShield isNew subject={typeKey} />}
      </Animated.View>
    </View>
  )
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
