import { Animated } from 'react-native'
import { useNativeDriver } from '../../core/native/animation'

/**
 * Puts a view at its new resting place at once. After a native animation `setValue` does not tell React of it: touches
 * would be measured at the old place, and the buttons would ignore them. The end of an animation does, however short.
 */
export const jumpTo = (value: Animated.Value, toValue: number): void =>
  Animated.timing(value, { toValue, duration: 0, useNativeDriver }).start()
