import { StyleSheet, View } from 'react-native'
import Svg, { Circle, Defs, LinearGradient, Path, Rect, Stop } from 'react-native-svg'
import { w1 } from '../screenScale'
import { AppText } from '../text/AppText'
import { colors, type } from '../theme'

/** Where the band is lightest. */
const bandColor = '#6C9BFF'

/** The coloured title band of a dialog card. */
export function DialogBanner({ title }: { title?: string }) {
  return (
    <View style={styles.band}>
      <Svg style={StyleSheet.absoluteFill} viewBox="0 0 280 88" preserveAspectRatio="none">
        <Defs>
          <LinearGradient id="dialogBanner" x1="0" y1="0" x2="1" y2="1">
            <Stop offset="0" stopColor={bandColor} />
            <Stop offset="1" stopColor={colors.main} />
          </LinearGradient>
        </Defs>
        <Rect width="280" height="88" fill="url(#dialogBanner)" />
        <Circle cx="38" cy="8" r="46" fill={colors.onMain} opacity="0.08" />
        <Circle cx="236" cy="74" r="34" fill={colors.onMain} opacity="0.1" />
        <Circle cx="196" cy="18" r="5" fill={colors.onMain} opacity="0.25" />
        <Path d="M0 88V82C70 70 210 70 280 82v6z" fill={colors.surface} />
      </Svg>
      <AppText style={styles.title}>{title}</AppText>
    </View>
  )
}

const styles = StyleSheet.create({
  band: { height: w1(88), alignItems: 'center', justifyContent: 'center', paddingBottom: w1(8) },
  title: { ...type.heading, color: colors.onMain },
})
