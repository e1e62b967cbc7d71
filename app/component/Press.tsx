import { type ReactNode, useState } from 'react'
import { Pressable, type PressableProps, type StyleProp, type ViewStyle } from 'react-native'
import { press, pressWindow } from '../core/pressGuard'

export interface PressContract {
  onPress?: ((data?: any) => void) | null
  /** A guest is led to the login instead. */
  onPressLogin?: boolean
  /** Handed to `onPress`. */
  data?: any
}

export interface PressProps extends PressContract, Omit<PressableProps, 'onPress' | 'style' | 'children'> {
  style?: StyleProp<ViewStyle>
  /** Opacity while pressed. */
  activeOpacity?: number
  /** Milliseconds in which further taps are ignored. */
  guard?: number
  children?: ReactNode
}

/** The pressable under every control of the client. */
export function Press({
  onPress,
  onPressLogin = false,
  data,
  style,
  activeOpacity = 0.7,
  guard = 1000,
  disabled,
  children,
  ...rest
}: PressProps) {
  const [free] = useState(() => pressWindow(guard))
  const tap = () => {
    if (onPress && free()) press(onPress, data, onPressLogin)
  }
  return (
    <Pressable
      accessibilityRole={onPress ? 'button' : undefined}
      {...rest}
      disabled={disabled || (!onPress && !rest.onLongPress)}
      onPress={tap}
      style={({ pressed }) => [style, pressed && { opacity: activeOpacity }]}
    >
      {children}
    </Pressable>
  )
}
