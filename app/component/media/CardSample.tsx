import Svg, { Circle, G, Path, Rect } from 'react-native-svg'
import { colors } from '../theme'

const sampleColors = {
  card: '#EEF3FD',
  edge: '#D3DFF7',
  line: '#C5D4F4',
  photo: '#D6E1F8',
  disc: '#F7B7B0',
  star: '#F2837A',
}

const line = { rx: 2, fill: sampleColors.line }

const emblem = (
  <G>
    <Circle cx="30" cy="28" r="14" fill={sampleColors.disc} />
    <Path
      d="M30 19l2.6 5.6 6.1.7-4.5 4.2 1.2 6L30 32.4l-5.4 3.1 1.2-6-4.5-4.2 6.1-.7z"
      fill={sampleColors.star}
    />
    <Rect x="56" y="20" width="84" height="6" {...line} />
    <Rect x="70" y="32" width="56" height="6" {...line} />
    <Rect x="34" y="66" width="26" height="4" {...line} />
    <Rect x="66" y="66" width="60" height="4" {...line} />
    <Rect x="34" y="76" width="26" height="4" {...line} />
    <Rect x="66" y="76" width="74" height="4" {...line} />
  </G>
)

const portrait = (
  <G>
    <Rect x="16" y="16" width="52" height="5" {...line} />
    <Rect x="16" y="28" width="36" height="5" {...line} />
    <Rect x="16" y="40" width="64" height="5" {...line} />
    <Rect x="16" y="52" width="78" height="5" {...line} />
    <Rect x="16" y="76" width="110" height="5" {...line} />
    <Rect x="108" y="14" width="42" height="50" rx="4" fill={sampleColors.photo} />
    <Circle cx="129" cy="32" r="9" fill={colors.onMain} />
    <Path d="M113 64c0-11 7-18 16-18s16 7 16 18z" fill={colors.onMain} />
  </G>
)

/** A drawing of one side of an identity card, where a photo of it can be added. */
export function CardSample({ isFront, width, height }: { isFront: boolean; width: number; height: number }) {
  return (
    <Svg width={width} height={height} viewBox="0 0 164 96">
      <Rect
        x="0.5"
        y="0.5"
        width="163"
        height="95"
        rx="8"
        fill={sampleColors.card}
        stroke={sampleColors.edge}
      />
      {isFront ? emblem : portrait}
    </Svg>
  )
}
