import { useEffect, useState } from 'react'
import { Animated, Easing, StyleSheet } from 'react-native'
import { w1 } from '../../component/screenScale'
import { colors } from '../../component/theme'
import { useNativeDriver } from '../../core/native/animation'

/** A line that runs through the frame as long as the camera looks. */
export function ScanLine() {
  const [way] = useState(() => new Animated.Value(0))
  useEffect(() => {
    const run = Animated.loop(
      Animated.timing(way, {
        toValue: 1,
        duration: 2200,
        easing: Easing.inOut(Easing.quad),
        useNativeDriver,
      }),
    )
    run.start()
    return () => run.stop()
  }, [way])
  const translateY = way.interpolate({ inputRange: [0, 1], outputRange: [w1(10), w1(228)] })
  const opacity = way.interpolate({ inputRange: [0, 0.15, 0.85, 1], outputRange: [0, 1, 1, 0] })
  return <Animated.View style={[styles.line, { opacity, transform: [{ translateY }] }]} />
}

const styles = StyleSheet.create({
  line: { height: 2, marginHorizontal: w1(14), borderRadius: 1, backgroundColor: colors.main },
})
