import { type ReactNode, useState } from 'react'
import { Pressable, type PressableProps, type StyleProp, View, type ViewStyle } from 'react-native'
import { press, pressWindow } from '../../core/pressGuard'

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

/** The pressable under every control of the client. Without a handler it is a plain box. */
export function Press({
  onPress,
  onPressLogin = false,
  data,
  style,
  activeOpacity = 0.7,
  guard = 1000,
  children,
  ...rest
}: PressProps) {
  const [free] = useState(() => pressWindow(guard))
  if (!onPress && !rest.onLongPress) {
    return (
      <View testID={rest.testID} style={style}>
        {children}
      </View>
    )
  }
  const tap = () => {
    if (onPress && free()) press(onPress, data, onPressLogin)
  }
  return (
    <Pressable
      accessibilityRole="button"
      {...rest}
      onPress={tap}
      style={({ pressed }) => [style, pressed && { opacity: activeOpacity }]}
    >
      {children}
    </Pressable>
  )
}
