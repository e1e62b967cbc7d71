import { type RefObject, useEffect, useRef, useState } from 'react'
import { Animated, Easing, PanResponder, type View } from 'react-native'
import { entryAt, heldBack, restingRow, rowOf, travelTime } from './motion'

interface Turning {
  view: RefObject<View | null>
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
  // The gestures are made once; this is how they see the present.
  const now = useRef({ ...given, at: chosen, target: chosen, from: 0, top: 0 })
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

  // The holder has chosen another entry, or fewer are left.
  useEffect(() => {
    const { target, at } = now.current
    const row = rowOf(chosen, at, count, loops)
    if (entryAt(target, count) !== chosen || (!loops && target !== row)) turnTo(row)
  }, [chosen, count, loops])

  const [hand] = useState(() =>
    PanResponder.create({
      onStartShouldSetPanResponder: () => true,
      onPanResponderTerminationRequest: () => false,
      onPanResponderGrant: () => {
        place.stopAnimation()
        now.current.from = now.current.at
        now.current.view.current?.measureInWindow((_x, y) => {
          now.current.top = y
        })
      },
      onPanResponderMove: (_, { dy }) => {
        const { from, rowHeight, count, loops } = now.current
        place.setValue(heldBack(from - dy / rowHeight, count, loops))
      },
      onPanResponderRelease: ({ nativeEvent }, { dx, dy, vy }) => {
        const { rowHeight, top, at, view } = now.current
        if (Math.hypot(dx, dy) > 4) return release(-vy / rowHeight)
        view.current?.measureInWindow((_x, _y, _width, height) => {
          const rows = Math.round((nativeEvent.pageY - top - height / 2) / rowHeight)
          turnTo(restingRow(Math.round(at) + rows, 0, now.current.count, now.current.loops))
        })
      },
      onPanResponderTerminate: () => release(0),
    }),
  )

  /** Turns by whole rows, as a mouse wheel does. */
  const step = (rows: number) => {
    const { target, count, loops } = now.current
    turnTo(restingRow(target + rows, 0, count, loops))
  }

  return { place, middle, hand, step }
}
