import { SearchLine } from './SearchLine'

interface Props {
  /** The text as the holder keeps it; none while it is empty. */
  searchKey?: string | null
  onChangedContent?: (text: string) => void
  search?: (text: string) => void
  autoFocus?: boolean
  placeholderString?: string
  isShowButton?: boolean
  backgroundColor?: string
}

/** A search field whose holder keeps the text. */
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
