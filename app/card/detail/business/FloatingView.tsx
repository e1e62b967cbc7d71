import { type ReactNode, useEffect, useState } from 'react'
import type { ViewStyle } from 'react-native'
import { Animated, Easing } from 'react-native'
import { useEveryInView } from '../../../core/hooks/lifetime'
import { useNativeDriver } from '../../../core/native/animation'

const bob = (run: Animated.Value) => {
  run.setValue(0)
  Animated.timing(run, { toValue: 4, duration: 1000, easing: Easing.linear, useNativeDriver }).start()
}

/** Moves its content up and down for one second in every six. */
export function FloatingView({
  isStart,
  style,
  children,
}: {
  isStart: boolean
  style?: ViewStyle
  children: ReactNode
}) {
  const [run] = useState(() => new Animated.Value(0))
  useEffect(() => {
    if (!isStart) return
    bob(run)
    return () => run.stopAnimation()
  }, [isStart, run])
  useEveryInView(isStart ? 6000 : null, () => bob(run))
  const translateY = run.interpolate({ inputRange: [0, 1, 2, 3, 4], outputRange: [0, -6, 0, 6, 0] })
  return <Animated.View style={[style, { transform: [{ translateY }] }]}>{children}</Animated.View>
}
