import { type ReactNode, useMemo, useRef, useState } from 'react'
import { FlatList, View } from 'react-native'
import type { LetterSection } from '../../core/utils/pinyin'
import { PullArea } from '../../large_list/PullArea'
import { LetterBar } from './LetterBar'
import { UpPullLoading } from './UpPullLoading'

interface Props<T> {
  dataArray: LetterSection<T>[]
  showHeader?: boolean
  renderHeader?: () => ReactNode
  HeaderHeight?: number
  renderSection: (section: number) => ReactNode
  Section_Height: number
  renderItem: (place: { section: number; row: number }) => ReactNode
  /** Height of every row. */
  ItemHeight: () => number
  /** The letters of the sections; "*" before them leads to the header. */
  indexArray: string[]
  letterShow?: boolean
  /** Height of the touched letter's box. */
  Index_Height?: number
  /** The list has been pulled down. */
  UpPullRefresh?: () => Promise<void>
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
  const { dataArray, indexArray, Section_Height, letterShow = true, Index_Height, UpPullRefresh } = props
  const header = props.showHeader ? props.renderHeader?.() : undefined
  const headerHeight = header ? (props.HeaderHeight ?? 0) : 0
  const itemHeight = props.ItemHeight()
  const list = useRef<FlatList<Line>>(null)
  const [refreshing, setRefreshing] = useState(false)

  const lines = useMemo(() => {
    const all: Line[] = []
    let offset = headerHeight
    const add = (section: number, row: number, height: number) => {
      all.push({ section, row, height, offset })
      offset += height
    }
    for (const [section, { items }] of dataArray.entries()) {
      add(section, -1, Section_Height)
      for (const row of items.keys()) add(section, row, itemHeight)
    }
    return all
  }, [dataArray, headerHeight, Section_Height, itemHeight])

  const starts = useMemo(() => lines.flatMap((line, i) => (line.row < 0 ? i : [])), [lines])

  const show = (letter: number) => {
    const section = dataArray.findIndex(({ sortLetters }) => sortLetters === indexArray[letter])
    list.current?.scrollToOffset({ offset: section < 0 ? 0 : lines[starts[section]].offset, animated: false })
  }

  const refresh = async () => {
    setRefreshing(true)
    await UpPullRefresh?.()
    setRefreshing(false)
  }

  return (
    <View style={{ flex: 1 }}>
      <PullArea refreshing={refreshing} onRefresh={UpPullRefresh && refresh} Header={UpPullLoading}>
        {control => (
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
            ListHeaderComponent={header ? <View style={{ height: headerHeight }}>{header}</View> : null}
            stickyHeaderIndices={starts.map(i => i + (header ? 1 : 0))}
            initialNumToRender={20}
            windowSize={9}
            keyboardShouldPersistTaps="handled"
            refreshControl={control}
          />
        )}
      </PullArea>
      {letterShow && <LetterBar letters={indexArray} onLetter={show} bubble={Index_Height} />}
    </View>
  )
}
