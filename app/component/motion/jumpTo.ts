import { Animated } from 'react-native'
import { useNativeDriver } from '../../core/native/animation'

/**
 * Puts a view at its new resting place at once. After a native animation React does not hear of `setValue`: touches would
 * be measured at the old place, and the buttons would ignore them. It does hear where an animation has ended.
 */
export const jumpTo = (value: Animated.Value, toValue: number): void =>
  Animated.timing(value, { toValue, duration: 0, useNativeDriver }).start()
