import { type ReactNode, type Ref, useImperativeHandle } from 'react'
import { Animated, type EasingFunction } from 'react-native'
import { useRise } from './useRise'

export interface SlideUpHandle {
  /** Lets the view sink away, then calls `callback`. */
  hide: () => void
}

interface Props {
  /** The distance from which it rises. */
  bottomHeight?: number
  /** Milliseconds of each movement. */
  timeCount?: number
  easing?: EasingFunction
  callback?: () => void
  children?: ReactNode
  ref?: Ref<SlideUpHandle>
}

/** Rises from below when it is mounted. */
export function SlideUpView({ bottomHeight = 200, timeCount = 300, easing, callback, children, ref }: Props) {
  const { style, sink } = useRise(bottomHeight, timeCount, easing)
  useImperativeHandle(ref, () => ({ hide: () => sink(timeCount, timeCount + 5, callback) }))
  return <Animated.View style={[{ alignItems: 'center' }, style]}>{children}</Animated.View>
}
