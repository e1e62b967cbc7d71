import { type ReactElement, type Ref, useImperativeHandle, useRef, useState } from 'react'
import { type LayoutRectangle, StyleSheet, View } from 'react-native'

export interface StickyHandle {
  /** Where the block lies in the list's content. */
  place: (box: LayoutRectangle) => void
  /** The list has been scrolled to this offset. */
  follow: (offset: number) => void
}

interface Props {
  ref: Ref<StickyHandle>
  draw: () => ReactElement | null
  /** The scroll distance after which the block stays; without it, it stays once it reaches the top. */
  after?: number
  /** How much of the block scrolls away before the rest stays. */
  folds?: number
}

/** A copy of a block of the list. It lies over the list while the block itself has scrolled away. */
export function StickyBlock({ ref, draw, after = 0, folds = 0 }: Props) {
  const box = useRef({ y: 0, height: 0 })
  const [stays, setStays] = useState<{ top: number; folded: number } | null>(null)

  useImperativeHandle(ref, () => ({
    place(layout) {
      box.current = layout
    },
    follow(offset) {
      const { y, height } = box.current
      const top = after ? Math.max(0, y - after) : 0
      const folded = folds < height ? folds : 0
      const isAway = height > 0 && offset >= y - top + folded
      if (isAway !== Boolean(stays)) setStays(isAway ? { top, folded } : null)
    },
  }))

  if (!stays) return null
  return (
    <View style={[styles.block, { top: stays.top }]}>
      <View style={{ marginTop: -stays.folded }}>{draw()}</View>
    </View>
  )
}

const styles = StyleSheet.create({
  block: { position: 'absolute', left: 0, right: 0, overflow: 'hidden', zIndex: 1 },
})
