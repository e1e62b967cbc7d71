import { type ReactElement, useMemo } from 'react'
import { StyleSheet } from 'react-native'
import { IndexedSectionList } from '../../../component/lists/IndexedSectionList'
import { w1 } from '../../../component/screenScale'
import { EmptyView } from '../../../component/states/EmptyView'
import { AppText } from '../../../component/text/AppText'
import { colors, type } from '../../../component/theme'
import { displayName } from '../../../core/groups/groupTexts'
import { memberSections } from '../nameRules'
import type { Candidate } from './candidates'
import { ROW_HEIGHT } from './GroupMemberCheckRow'

interface Props {
  entries: Candidate[]
  renderRow: (entry: Candidate) => ReactElement
  /** The height of a heading in design units, before `w1`. */
  headerHeight?: number
  emptyText?: string
}

/** A list of people under the first letters of their names. */
export function LetterSectionList({
  entries,
  renderRow,
  headerHeight = 30,
  emptyText = '没有可选成员',
}: Props) {
  const sections = useMemo(() => memberSections(entries, displayName), [entries])
  if (!entries.length) return <EmptyView noticeString={emptyText} />
  const height = w1(headerHeight)
  return (
    <IndexedSectionList
      sections={sections}
      letters={sections.map(({ sortLetters }) => sortLetters)}
      sectionHeight={height}
      rowHeight={ROW_HEIGHT}
      renderSection={section => (
        <AppText
          style={[styles.header, { lineHeight: height }]}
        >{`${sections[section].sortLetters}.`}</AppText>
      )}
      renderItem={({ section, row }) => renderRow(sections[section].items[row])}
    />
  )
}

const styles = StyleSheet.create({
  header: { ...type.note, paddingHorizontal: w1(16), color: colors.muted, backgroundColor: colors.page },
})
