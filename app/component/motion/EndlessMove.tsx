import type { ReactNode } from 'react'
import { Animated, type StyleProp, type ViewStyle } from 'react-native'
import { thereAndBack, usePhase } from './usePhase'

export interface EndlessMoveProps {
  /** What moves, from which value to which other one. */
  move: readonly ['opacity' | 'scaleY' | 'translateY', number, number] | readonly ['rotate', string, string]
  /** Milliseconds of one round. */
  duration: number
  /** A round leads there and back. */
  returns?: boolean
  style?: StyleProp<ViewStyle>
  testID?: string
  children?: ReactNode
}

/** Moves what is inside again and again, for as long as its screen is in view. */
export function EndlessMove({ move, duration, returns, style, ...rest }: EndlessMoveProps) {
  const [name, from, to] = move
  const phase = usePhase(duration, returns ? thereAndBack : undefined)
  const value = phase.interpolate({ inputRange: [0, 1], outputRange: [from, to] as number[] })
  const moved = name === 'opacity' ? { opacity: value } : { transform: [{ [name]: value }] }
  return <Animated.View {...rest} style={[style, moved as object]} />
}
