import { useRef } from 'react'
import { spendTouch } from '../../core/native/spentTouch'
import { press } from '../../core/pressGuard'
import { Press, type PressProps } from './Press'

/** A `Press` that acts as soon as a finger touches it. Screen readers press it without a touch. */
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
        spendTouch()
        act()
      }}
      // The press that ends a touch comes at once, if it comes at all.
      onPressOut={() =>
        setTimeout(() => {
          isTouched.current = false
        })
      }
      onPress={() => {
        if (!isTouched.current) act()
      }}
    />
  )
}
