import { Animated, StyleSheet, View, type ViewProps } from 'react-native'
import { AppText } from '../text/AppText'
import { colors } from '../theme'
import { entryAt } from './motion'
import { useWheelTurning } from './useWheelTurning'

/** Rows drawn above and below the middle one. */
const SIDE = 4
/** The outermost rows are half hidden. */
const VISIBLE = SIDE * 2 - 1

/** What a screen reader does with a wheel. */
const STEPS = [{ name: 'increment' }, { name: 'decrement' }]

interface Props {
  entries: readonly string[]
  /** Index of the chosen entry. */
  chosen: number
  /** Called when the finger lets go, before the wheel has stopped. */
  onChoose: (index: number) => void
  rowHeight: number
  fontSize?: number
  color?: string
  /** The last entry is followed by the first. */
  loops?: boolean
}

/** One wheel: turned by finger, mouse or mouse wheel, it glides on and stops on an entry. */
export function Wheel({
  entries,
  chosen,
  onChoose,
  rowHeight,
  fontSize = 16,
  color = colors.text,
  loops = false,
}: Props) {
  const count = entries.length
  const around = loops && count > VISIBLE
  const height = VISIBLE * rowHeight
  const { place, middle, hand, roll, step } = useWheelTurning({
    height,
    count,
    chosen,
    onChoose,
    rowHeight,
    loops: around,
  })

  const row = (number: number) => {
    if (!around && (number < 0 || number >= count)) return null
    const near = [number - SIDE, number, number + SIDE]
    const shape = {
      top: (number + SIDE - 1) * rowHeight,
      height: rowHeight,
      opacity: place.interpolate({ inputRange: near, outputRange: [0.1, 1, 0.1], extrapolate: 'clamp' }),
      transform: [
        { perspective: 600 },
        { rotateX: place.interpolate({ inputRange: near, outputRange: ['-62deg', '0deg', '62deg'] }) },
      ],
    }
    return (
      <Animated.View key={number} style={[styles.row, shape]}>
        <AppText numberOfLines={1} style={{ fontSize, color }}>
          {entries[entryAt(number, count)]}
        </AppText>
      </Animated.View>
    )
  }

  const shift = Animated.multiply(place, -rowHeight)
  return (
    <View
      role="slider"
      accessibilityActions={STEPS}
      onAccessibilityAction={({ nativeEvent }) => step(nativeEvent.actionName === 'increment' ? 1 : -1)}
      // Without it, a press on the wheel would take the browser's focus from the dialog and be cancelled.
      tabIndex={0}
      aria-valuemin={0}
      aria-valuemax={count - 1}
      aria-valuenow={chosen}
      aria-valuetext={entries[chosen]}
      style={[styles.wheel, { height }]}
      {...hand.panHandlers}
      {...({ onWheel: ({ deltaY }: { deltaY: number }) => roll(deltaY) } as ViewProps)}
    >
      <Animated.View style={{ transform: [{ translateY: shift }] }}>
        {Array.from({ length: SIDE * 2 + 1 }, (_, i) => row(middle - SIDE + i))}
      </Animated.View>
    </View>
  )
}

const styles = StyleSheet.create({
  wheel: {
    flex: 1,
    overflow: 'hidden',
    cursor: 'pointer',
    userSelect: 'none',
    outlineWidth: 0,
    // The wheel measures where a tap falls, so its rows must not receive touches.
    pointerEvents: 'box-only',
  },
  row: { position: 'absolute', left: 0, right: 0, alignItems: 'center', justifyContent: 'center' },
})
