import { Animated } from 'react-native'
import { useNativeDriver } from '../../core/native/animation'

/**
 * Puts a view at its new resting place at once. Once the phone has animated a value by itself, `setValue` moves the view
 * on the glass only: React would measure touches at the old place, and the buttons there would ignore them. It learns
 * where an animation has ended, however short that was.
 */
export const jumpTo = (value: Animated.Value, toValue: number): void =>
  Animated.timing(value, { toValue, duration: 0, useNativeDriver }).start()
