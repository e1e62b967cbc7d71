import { SearchLine } from './SearchLine'

interface Props {
  /** The text that the parent keeps; null while the field is empty. */
  searchKey?: string | null
  onChangedContent?: (text: string) => void
  search?: (text: string) => void
  autoFocus?: boolean
  placeholderString?: string
  isShowButton?: boolean
  backgroundColor?: string
}

/** A search field whose parent keeps the text. */
export function SearchInputBar({
  searchKey,
  onChangedContent,
  search,
  autoFocus,
  placeholderString = '请输入搜索关键字',
  isShowButton = false,
  backgroundColor,
}: Props) {
  return (
    <SearchLine
      onChangeText={onChangedContent}
      onSearch={search}
      autoFocus={autoFocus}
      placeholder={placeholderString}
      backgroundColor={backgroundColor}
      hasButton={isShowButton}
      wanted={searchKey}
      onPressSearch={text => search?.(text)}
    />
  )
}
