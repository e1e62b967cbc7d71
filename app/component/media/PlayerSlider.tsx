import { useRef, useState } from 'react'
import { type GestureResponderEvent, PanResponder, StyleSheet, View, type ViewStyle } from 'react-native'
import { useLatest } from '../../core/hooks/useLatest'
import { colors } from '../theme'

interface Props {
  value: number
  /** The slider goes from 0 to `max` in whole steps. */
  max: number
  height: number
  onDrag: (value: number) => void
  onRelease: (value: number) => void
  /** The player is turned by 90 degrees, so the slider is vertical. */
  turned?: boolean
}

const THUMB = 14
const sliderColor = '#11A4F0'

/** What a screen reader does with the slider. */
const STEPS = [{ name: 'increment' }, { name: 'decrement' }]
/** How many of its steps lead from the start to the end. */
const STEP_COUNT = 20

/** The slider for the position in a video. */
export function PlayerSlider(props: Props) {
  const { value, max, height } = props
  const latest = useLatest(props)
  const length = useRef(1)

  const [handlers] = useState(() => {
    let start = { at: 0, value: 0 }
    const along = ({ nativeEvent }: GestureResponderEvent) =>
      latest.current.turned ? nativeEvent.pageY : nativeEvent.pageX
    const valueAt = (event: GestureResponderEvent) => {
      const wanted = start.value + ((along(event) - start.at) / length.current) * latest.current.max
      return Math.round(Math.max(0, Math.min(latest.current.max, wanted)))
    }
    return PanResponder.create({
      onStartShouldSetPanResponder: () => true,
      onPanResponderTerminationRequest: () => false,
      onPanResponderGrant: event => {
        const { locationX, locationY } = event.nativeEvent
        const touched =
          ((latest.current.turned ? locationY : locationX) / length.current) * latest.current.max
        start = { at: along(event), value: touched }
        latest.current.onDrag(valueAt(event))
      },
      onPanResponderMove: event => latest.current.onDrag(valueAt(event)),
      onPanResponderRelease: event => latest.current.onRelease(valueAt(event)),
      onPanResponderTerminate: event => latest.current.onRelease(valueAt(event)),
    }).panHandlers
  })

  const step = (direction: number) => {
    const wanted = value + direction * Math.max(1, Math.round(max / STEP_COUNT))
    props.onRelease(Math.max(0, Math.min(max, wanted)))
  }

  const share = max > 0 ? Math.min(1, value / max) : 0
  return (
    <View
      {...handlers}
      accessibilityRole="adjustable"
      accessibilityLabel="播放进度"
      accessibilityActions={STEPS}
      onAccessibilityAction={({ nativeEvent }) => step(nativeEvent.actionName === 'increment' ? 1 : -1)}
      accessibilityValue={{ min: 0, max: Math.round(max), now: Math.round(value) }}
      onLayout={({ nativeEvent }) => {
        length.current = Math.max(1, nativeEvent.layout.width)
      }}
      style={[styles.slider, { height }]}
    >
      <View style={styles.track}>
        <View style={[styles.done, { width: `${share * 100}%` }]} />
        <View style={[styles.thumb, { left: `${share * 100}%` }]} />
      </View>
    </View>
  )
}

const styles = StyleSheet.create({
  slider: { flex: 1, justifyContent: 'center', touchAction: 'none' } as ViewStyle,
  track: { height: 3, borderRadius: 2, backgroundColor: colors.surface, pointerEvents: 'none' },
  done: { height: 3, borderRadius: 2, backgroundColor: sliderColor },
  thumb: {
    position: 'absolute',
    top: (3 - THUMB) / 2,
    marginLeft: -THUMB / 2,
    width: THUMB,
    height: THUMB,
    borderRadius: THUMB / 2,
    backgroundColor: sliderColor,
    boxShadow: `0px 0px 0px 2px ${colors.onMain}`,
  },
})
