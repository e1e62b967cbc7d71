import CheckIcon from 'lucide-react-native/icons/badge-check'
import type { ComponentType } from 'react'
import { StyleSheet, View } from 'react-native'
import Svg, { Circle, Defs, LinearGradient, Path, Rect, Stop } from 'react-native-svg'
import { w1 } from '../../component/screenScale'
import { colors, radius, shadow } from '../../component/theme'

const WIDTH = w1(345)
const HEIGHT = w1(158)

interface Props {
  icon: ComponentType<{ size: number; color: string; strokeWidth?: number }>
  color?: string
  /** Adds the tick of a finished certification. */
  isDone?: boolean
}

/** The picture at the head of a certification page. */
export function CertBanner({ icon: Icon, color = colors.main, isDone = false }: Props) {
  return (
    <View style={styles.banner}>
      <Svg width={WIDTH} height={HEIGHT} viewBox="0 0 345 158" style={StyleSheet.absoluteFill}>
        <Defs>
          <LinearGradient id="ground" x1="0" y1="0" x2="1" y2="1">
            <Stop offset="0" stopColor={color} stopOpacity="0.22" />
            <Stop offset="1" stopColor={color} stopOpacity="0.06" />
          </LinearGradient>
        </Defs>
        <Rect width="345" height="158" fill="url(#ground)" />
        <Circle cx="300" cy="24" r="52" fill={color} fillOpacity="0.06" />
        <Circle cx="34" cy="140" r="64" fill={color} fillOpacity="0.05" />
        <Path d="M0 128c70-34 130 26 200 2s110-12 145 6v22H0z" fill={colors.surface} fillOpacity="0.5" />
      </Svg>
      <View style={styles.tile}>
        <Icon size={w1(40)} color={color} strokeWidth={1.5} />
        {isDone && (
          <View style={styles.mark}>
            <CheckIcon size={w1(26)} color={colors.surface} fill={color} strokeWidth={1.8} />
          </View>
        )}
      </View>
    </View>
  )
}

const styles = StyleSheet.create({
  banner: {
    width: WIDTH,
    height: HEIGHT,
    alignSelf: 'center',
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: radius.card,
    overflow: 'hidden',
  },
  tile: {
    width: w1(84),
    height: w1(84),
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: w1(22),
    backgroundColor: colors.surface,
    ...shadow.float,
  },
  mark: { position: 'absolute', right: -w1(8), bottom: -w1(8) },
})
