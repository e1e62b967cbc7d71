import { type ReactNode, type Ref, useImperativeHandle } from 'react'
import { Animated } from 'react-native'
import { useRise } from './useRise'

export interface DropInHandle {
  /** Lets the view rise away, then calls `callback`. */
  hide: () => void
}

interface Props {
  /** The distance from which it drops. */
  topHeight?: number
  /** Milliseconds of each movement. */
  timeCount?: number
  callback?: (() => void) | null
  children?: ReactNode
  ref?: Ref<DropInHandle>
}

/** Drops in from above when it is mounted. */
export function DropInView({ topHeight = 100, timeCount = 200, callback, children, ref }: Props) {
  const { style, sink } = useRise(-topHeight, timeCount)
  useImperativeHandle(ref, () => ({
    hide: () => sink(timeCount, timeCount + 5, callback ?? undefined),
  }))
  return <Animated.View style={[{ alignItems: 'center' }, style]}>{children}</Animated.View>
}
