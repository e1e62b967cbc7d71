import { type Ref, useImperativeHandle, useState } from 'react'
import { StyleSheet, View } from 'react-native'
import { useEvery } from '../../core/hooks/lifetime'
import { BarrageLanes, type Comment, timeSpeed } from '../rules/BarrageLanes'
import { BarrageItem } from './BarrageItem'

const TICK = 500

export interface BarrageViewHandle {
  add(item: Comment): void
  clear(): void
}

interface Props {
  ref?: Ref<BarrageViewHandle>
  numberOfLines?: number
  moveWidth: number
}

/** Comments that fly across the video. The view fills its parent, whose width is `moveWidth`. */
export function BarrageView({ ref, numberOfLines = 2, moveWidth }: Props) {
  const [lanes] = useState(() => new BarrageLanes(numberOfLines))
  const [flying, setFlying] = useState(lanes.flying)

  useEvery(TICK, () => {
    if (lanes.tick(Date.now())) setFlying(lanes.flying)
  })
  useImperativeHandle(ref, () => ({
    add: item => lanes.add(item),
    clear() {
      lanes.clear()
      setFlying(lanes.flying)
    },
  }))

  const land = ({ id }: Comment) => {
    lanes.land(id)
    setFlying(lanes.flying)
  }
  return (
    <View style={styles.sky}>
      {flying.map(item => (
        <BarrageItem key={item.id} data={item} speed={timeSpeed} moveWidth={moveWidth} onEnd={land} />
      ))}
    </View>
  )
}

const styles = StyleSheet.create({ sky: { flex: 1, overflow: 'hidden', pointerEvents: 'none' } })
