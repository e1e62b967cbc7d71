import Svg, { Path, Rect } from 'react-native-svg'
import { w1 } from '../../component/screenScale'
import { colors } from '../../component/theme'

/** The icon before a row about ways to pay. */
export function PayTypeIcon({ width = w1(20), height = w1(20) }: { width?: number; height?: number }) {
  return (
    <Svg width={width} height={height} viewBox="0 0 24 24">
      <Rect x="2" y="4" width="20" height="16" rx="4" fill={colors.main} />
      <Path d="M2 9h20" stroke={colors.onMain} strokeWidth="2.4" />
      <Path d="M6 15h5" stroke={colors.onMain} strokeWidth="1.8" strokeLinecap="round" />
    </Svg>
  )
}
