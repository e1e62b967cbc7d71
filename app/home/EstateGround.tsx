import { StyleSheet } from 'react-native'
import Svg, { Defs, LinearGradient, Path, Rect, Stop } from 'react-native-svg'
import { w1 } from '../component/screenScale'

const SKYLINE = 'M0 134V96h14V78h18v22h10V62h22v38h8V84h16v16h12V54h10l6-8 6 8h10v46h12V72h20v32h10V88h16v46z'

/** A quiet skyline along the bottom of the card of a house or flat. */
export function EstateGround({ width }: { width: number }) {
  return (
    <Svg
      width={width}
      height={w1(134)}
      viewBox="0 0 190 134"
      preserveAspectRatio="none"
      style={styles.ground}
    >
      <Defs>
        <LinearGradient id="estate" x1="0" y1="0" x2="0" y2="1">
          <Stop offset="0" stopColor="#FFFFFF" />
          <Stop offset="1" stopColor="#FFF3DF" />
        </LinearGradient>
      </Defs>
      <Rect width="190" height="134" fill="url(#estate)" />
      <Path d={SKYLINE} fill="#FFB74D" opacity={0.14} />
    </Svg>
  )
}

const styles = StyleSheet.create({ ground: { position: 'absolute', left: 0, bottom: 0 } })
