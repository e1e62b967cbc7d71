import { useRef, useState } from 'react'
import { ScrollView, StyleSheet, View } from 'react-native'
import type { Tag } from '../../core/types/basics'
import { colors } from '../theme'
import { CategorySectionList } from './CategorySectionList'
import { CategoryTitleColumn } from './CategoryTitleColumn'
import { sectionAt, sectionOffsets } from './sectionOffsets'

interface Props {
  data?: { subs?: Tag[] } | null
  onPress?: (industry: Tag) => void
}

/** Main industries on the left, their sub-industries on the right; each pane follows the other. */
export function CategoryTwoPanePicker({ data, onPress }: Props) {
  const [selected, setSelected] = useState(0)
  const pane = useRef<ScrollView>(null)
  /** While the pane moves because of a tap on the left, it does not move the selection. */
  const isJumping = useRef(false)
  const mains = data?.subs?.filter(main => main.subs?.length) ?? []
  if (!mains.length) return null
  const offsets = sectionOffsets(mains)

  const jump = (index: number) => {
    isJumping.current = true
    setSelected(index)
    pane.current?.scrollTo({ y: offsets[index], animated: true })
  }
  const release = () => {
    isJumping.current = false
  }
  const follow = (y: number) => {
    if (!isJumping.current) setSelected(sectionAt(offsets, y))
  }
  return (
    <View style={styles.panes}>
      <CategoryTitleColumn data={mains} selected={selected} onPress={jump} />
      <ScrollView
        ref={pane}
        bounces={false}
        scrollEventThrottle={16}
        onScroll={event => follow(event.nativeEvent.contentOffset.y)}
        onScrollBeginDrag={release}
        // A browser reports no drags; a wheel turns only under the pointer.
        onTouchStart={release}
        onPointerEnter={release}
      >
        <CategorySectionList data={data?.subs ?? []} onPress={onPress} />
      </ScrollView>
    </View>
  )
}

const styles = StyleSheet.create({
  panes: { flex: 1, flexDirection: 'row', backgroundColor: colors.surface },
})
