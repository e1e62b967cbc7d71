import { Animated, Easing, StyleSheet } from 'react-native'
import { usePhase } from '../../component/motion/usePhase'
import { w1 } from '../../component/screenScale'
import { colors } from '../../component/theme'

const smooth = Easing.inOut(Easing.quad)

/** A line that runs through the frame as long as the camera looks. */
export function ScanLine() {
  const way = usePhase(2200, smooth)
  const translateY = way.interpolate({ inputRange: [0, 1], outputRange: [w1(10), w1(228)] })
  const opacity = way.interpolate({ inputRange: [0, 0.15, 0.85, 1], outputRange: [0, 1, 1, 0] })
  return <Animated.View style={[styles.line, { opacity, transform: [{ translateY }] }]} />
}

const styles = StyleSheet.create({
  line: { height: 2, marginHorizontal: w1(14), borderRadius: 1, backgroundColor: colors.main },
})
