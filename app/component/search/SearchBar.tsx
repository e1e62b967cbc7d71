import { useState } from 'react'
import { emit } from '../../core/events'
import { d } from '../../core/state'
import { SearchLine } from './SearchLine'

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
    <SearchLine
      value={text}
      onChangeText={change}
      onSearch={run}
      autoFocus={autoFocus}
      placeholder={placeholderString}
      backgroundColor={backgroundColor}
      hasButton={bShowRightView}
      wanted={text}
      onPressSearch={run}
    />
  )
}
