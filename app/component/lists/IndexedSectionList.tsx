import { type ReactNode, useMemo, useRef, useState } from 'react'
import { FlatList, Keyboard, View } from 'react-native'
import type { LetterSection } from '../../core/utils/pinyin'
import { PullArea } from '../../large_list/PullArea'
import { LetterBar } from './LetterBar'
import { UpPullLoading } from './UpPullLoading'

interface Props<T> {
  sections: LetterSection<T>[]
  showHeader?: boolean
  renderHeader?: () => ReactNode
  headerHeight?: number
  renderSection: (section: number) => ReactNode
  sectionHeight: number
  renderItem: (place: { section: number; row: number }) => ReactNode
  /** Height of every row. */
  rowHeight: number
  /** The letters of the sections; "*" before them leads to the header. */
  letters: string[]
  showsLetters?: boolean
  /** Height of the touched letter's box. */
  bubbleSize?: number
  /** The list has been pulled down. */
  onRefresh?: () => Promise<void>
}

interface Line {
  section: number
  /** -1 is the section's own header. */
  row: number
  height: number
  offset: number
}

/** A long list in sections by first letter, with a column of letters that leads to them. */
export function IndexedSectionList<T>(props: Props<T>) {
  const { sections, letters, sectionHeight, rowHeight, showsLetters = true, bubbleSize, onRefresh } = props
  const header = props.showHeader ? props.renderHeader?.() : undefined
  const headerHeight = header ? (props.headerHeight ?? 0) : 0
  const list = useRef<FlatList<Line>>(null)
  const [refreshing, setRefreshing] = useState(false)
  /** Above the keyboard the list is so low that the letters would cover the search field at its top. */
  const [isTyping, setTyping] = useState(false)

  const lines = useMemo(() => {
    const all: Line[] = []
    let offset = headerHeight
    const add = (section: number, row: number, height: number) => {
      all.push({ section, row, height, offset })
      offset += height
    }
    for (const [section, { items }] of sections.entries()) {
      add(section, -1, sectionHeight)
      for (const row of items.keys()) add(section, row, rowHeight)
    }
    return all
  }, [sections, headerHeight, sectionHeight, rowHeight])

  const starts = useMemo(() => lines.flatMap((line, i) => (line.row < 0 ? i : [])), [lines])

  const show = (letter: number) => {
    const section = sections.findIndex(({ sortLetters }) => sortLetters === letters[letter])
    list.current?.scrollToOffset({ offset: section < 0 ? 0 : lines[starts[section]].offset, animated: false })
  }

  const refresh = async () => {
    setRefreshing(true)
    await onRefresh?.()
    setRefreshing(false)
  }

  return (
    <View onLayout={() => setTyping(Keyboard.isVisible())} style={{ flex: 1 }}>
      <PullArea refreshing={refreshing} onRefresh={onRefresh && refresh} Header={UpPullLoading}>
        {control => (
          <FlatList
            ref={list}
            data={lines}
            keyExtractor={({ section, row }) => `${sections[section]?.sortLetters}${row}`}
            renderItem={({ item: { section, row, height } }) => (
              <View style={{ height }}>
                {row < 0 ? props.renderSection(section) : props.renderItem({ section, row })}
              </View>
            )}
            getItemLayout={(_, index) => ({
              index,
              length: lines[index].height,
              offset: lines[index].offset,
            })}
            ListHeaderComponent={header ? <View style={{ height: headerHeight }}>{header}</View> : null}
            stickyHeaderIndices={starts.map(i => i + (header ? 1 : 0))}
            initialNumToRender={20}
            windowSize={9}
            keyboardShouldPersistTaps="handled"
            refreshControl={control}
          />
        )}
      </PullArea>
      {showsLetters && !isTyping && <LetterBar letters={letters} onLetter={show} bubble={bubbleSize} />}
    </View>
  )
}
