import { type ReactNode, useMemo } from 'react'
import { StyleSheet, View } from 'react-native'
import { IndexedSectionList } from '../../../component/lists/IndexedSectionList'
import { w1 } from '../../../component/screenScale'
import { AppText } from '../../../component/text/AppText'
import { colors } from '../../../component/theme'
import { letterSections } from '../../../core/utils/pinyin'
import { common } from './common'

/** Room for three lines of text, which do not shrink on a narrow phone. */
const ROW_HEIGHT = Math.max(76, w1(76))

interface Props<T> {
  /** Keep the array the same between renders: another one is sorted anew. */
  items: readonly T[]
  nameOf: (item: T) => string | undefined
  renderItem: (item: T) => ReactNode
  /** Above the first letter. The index then begins with "*", which leads to it. */
  header?: ReactNode
  headerHeight?: number
  onRefresh: () => Promise<void>
}

/** People under the first letters of their names, with an index. Whoever has no name is left out. */
export function LetterList<T>({ items, nameOf, renderItem, header, headerHeight, onRefresh }: Props<T>) {
  const sections = useMemo(
    () => letterSections(items.filter(nameOf), item => nameOf(item) ?? ''),
    [items, nameOf],
  )
  const letters = sections.map(section => section.sortLetters)
  return (
    <IndexedSectionList
      sections={sections}
      letters={header ? ['*', ...letters] : letters}
      showHeader={Boolean(header)}
      renderHeader={() => header}
      headerHeight={headerHeight}
      sectionHeight={w1(30)}
      rowHeight={ROW_HEIGHT}
      renderSection={section => (
        <View style={styles.letter}>
          <AppText style={common.grey}>{letters[section]}</AppText>
        </View>
      )}
      renderItem={({ section, row }) => (
        <View style={styles.row}>{renderItem(sections[section].items[row])}</View>
      )}
      onRefresh={onRefresh}
    />
  )
}

const styles = StyleSheet.create({
  letter: { flex: 1, justifyContent: 'center', paddingLeft: w1(16), backgroundColor: colors.page },
  row: {
    flex: 1,
    justifyContent: 'center',
    paddingLeft: w1(16),
    paddingRight: w1(36),
    overflow: 'hidden',
    backgroundColor: colors.surface,
  },
})
