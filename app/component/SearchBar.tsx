import { useState } from 'react'
import { StyleSheet, View } from 'react-native'
import { emit } from '../core/events'
import { d } from '../core/state'
import { SearchField } from './SearchField'
import { SearchSide } from './SearchSide'

interface Props {
  /** The field of `d` that receives the text, and the event that announces it. */
  searchKey?: 'search'
  search?: (text: string) => void
  autoFocus?: boolean
  placeholderString?: string
  bShowRightView?: boolean
  backgroundColor?: string
}

/** A search field that keeps its text, and can publish it for several lists. */
export function SearchBar({
  searchKey,
  search,
  autoFocus = true,
  placeholderString = '请输入搜索关键字...',
  bShowRightView = false,
  backgroundColor,
}: Props) {
  const [text, setText] = useState(() => (searchKey && d[searchKey]) ?? '')

  const run = (wanted: string) => {
    if (searchKey) {
      d[searchKey] = wanted
      emit(searchKey)
    }
    search?.(wanted)
  }

  const change = (next: string) => {
    setText(next)
    // Lists return to all they have when the field is cleared.
    if (!next) run('')
  }

  return (
    <View style={styles.bar}>
      <SearchField
        value={text}
        onChangeText={change}
        onSearch={run}
        autoFocus={autoFocus}
        placeholder={placeholderString}
        backgroundColor={backgroundColor}
      />
      {bShowRightView && <SearchSide text={text} onSearch={run} />}
    </View>
  )
}

const styles = StyleSheet.create({
  bar: { width: '100%', flexShrink: 1, flexDirection: 'row', alignItems: 'center' },
})
