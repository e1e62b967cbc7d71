import { useEffect, useLayoutEffect, useRef, useState } from 'react'
import { Animated, Easing, PanResponder } from 'react-native'
import { useEffectEvent } from '../../core/hooks/useEffectEvent'
import { entryAt, heldBack, restingRow, rowOf, travelTime } from './motion'

/** Milliseconds. A finger that has rested this long before it lifts does not throw the wheel. */
const REST = 60
/** Points that a mouse wheel reports for a notch. On screens with small pixels some browsers divide them by up to 3. */
const NOTCH = 110
const SMALLEST_NOTCH = 33
/** Points that two fingers on a trackpad move for one row. They arrive in many small steps. */
const ROLL = 50

interface Turning {
  height: number
  count: number
  chosen: number
  onChoose: (index: number) => void
  rowHeight: number
  loops: boolean
}

/** Rows of a wheel under the finger: `place` is the row in the middle, with fractions while it turns. */
export const useWheelTurning = (given: Turning) => {
  const { count, chosen, loops } = given
  const [place] = useState(() => new Animated.Value(chosen))
  const [middle, setMiddle] = useState(chosen)
  // The PanResponder is created once, so it reads the present props from this ref.
  const now = useRef({ ...given, at: chosen, target: chosen, from: 0, pressed: 0, moved: 0, rolled: 0 })
  Object.assign(now.current, given)

  const turnTo = (row: number) => {
    const { at, count, chosen, onChoose } = now.current
    now.current.target = row
    Animated.timing(place, {
      toValue: row,
      duration: travelTime(at, row),
      easing: Easing.out(Easing.poly(4)),
      useNativeDriver: false,
    }).start()
    const entry = entryAt(row, count)
    if (entry !== chosen) onChoose(entry)
  }

  const within = (row: number) => restingRow(row, 0, now.current.count, now.current.loops)

  const release = (speed: number) => {
    const { at, count, loops } = now.current
    turnTo(restingRow(at, speed, count, loops))
  }

  useEffect(() => {
    const watcher = place.addListener(({ value }) => {
      now.current.at = value
      setMiddle(Math.round(value))
    })
    return () => place.removeListener(watcher)
  }, [place])

  // The parent has chosen another entry, or the number of entries has changed.
  const follow = useEffectEvent((chosen: number, count: number, loops: boolean) => {
    const { target, at } = now.current
    const row = rowOf(chosen, at, count, loops)
    if (entryAt(target, count) !== chosen || (!loops && target !== row)) turnTo(row)
  })
  // After each render, because a parent that refuses a choice gives the same props again. And at once: a later effect
  // would compare the former choice with what the finger has chosen meanwhile.
  useLayoutEffect(() => follow(chosen, count, loops))

  const [hand] = useState(() =>
    PanResponder.create({
      onStartShouldSetPanResponder: () => true,
      onPanResponderTerminationRequest: () => false,
      onPanResponderGrant: ({ nativeEvent }) => {
        place.stopAnimation()
        now.current.from = now.current.at
        now.current.pressed = nativeEvent.locationY
      },
      onPanResponderMove: (_, { dy }) => {
        const { from, rowHeight, count, loops } = now.current
        now.current.moved = Date.now()
        place.setValue(heldBack(from - dy / rowHeight, count, loops))
      },
      onPanResponderRelease: (_, { dx, dy, vy }) => {
        const { rowHeight, height, at, pressed, moved } = now.current
        if (Math.hypot(dx, dy) > 4) return release(Date.now() - moved < REST ? -vy / rowHeight : 0)
        const tapped = Math.round((pressed - height / 2) / rowHeight)
        turnTo(within(Math.round(at) + tapped))
      },
      onPanResponderTerminate: () => release(0),
    }),
  )

  const step = (rows: number) => turnTo(within(now.current.target + rows))

  /** Turns with a mouse wheel, a row for each notch, or with a trackpad. */
  const roll = (distance: number) => {
    const isNotch = Math.abs(distance) >= SMALLEST_NOTCH
    const rolled = isNotch ? 0 : now.current.rolled + distance
    const rows = isNotch
      ? Math.sign(distance) * Math.max(1, Math.round(Math.abs(distance) / NOTCH))
      : Math.trunc(rolled / ROLL)
    now.current.rolled = isNotch ? 0 : rolled - rows * ROLL
    if (rows) step(rows)
  }

  return { place, middle, hand, roll, step }
}
