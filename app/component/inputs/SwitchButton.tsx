import { useRef, useState } from 'react'
import { Animated, PanResponder, StyleSheet, View } from 'react-native'
import { useChange } from '../../core/hooks/lifetime'
import { useLatest } from '../../core/hooks/useLatest'
import { useNativeDriver } from '../../core/native/animation'
import { spendTouch } from '../../core/native/spentTouch'
import { TAP_SLOP } from '../../core/tapSlop'
import { Press } from '../buttons/Press'
import { w1 } from '../screenScale'
import { colors, radius, shadow } from '../theme'

interface Props {
  /** What it switches, for screen readers. */
  label?: string
  /** 1 is on. */
  state?: number
  /**
   * Called after a change by the user. Where `state` is still the old one when it has returned, or when the
   * promise that it returns has resolved, the change was refused, and the switch turns back.
   */
  onCheckChangeListener?: (isOn: boolean) => unknown
  checkedColor?: string
  unCheckColor?: string
  /** Radius of the thumb. */
  borderRadius?: number
  buttonWidth?: number
  buttonHeight?: number
  borderWidth?: number
  borderColor?: string
  ThumbBorderColor?: string
  marginLeft?: number
  left?: number
  lock?: boolean
  isCanTouch?: boolean
}

const RADIUS = w1(14)
const SLIDE = 200

/** An on/off switch, turned by a tap or by dragging its thumb. */
export function SwitchButton(props: Props) {
  const {
    state = 1,
    checkedColor = colors.main,
    unCheckColor = colors.off,
    borderRadius = RADIUS,
    buttonWidth = w1(48),
    buttonHeight = 2 * RADIUS,
    borderWidth = 0,
    borderColor = colors.off,
    ThumbBorderColor = 'transparent',
    marginLeft = 0,
    left = 0,
    lock = false,
    isCanTouch = true,
  } = props
  const travel = buttonWidth - 2 * borderRadius - 2 * borderWidth
  const isFree = !lock && isCanTouch
  /** What the user has turned it to, until the parent renders again or has dealt with the change. */
  const [turned, setTurned] = useState({ isOn: false, props: null as Props | null })
  const isOn = turned.props === props ? turned.isOn : state === 1
  /** Where the thumb is, in points from its left end. */
  const at = useRef(isOn ? travel : 0)
  const [thumb] = useState(() => new Animated.Value(at.current))

  const slide = (toOn: boolean) => {
    at.current = toOn ? travel : 0
    Animated.timing(thumb, { toValue: at.current, duration: SLIDE, useNativeDriver }).start()
  }

  useChange(isOn, () => slide(isOn))
  useChange(turned, () => slide(isOn))

  /** Calls the listener before the thumb has arrived: the next tap may depend on it. */
  const turn = async (toOn: boolean) => {
    if (toOn === isOn) return slide(toOn)
    const mine = { isOn: toOn, props }
    setTurned(mine)
    try {
      await props.onCheckChangeListener?.(toOn)
    } finally {
      setTurned(now => (now === mine ? { ...mine, props: null } : now))
    }
  }
  const flip = () => {
    if (isFree) turn(!isOn)
  }

  const drag = (dx: number) => {
    if (!isFree) return
    at.current = Math.min(travel, Math.max(0, at.current + dx - marginLeft))
    thumb.setValue(at.current)
  }
  const release = (dx: number) => {
    if (Math.abs(dx) <= TAP_SLOP) return flip()
    if (isFree) turn(at.current - marginLeft >= travel / 2 + borderWidth)
  }
  const present = useLatest({ drag, release, stay: () => slide(isOn) })
  /** Points that the finger had moved when the drag began. `dx` counts from there; a quick one ends soon after. */
  const before = useRef(0)
  const [touches] = useState(() =>
    PanResponder.create({
      onMoveShouldSetPanResponder: (_, { dx }) => {
        before.current = dx
        return Math.abs(dx) > TAP_SLOP
      },
      onPanResponderTerminationRequest: () => false,
      onPanResponderGrant: () => {
        spendTouch()
        present.current.drag(before.current)
      },
      onPanResponderMove: (_, { dx }) => present.current.drag(before.current + dx),
      onPanResponderRelease: (_, { dx }) => present.current.release(before.current + dx),
      // The page has taken the finger to scroll.
      onPanResponderTerminate: () => present.current.stay(),
    }),
  )

  const track = {
    width: buttonWidth,
    height: buttonHeight,
    borderRadius,
    borderWidth,
    borderColor,
    marginLeft: props.marginLeft,
    left,
    backgroundColor: isOn ? checkedColor : unCheckColor,
  }
  const knob = { width: 2 * borderRadius, height: 2 * borderRadius, borderRadius }
  return (
    <View {...touches.panHandlers} style={track}>
      <Press
        guard={0}
        activeOpacity={1}
        accessibilityRole="switch"
        accessibilityLabel={props.label}
        accessibilityState={{ checked: isOn, disabled: !isFree }}
        aria-checked={isOn}
        onPress={flip}
        style={styles.track}
      >
        <Animated.View
          style={[styles.thumb, knob, { borderColor: ThumbBorderColor, transform: [{ translateX: thumb }] }]}
        >
          <View style={styles.knob} />
        </Animated.View>
      </Press>
    </View>
  )
}

const styles = StyleSheet.create({
  track: { flex: 1, justifyContent: 'center' },
  thumb: { borderWidth: 1, padding: 1 },
  knob: { flex: 1, borderRadius: radius.pill, backgroundColor: colors.surface, ...shadow.card },
})
