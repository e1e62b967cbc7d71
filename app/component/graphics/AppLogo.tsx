import Svg, { Path, Rect } from 'react-native-svg'
import { colors } from '../theme'

const waves = [
  { d: 'M14 40c7 0 7-7 14-7s7 7 14 7 7-7 8-7', opacity: 1 },
  { d: 'M14 29c7 0 7-7 14-7s7 7 14 7 7-7 8-7', opacity: 0.55 },
]

/** The mark of the product, as on the phone's home screen. */
export function AppLogo({ size }: { size: number }) {
  return (
    <Svg width={size} height={size} viewBox="0 0 64 64">
      <Rect width={64} height={64} rx={15} fill={colors.main} />
      {waves.map(({ d, opacity }) => (
        <Path
          key={d}
          d={d}
          fill="none"
          stroke={colors.onMain}
          strokeOpacity={opacity}
          strokeWidth={5}
          strokeLinecap="round"
        />
      ))}
    </Svg>
  )
}
