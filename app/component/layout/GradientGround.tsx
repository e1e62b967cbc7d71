import { useId } from 'react'
import { StyleSheet, View } from 'react-native'
import Svg, { Defs, LinearGradient, Rect, Stop } from 'react-native-svg'

interface Props {
  /** `#RRGGBB`, or `#RRGGBBAA` to let the ground shine through. */
  from: string
  to: string
  /** From left to right instead of from top to bottom. */
  sideways?: boolean
}

/** react-native-svg reads the opacity of a stop from `stopOpacity` only, not from the colour. */
const paint = (color: string) => ({
  stopColor: color.slice(0, 7),
  stopOpacity: color.length > 7 ? Number.parseInt(color.slice(7), 16) / 255 : 1,
})

/**
 * Fills its parent with a gradient. Each gradient has an id of its own: browsers use the first one with an id,
 * and draw nothing when that one is on a hidden screen.
 */
export function GradientGround({ from, to, sideways = false }: Props) {
  const id = useId().replace(/\W/g, '')
  return (
    // On Android the percentages of an absolute child leave out the padding of its parent; its edges do not.
    <View style={StyleSheet.absoluteFill}>
      {/* On Android a percentage inside the drawing keeps its first length. A view box follows each new size. */}
      <Svg width="100%" height="100%" viewBox="0 0 100 100" preserveAspectRatio="none">
        <Defs>
          <LinearGradient id={id} x1="0" y1="0" x2={sideways ? '1' : '0'} y2={sideways ? '0' : '1'}>
            <Stop offset="0" {...paint(from)} />
            <Stop offset="1" {...paint(to)} />
          </LinearGradient>
        </Defs>
        <Rect width="100" height="100" fill={`url(#${id})`} />
      </Svg>
    </View>
  )
}
