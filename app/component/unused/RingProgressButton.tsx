import { type Ref, useImperativeHandle, useState } from 'react'
import { type PressableProps, View } from 'react-native'
import Svg, { Circle } from 'react-native-svg'
import { Press } from '../buttons/Press'
import { colors } from '../theme'

interface ArcProps {
  outerRadius: number
  innerRadius: number
  /** Degrees, clockwise from the top. */
  startAngle: number
  endAngle: number
  fill: string
}

/** A sector of a ring that touches the left and the upper edge of its surface. */
export function ArcShape({ outerRadius, innerRadius, startAngle, endAngle, fill }: ArcProps) {
  const r = (outerRadius + innerRadius) / 2
  const around = 2 * Math.PI * r
  const length = (around * Math.max(0, endAngle - startAngle)) / 360
  return (
    <Circle
      cx={outerRadius}
      cy={outerRadius}
      r={r}
      fill="none"
      stroke={fill}
      strokeWidth={outerRadius - innerRadius}
      strokeDasharray={[length, around]}
      transform={`rotate(${startAngle - 90} ${outerRadius} ${outerRadius})`}
    />
  )
}

export interface RingHandle {
  /** From 0 to 1; more is ignored. */
  setProgress(progress: number): void
}

interface Props extends Pick<PressableProps, 'onPressIn' | 'onPressOut' | 'onLongPress'> {
  onPress?: () => void
  radius?: number
  /** Thickness of the ring. */
  annularHeight?: number
  startAngle?: number
  /** The progress at first, from 0 to 1. */
  currentAngle?: number
  bgColor?: string
  selectColor?: string
  ref?: Ref<RingHandle>
}

/** A round button inside a ring of progress that its owner advances. */
export function RingProgressButton(props: Props) {
  const {
    radius = 20,
    annularHeight = 5,
    startAngle = 0,
    currentAngle = 0,
    bgColor = colors.sunken,
    selectColor = 'blue',
    ref,
    ...presses
  } = props
  const [progress, setProgress] = useState(currentAngle)
  useImperativeHandle(ref, () => ({ setProgress: next => next <= 1 && setProgress(next) }))
  const inner = radius - annularHeight
  const ring = { outerRadius: radius, innerRadius: inner, startAngle }
  const button = {
    left: annularHeight,
    top: annularHeight,
    width: 2 * inner,
    height: 2 * inner,
    borderRadius: inner,
  }
  return (
    <View>
      <Svg width={2 * radius} height={2 * radius}>
        <ArcShape {...ring} endAngle={360} fill={bgColor} />
        <ArcShape {...ring} endAngle={360 * progress} fill={selectColor} />
      </Svg>
      <Press
        {...presses}
        guard={0}
        activeOpacity={0.75}
        style={[{ position: 'absolute', backgroundColor: colors.surface }, button]}
      />
    </View>
  )
}
