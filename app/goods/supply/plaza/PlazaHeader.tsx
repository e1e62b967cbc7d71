import LayoutGrid from 'lucide-react-native/icons/layout-grid'
import Store from 'lucide-react-native/icons/store'
import { StyleSheet, View } from 'react-native'
import { Press } from '../../../component/buttons/Press'
import { w1 } from '../../../component/screenScale'
import { type Chip, TagChips } from '../../../component/tabs/TagChips'
import { AppText } from '../../../component/text/AppText'
import { colors, radius, type } from '../../../component/theme'
import { openView } from '../../../core/routing/open'

export type PlazaSort = 'time' | 'hot'

const SORTS = [
  ['time', '时间最新'],
  ['hot', '热度排序'],
] as const

interface Props {
  tags: Chip[]
  selected: number
  sortType: PlazaSort
  onTag: (index: number) => void
  onAllTags: () => void
  onSort: (sortType: PlazaSort) => void
}

/** The head of the plaza: its banner, the industries and the sorting. */
export function PlazaHeader({ tags, selected, sortType, onTag, onAllTags, onSort }: Props) {
  return (
    <View style={styles.header}>
      <Press onPress={() => openView('GroupSourcePlazaExample')} activeOpacity={0.9} style={styles.banner}>
        <View style={styles.fill}>
          <AppText style={[type.heading, styles.light]}>品牌好货 一键代理</AppText>
          <AppText style={[type.note, styles.light]}>不囤货、不发货，看看别人怎么卖 ›</AppText>
        </View>
        <Store size={w1(48)} color={colors.onMain} strokeWidth={1.2} />
      </Press>
      <AppText style={styles.caption}>精选货源</AppText>
      {tags.length > 0 && (
        <View style={styles.line}>
          <View style={styles.fill}>
            <TagChips chips={tags} selected={selected} onSelect={onTag} />
          </View>
          <Press onPress={onAllTags} accessibilityLabel="全部分类" style={styles.all}>
            <LayoutGrid size={w1(18)} color={colors.text} />
          </Press>
        </View>
      )}
      <View style={styles.line}>
        {SORTS.map(([sort, label]) => (
          <Press
            key={sort}
            guard={0}
            aria-selected={sort === sortType}
            onPress={() => onSort(sort)}
            style={styles.sort}
          >
            <AppText style={sort === sortType ? type.strong : [type.body, { color: colors.hint }]}>
              {label}
            </AppText>
          </Press>
        ))}
      </View>
    </View>
  )
}

const styles = StyleSheet.create({
  header: { paddingTop: w1(12), paddingHorizontal: w1(10) },
  fill: { flex: 1 },
  banner: {
    height: w1(88),
    flexDirection: 'row',
    alignItems: 'center',
    marginHorizontal: w1(6),
    paddingHorizontal: w1(20),
    borderRadius: radius.card,
    backgroundColor: colors.main,
  },
  light: { color: colors.onMain },
  caption: { ...type.title, marginTop: w1(14), marginLeft: w1(6) },
  line: { flexDirection: 'row' },
  all: { width: w1(40), alignItems: 'center', justifyContent: 'center' },
  sort: { padding: w1(8), paddingVertical: w1(10) },
})
