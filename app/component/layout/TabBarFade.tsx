import { StyleSheet, View } from 'react-native'
import { useIsFirstRender } from '../../core/hooks/useIsFirstRender'
import { w1 } from '../screenScale'
import { colors } from '../theme'
import { GradientGround } from './GradientGround'

/**
 * Lets the page of a main tab fade out behind the floating tab bar. Place it over what scrolls, which ends above it, and
 * under panels that cover the page.
 */
export function TabBarFade() {
  if (useIsFirstRender()) return null
  return (
    <View style={styles.fade}>
      <View style={styles.edge}>
        <GradientGround from={`${colors.page}00`} to={colors.page} />
      </View>
      <View style={styles.ground} />
    </View>
  )
}

const styles = StyleSheet.create({
  fade: { position: 'absolute', left: 0, right: 0, bottom: 0, height: w1(100), pointerEvents: 'none' },
  edge: { height: w1(44) },
  ground: { flex: 1, backgroundColor: colors.page },
})
