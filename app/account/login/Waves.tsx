import { StyleSheet, View } from 'react-native'
import Svg, { Defs, LinearGradient, Path, Stop } from 'react-native-svg'
import { colors } from '../../component/theme'

const waves = [
  'M0 0H375V236C330 262 286 262 236 236S140 196 92 214S24 250 0 240Z',
  'M0 0H375V178C322 214 280 214 232 186S132 148 84 172S22 206 0 196Z',
]

/** The waves of the logo, as light behind it. */
export function Waves() {
  return (
    <View style={styles.ground}>
      <Svg width="100%" height="100%" viewBox="0 0 375 270" preserveAspectRatio="none">
        <Defs>
          <LinearGradient id="light" x1="0" y1="0" x2="0" y2="1">
            <Stop offset="0" stopColor={colors.main} stopOpacity={0.1} />
            <Stop offset="1" stopColor={colors.main} stopOpacity={0.02} />
          </LinearGradient>
        </Defs>
        {waves.map(wave => (
          <Path key={wave} d={wave} fill="url(#light)" />
        ))}
      </Svg>
    </View>
  )
}

const styles = StyleSheet.create({
  ground: { position: 'absolute', top: 0, left: 0, right: 0, aspectRatio: 375 / 270, pointerEvents: 'none' },
})
