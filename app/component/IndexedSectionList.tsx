import { type ReactNode, useMemo, useRef } from 'react'
import { FlatList, View } from 'react-native'
import type { LetterSection } from '../core/utils/pinyin'
import { LetterBar } from './LetterBar'

interface Props<T> {
  dataArray: LetterSection<T>[]
  /** Above the first section; "*" in the letters leads to it. */
  renderHeader?: () => ReactNode
  HeaderHeight?: number
  renderSection: (section: number) => ReactNode
  Section_Height: number
  renderItem: (place: { section: number; row: number }) => ReactNode
  /** Height of every row. */
  ItemHeight: number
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
  const { dataArray, renderHeader, HeaderHeight = 0, Section_Height, ItemHeight } = props
  const list = useRef<FlatList<Line>>(null)

  const lines = useMemo(() => {
    const all: Line[] = []
    let offset = HeaderHeight
    const add = (section: number, row: number, height: number) => {
      all.push({ section, row, height, offset })
      offset += height
    }
    for (const [section, { items }] of dataArray.entries()) {
      add(section, -1, Section_Height)
      for (const row of items.keys()) add(section, row, ItemHeight)
    }
    return all
  }, [dataArray, HeaderHeight, Section_Height, ItemHeight])

  const starts = useMemo(() => lines.flatMap((line, i) => (line.row < 0 ? i : [])), [lines])
  const letters = [...(renderHeader ? ['*'] : []), ...dataArray.map(({ sortLetters }) => sortLetters)]

  const show = (letter: number) => {
    const section = letter - letters.length + dataArray.length
    list.current?.scrollToOffset({ offset: section < 0 ? 0 : lines[starts[section]].offset, animated: false })
  }

  return (
    <View style={{ flex: 1 }}>
      <FlatList
        ref={list}
        data={lines}
        keyExtractor={({ section, row }) => `${dataArray[section]?.sortLetters}${row}`}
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
        ListHeaderComponent={renderHeader && <View style={{ height: HeaderHeight }}>{renderHeader()}</View>}
        stickyHeaderIndices={starts.map(i => i + (renderHeader ? 1 : 0))}
        initialNumToRender={20}
        keyboardShouldPersistTaps="handled"
      />
      <LetterBar letters={letters} onLetter={show} />
    </View>
  )
}
