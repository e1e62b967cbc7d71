import { useState } from 'react'
import { Animated, Easing, type EasingFunction } from 'react-native'
import { useWhileInView } from '../../core/hooks/useWhileInView'
import { useNativeDriver } from '../../core/native/animation'

const smooth = Easing.inOut(Easing.ease)

/** Lets a phase go to 1 and back to 0. In a sequence of two animations Android would ask JavaScript for each step. */
export const thereAndBack: EasingFunction = time => smooth(1 - Math.abs(2 * time - 1))

/** An animated value that goes from 0 to 1 again and again, for as long as its screen is in view. */
export const usePhase = (duration: number, easing: EasingFunction = Easing.linear): Animated.Value => {
  const [phase] = useState(() => new Animated.Value(0))
  useWhileInView(() => {
    const rounds = Animated.loop(Animated.timing(phase, { toValue: 1, duration, easing, useNativeDriver }))
    // Android begins every round where the first one has begun.
    phase.setValue(0)
    rounds.start()
    return () => rounds.stop()
  }, [phase, duration, easing])
  return phase
}
