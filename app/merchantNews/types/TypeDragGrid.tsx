import { useEffect, useState } from 'react'
import { Animated, PanResponder, StyleSheet, View } from 'react-native'
import { useLatest } from '../../core/hooks/useLatest'
import { spendTouch } from '../../core/native/spentTouch'
import { TAP_SLOP } from '../../core/tapSlop'
import type { NewsTypeRecord } from '../../core/types/news'
import { CHIP_CELL, CHIPS_PER_ROW, NewsTypeChip } from './NewsTypeChip'

/** Milliseconds after which a resting finger lifts the chip. */
const LONG_PRESS = 400

interface Props {
  types: NewsTypeRecord[]
  onOrder: (types: NewsTypeRecord[]) => void
  onTap: (tapped: NewsTypeRecord) => void
  onDelete: (index: number) => void
}

const cornerOf = (place: number) => ({
  x: (place % CHIPS_PER_ROW) * CHIP_CELL.width,
  y: Math.floor(place / CHIPS_PER_ROW) * CHIP_CELL.height,
})

const placeAt = (x: number, y: number, count: number) => {
  const column = Math.max(0, Math.min(CHIPS_PER_ROW - 1, Math.round(x / CHIP_CELL.width)))
  return Math.min(count - 1, Math.max(0, Math.round(y / CHIP_CELL.height)) * CHIPS_PER_ROW + column)
}

function DraggableChip(props: Props & { place: number }) {
  const { types, place, onDelete } = props
  const latest = useLatest(props)
  const [corner] = useState(() => new Animated.ValueXY(cornerOf(place)))
  const [isLifted, setLifted] = useState(false)

  useEffect(() => {
    if (isLifted) return
    const slide = Animated.timing(corner, { toValue: cornerOf(place), duration: 150, useNativeDriver: false })
    slide.start()
    return slide.stop
  }, [corner, place, isLifted])

  const [responder] = useState(() => {
    let start = cornerOf(place)
    let isTap = false
    let timer: ReturnType<typeof setTimeout> | undefined
    const lift = () => {
      isTap = false
      setLifted(true)
    }
    const drop = () => {
      clearTimeout(timer)
      setLifted(false)
    }
    return PanResponder.create({
      onStartShouldSetPanResponder: () => true,
      onPanResponderTerminationRequest: () => false,
      onPanResponderGrant() {
        start = cornerOf(latest.current.place)
        isTap = true
        timer = setTimeout(lift, LONG_PRESS)
      },
      onPanResponderMove(_, { dx, dy }) {
        if (isTap && Math.hypot(dx, dy) <= TAP_SLOP) return
        lift()
        const { types: now, place: from, onOrder } = latest.current
        corner.setValue({ x: start.x + dx, y: start.y + dy })
        const to = placeAt(start.x + dx, start.y + dy, now.length)
        if (to === from) return
        const others = now.filter(one => one !== now[from])
        onOrder([...others.slice(0, to), now[from], ...others.slice(to)])
      },
      onPanResponderRelease() {
        drop()
        spendTouch()
        if (isTap) latest.current.onTap(latest.current.types[latest.current.place])
      },
      onPanResponderTerminate: drop,
    })
  })

  const transform = [...corner.getTranslateTransform(), { scale: isLifted ? 1.1 : 1 }]
  return (
    <Animated.View {...responder.panHandlers} style={[styles.chip, { transform, zIndex: isLifted ? 1 : 0 }]}>
      <NewsTypeChip index={place} name={types[place].typeName} onPressDel={onDelete} />
    </Animated.View>
  )
}

/** Chips that a finger or a mouse drags into another order. */
export function TypeDragGrid(props: Props) {
  const { types } = props
  // Drawn in a fixed order: a browser ends the touch of an element that is moved among its siblings.
  const fixed = [...types].sort((a, b) => a.id.localeCompare(b.id))
  return (
    <View style={{ height: Math.ceil(types.length / CHIPS_PER_ROW) * CHIP_CELL.height }}>
      {fixed.map(one => (
        <DraggableChip key={one.id} {...props} place={types.indexOf(one)} />
      ))}
    </View>
  )
}

const styles = StyleSheet.create({ chip: { position: 'absolute', top: 0, left: 0 } })
