import Svg, { Circle, Path, Rect } from 'react-native-svg'
import { redColors } from './look'

export function RedEnvelopeIcon({ height }: { height: number }) {
  return (
    <Svg width={height * 0.8} height={height} viewBox="0 0 32 40">
      <Rect width={32} height={40} rx={4} fill={redColors.packet} />
      <Path d="M0 4a4 4 0 0 1 4-4h24a4 4 0 0 1 4 4v8q-16 11-32 0z" fill={redColors.flap} />
      <Circle cx={16} cy={18} r={5.5} fill={redColors.coin} />
      <Rect x={14.2} y={16.2} width={3.6} height={3.6} fill={redColors.packet} />
    </Svg>
  )
}
