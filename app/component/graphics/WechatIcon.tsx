import Svg, { Circle, Path } from 'react-native-svg'
import { colors } from '../theme'

interface Props {
  size: number
  color?: string
  /** The colour behind the icon, which shows through the eyes and between the bubbles. */
  ground?: string
}

const LARGE =
  'M9.2 3.6c-4.5 0-8 2.9-8 6.5 0 2 1.1 3.8 2.9 5l-.7 2.3 2.6-1.4c1 .3 2.1.5 3.2.5 4.5 0 8-2.9 8-6.4s-3.5-6.5-8-6.5Z'
const SMALL =
  'M16 9.7c-3.8 0-6.8 2.5-6.8 5.5s3 5.5 6.8 5.5c.9 0 1.8-.1 2.6-.4l2.3 1.2-.6-2c1.5-1 2.5-2.6 2.5-4.3 0-3-3-5.5-6.8-5.5Z'

/** Two speech bubbles, the sign for WeChat. */
export function WechatIcon({ size, color = colors.onMain, ground = colors.wechat }: Props) {
  return (
    <Svg width={size} height={size} viewBox="0 0 24 24">
      <Path d={LARGE} fill={color} />
      <Circle cx={6.5} cy={8.2} r={1.05} fill={ground} />
      <Circle cx={11.8} cy={8.2} r={1.05} fill={ground} />
      <Path d={SMALL} fill={color} stroke={ground} strokeWidth={1.3} />
      <Circle cx={13.8} cy={13.8} r={0.9} fill={ground} />
      <Circle cx={18.2} cy={13.8} r={0.9} fill={ground} />
    </Svg>
  )
}
