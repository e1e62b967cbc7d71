import Svg, { Polyline } from 'react-native-svg'
import { colors } from './theme'

export interface IconProps {
  stroke?: string
  strokeWidth?: number
  width?: number
  height?: number
}

interface Shape extends Required<Omit<IconProps, 'stroke'>> {
  /** Points of the open lines, for a stroke of width `s` in a box of `w` × `h`. */
  lines: (s: number, w: number, h: number) => string[]
}

function Stroked({ shape, stroke = colors.hint, ...given }: IconProps & { shape: Shape }) {
  const { strokeWidth = shape.strokeWidth, width = shape.width, height = shape.height } = given
  return (
    <Svg width={width} height={height} viewBox={`0 0 ${width} ${height}`}>
      {shape.lines(strokeWidth, width, height).map(points => (
        <Polyline
          key={points}
          points={points}
          stroke={stroke}
          strokeWidth={strokeWidth}
          strokeLinecap="round"
          strokeLinejoin="round"
          fill="none"
        />
      ))}
    </Svg>
  )
}

const cross: Shape = {
  strokeWidth: 2,
  width: 16,
  height: 16,
  lines: (_, w, h) => [`0,0 ${w},${h}`, `0,${h} ${w},0`],
}
const minus: Shape = { ...cross, lines: (_, w, h) => [`0,${h / 2} ${w},${h / 2}`] }
const plus: Shape = {
  ...cross,
  lines: (_, w, h) => [`0,${h / 2} ${w},${h / 2}`, `${w / 2},0 ${w / 2},${h}`],
}
const left: Shape = {
  strokeWidth: 2,
  width: 12,
  height: 20,
  lines: (s, w, h) => [`${w - s},${s} ${s},${h / 2} ${w - s},${h - s}`],
}
const right: Shape = {
  strokeWidth: 1.5,
  width: 7,
  height: 12,
  lines: (s, w, h) => [`${s},${s} ${w - s},${h / 2} ${s},${h - s}`],
}
const down: Shape = {
  strokeWidth: 1,
  width: 14,
  height: 8,
  lines: (s, w, h) => [`${s},${s} ${w / 2},${h - s} ${w - s},${s}`],
}
const up: Shape = { ...down, lines: (s, w, h) => [`${s},${h - s} ${w / 2},${s} ${w - s},${h - s}`] }

export const CrossIcon = (props: IconProps) => <Stroked {...props} shape={cross} />
export const PlusIcon = (props: IconProps) => <Stroked {...props} shape={plus} />
export const MinusLineIcon = (props: IconProps) => <Stroked {...props} shape={minus} />
/** Points left. */
export const ChevronLeftIcon = (props: IconProps) => <Stroked {...props} shape={left} />
/** Points right, at the end of rows that lead further. */
export const ChevronRightIcon = (props: IconProps) => <Stroked {...props} shape={right} />
/** Points down. */
export const ChevronDownIcon = (props: IconProps) => <Stroked {...props} shape={down} />
export const ChevronUpIcon = (props: IconProps) => <Stroked {...props} shape={up} />
