import { type ReactNode, useState } from 'react'
import { Animated, Easing, StyleSheet, View } from 'react-native'
import { w1 } from '../../../component/screenScale'
import { useEffectEvent } from '../../../core/hooks/useEffectEvent'
import { useWhileInView } from '../../../core/hooks/useWhileInView'
import { useNativeDriver } from '../../../core/native/animation'

const easing = Easing.bezier(0.175, 0.885, 0.32, 1)

/** Shows two figures in turn in one place: the first for twelve seconds, then each for eight. */
export function AlternatingPair({
  children,
  changeTiming,
}: {
  children: [ReactNode, ReactNode]
  changeTiming?: (step: number) => void
}) {
  const [steps, setSteps] = useState(0)
  const [progress] = useState(() => new Animated.Value(1))
  const report = useEffectEvent((step: number) => changeTiming?.(step))
  useWhileInView(() => {
    const timer = setTimeout(
      () => {
        for (const step of steps % 2 ? [2, 4] : [1, 3]) report(step)
        progress.setValue(0)
        setSteps(steps + 1)
        Animated.timing(progress, { toValue: 1, duration: 1000, easing, useNativeDriver }).start()
      },
      steps ? 8000 : 12_000,
    )
    return () => clearTimeout(timer)
  }, [steps, progress])

  const through = (...outputRange: number[]) => progress.interpolate({ inputRange: [0, 0.6, 1], outputRange })
  const coming = {
    zIndex: 201,
    opacity: through(0.6, 0.7, 1),
    transform: [{ scale: through(0.83, 0.9, 1) }, { translateY: through(w1(40), w1(20), 0) }],
  }
  const going = {
    zIndex: 200,
    opacity: through(1, 0.4, 0),
    transform: [{ scale: through(1, 1, 1) }, { translateY: through(0, -w1(35) / 4, -w1(35) / 2) }],
  }
  return (
    <View style={{ height: w1(80) }}>
      {children.map((child, place) => (
        <Animated.View key={place} style={[StyleSheet.absoluteFill, place === steps % 2 ? coming : going]}>
          {child}
        </Animated.View>
      ))}
    </View>
  )
}
