import { type ReactNode, useEffect, useState } from 'react'
import { Animated, Easing, type StyleProp, type ViewStyle } from 'react-native'
import { useNativeDriver } from '../../core/native/animation'

const easing = Easing.bezier(0.175, 0.885, 0.32, 1)

/** Unfolds downwards when it is mounted: it grows, and comes in once it is nearly there. */
export function UnfoldView({ style, children }: { style?: StyleProp<ViewStyle>; children: ReactNode }) {
  const [progress] = useState(() => new Animated.Value(0))
  useEffect(() => {
    Animated.timing(progress, { toValue: 1, duration: 400, easing, useNativeDriver }).start()
  }, [progress])
  const along = (start: number, middle: number, end: number) =>
    progress.interpolate({ inputRange: [0, 0.4, 1], outputRange: [start, middle, end] })
  const transform = [{ translateY: along(-160, -60, 0) }, { scaleY: along(0, 0.8, 1) }]
  return <Animated.View style={[style, { opacity: along(0, 0, 1), transform }]}>{children}</Animated.View>
}
