import { type ReactNode, type Ref, useState } from 'react'
import { StyleSheet, View } from 'react-native'
import { LoopPager, type PagerHandle } from '../../component/media/LoopPager'
import { radius } from '../../component/theme'

interface Props {
  /** As the posters are drawn. */
  width: number
  height: number
  /** Height in which a poster shows in full size; in less it shrinks. */
  room?: number
  posters: ReactNode[]
  onTurn: (index: number) => void
  pager?: Ref<PagerHandle>
}

/** Posters beside each other, as large as the screen allows, to be turned like pages. */
export function PosterStage({ width, height, room = height, posters, onTurn, pager }: Props) {
  const [area, setArea] = useState({ width: 0, height: 0 })
  const scale = Math.min(1, area.height / room, area.width / width)
  const pages = posters.map((poster, place) => (
    <View key={place} style={[styles.page, area]}>
      <View style={[styles.poster, { width, height, transform: [{ scale }] }]}>{poster}</View>
    </View>
  ))
  return (
    <View
      style={styles.area}
      onLayout={({ nativeEvent: { layout } }) => setArea({ width: layout.width, height: layout.height })}
    >
      {area.height > 0 && (
        <LoopPager {...area} ref={pager} every={0} loop={false} pages={pages} onTurn={onTurn} />
      )}
    </View>
  )
}

const styles = StyleSheet.create({
  area: { flex: 1, overflow: 'hidden' },
  /** The corners are cut on the screen only, not in the picture that is taken. */
  poster: { borderRadius: radius.control, overflow: 'hidden' },
  page: { alignItems: 'center', justifyContent: 'center' },
})
