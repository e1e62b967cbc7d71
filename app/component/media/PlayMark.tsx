import Svg, { Circle, Path } from 'react-native-svg'
import { colors } from '../theme'

/** Marks the picture of a video that a tap plays. */
export function PlayMark({ size }: { size: number }) {
  return (
    <Svg width={size} height={size} viewBox="0 0 30 30">
      <Circle cx="15" cy="15" r="14" fill={colors.shade} stroke={colors.onMain} strokeWidth="1.6" />
      <Path
        d="M12 9.6v10.8a.9.9 0 0 0 1.4.7l8-5.4a.9.9 0 0 0 0-1.4l-8-5.4a.9.9 0 0 0-1.4.7z"
        fill={colors.onMain}
      />
    </Svg>
  )
}
