import { useRef } from 'react'
import { press } from '../../core/pressGuard'
import { Press, type PressProps } from './Press'

/** A `Press` that acts as soon as a finger touches it. Keys and screen readers press it without a touch. */
export function TouchPress<Data>({ onPress, data, ...rest }: PressProps<Data>) {
  const isTouched = useRef(false)
  const act = () => {
    if (onPress) press(onPress, data)
  }
  return (
    <Press
      {...rest}
      guard={0}
      onPressIn={() => {
        isTouched.current = true
        act()
      }}
      onPress={() => {
        if (!isTouched.current) act()
        isTouched.current = false
      }}
    />
  )
}
