import Svg, { Path, Rect, Text } from 'react-native-svg'
import type { IconProps } from '../icons'
import { colors } from '../theme'

interface Props extends IconProps {
  /** Caption along the bottom. */
  text?: string
  borderRadius?: number
}

/** A dashed box with a plus, where something can be added. */
export function PlusBoxIcon({
  width = 16,
  height = 16,
  stroke = colors.title,
  strokeWidth = 2,
  text = '',
  borderRadius = 0,
}: Props) {
  const [x, y, arm] = [width / 2, height / 2, height / 7]
  return (
    <Svg width={width} height={height} style={{ borderRadius }}>
      <Rect
        width={width}
        height={height}
        rx={borderRadius}
        fill="none"
        stroke={stroke}
        strokeWidth={1.4}
        strokeDasharray="16 8"
      />
      <Path
        d={`M${x - arm} ${y}h${2 * arm}M${x} ${y - arm}v${2 * arm}`}
        stroke={stroke}
        strokeWidth={strokeWidth}
      />
      <Text x={x} y={height - 8} textAnchor="middle" fontSize={12} fill={stroke}>
        {text}
      </Text>
    </Svg>
  )
}
