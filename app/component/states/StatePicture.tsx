import Svg, { Circle, Ellipse, G, Path, Rect } from 'react-native-svg'
import { Picture, type PictureSource } from '../graphics/Picture'
import { colors } from '../theme'

const pictureColors = {
  ground: '#F2F6FF',
  soft: '#E3EBFD',
  shadow: '#DFE7F8',
  dot: '#C9D8FA',
  line: '#A9BFF2',
}

const line = {
  stroke: pictureColors.line,
  strokeWidth: 2,
  strokeLinecap: 'round',
  strokeLinejoin: 'round',
} as const
const mark = { ...line, stroke: colors.main, fill: 'none' } as const
const white = { ...line, fill: colors.surface } as const
const soft = { ...line, fill: pictureColors.soft } as const

/** The drawings of the empty and error views, in a square of 120. */
const things = {
  box: (
    <G>
      <Path d="M34 52 60 64v32L34 84z" {...white} />
      <Path d="M86 52 60 64v32l26-12z" {...soft} />
      <Path d="M34 52 25 62l26 12 9-10zM86 52l9 10-26 12-9-10z" {...white} />
      <Path d="M60 48V34M50 46l-6-9M70 46l6-9" {...mark} />
    </G>
  ),
  cart: (
    <G>
      <Path d="M38 48h44l5 44a4 4 0 0 1-4 4H37a4 4 0 0 1-4-4z" {...white} />
      <Path d="M33.5 88h53L87 92a4 4 0 0 1-4 4H37a4 4 0 0 1-4-4z" {...soft} />
      <Path d="M48 56v-9a12 12 0 0 1 24 0v9" {...mark} />
    </G>
  ),
  card: (
    <G>
      <Rect x="40" y="36" width="52" height="36" rx="5" {...soft} />
      <Rect x="28" y="46" width="58" height="42" rx="5" {...white} />
      <Circle cx="44" cy="62" r="6" {...mark} />
      <Path d="M34 79c2-7 18-7 20 0M63 60h14M63 69h10" {...mark} />
    </G>
  ),
  message: (
    <G>
      <Path d="M50 38h36a6 6 0 0 1 6 6v22a6 6 0 0 1-6 6v9l-10-9H50z" {...soft} />
      <Path
        d="M34 48h38a6 6 0 0 1 6 6v22a6 6 0 0 1-6 6H48l-11 10V82h-3a6 6 0 0 1-6-6V54a6 6 0 0 1 6-6z"
        {...white}
      />
      <Path d="M43 65h.1M53 65h.1M63 65h.1" {...mark} strokeWidth={4} />
    </G>
  ),
  order: (
    <G>
      <Path d="M38 34h44v62l-7-5-8 5-7-5-8 5-7-5-7 5z" {...white} />
      <Path d="M38 34h44v12H38z" {...soft} />
      <Path d="M47 57h26M47 66h26M47 75h14" {...mark} />
    </G>
  ),
  heart: (
    <G>
      <Rect x="32" y="38" width="56" height="58" rx="6" {...white} />
      <Path d="M32 82h56v8a6 6 0 0 1-6 6H38a6 6 0 0 1-6-6z" {...soft} />
      <Path d="M60 72 49 61a7 7 0 0 1 11-8 7 7 0 0 1 11 8z" {...mark} />
    </G>
  ),
  network: (
    <G>
      <Path d="M62 74a12 12 0 0 1 4-23 17 17 0 0 1 32 5 10 10 0 0 1-3 18z" {...soft} />
      <Path d="M40 92a13 13 0 0 1-2-26 20 20 0 0 1 38-4 15 15 0 0 1 4 30z" {...white} />
      <Path d="M52 70l12 12M64 70 52 82" {...mark} />
    </G>
  ),
}

export type PictureKind = keyof typeof things

export interface StatePictureProps {
  /** The name of a drawing, or another picture. */
  source: PictureKind | PictureSource
  size: number
}

/** The picture of an empty or broken page. */
export function StatePicture({ source, size }: StatePictureProps) {
  if (typeof source !== 'string') return <Picture source={source} width={size} height={size} />
  return (
    <Svg width={size} height={size} viewBox="0 0 120 120">
      <Circle cx="60" cy="58" r="46" fill={pictureColors.ground} />
      <Ellipse cx="60" cy="101" rx="34" ry="4" fill={pictureColors.shadow} />
      <Circle cx="17" cy="40" r="2.5" fill={pictureColors.dot} />
      <Circle cx="104" cy="32" r="3.5" fill="none" stroke={pictureColors.dot} strokeWidth="1.5" />
      {things[source]}
    </Svg>
  )
}
