import { useRef, useState } from 'react'
import { Animated, type EasingFunction } from 'react-native'
import { useMount, useUnmount } from '../../core/hooks/lifetime'
import { useNativeDriver } from '../../core/native/animation'

/** Lets a view rise from `distance` below its place when it is mounted, and sink away again. */
export const useRise = (distance: number, duration: number, easing?: EasingFunction) => {
  const [place] = useState(() => new Animated.Value(0))
  const report = useRef<ReturnType<typeof setTimeout>>(undefined)

  const move = (toValue: number, time: number) =>
    Animated.timing(place, { toValue, duration: time, easing, useNativeDriver }).start()

  useMount(() => move(1, duration))
  useUnmount(() => clearTimeout(report.current))

  return {
    style: {
      opacity: place,
      transform: [{ translateY: place.interpolate({ inputRange: [0, 1], outputRange: [distance, 0] }) }],
    },
    /** `then` runs after `delay` milliseconds, unless the view unmounts first. */
    sink: (time: number, delay: number, then?: () => void) => {
      move(0, time)
      clearTimeout(report.current)
      if (then) report.current = setTimeout(then, delay)
    },
  }
}
