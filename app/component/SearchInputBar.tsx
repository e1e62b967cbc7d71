import { StyleSheet, View } from 'react-native'
import { SearchField } from './SearchField'
import { SearchSide } from './SearchSide'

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
    <View style={styles.bar}>
      <SearchField
        onChangeText={onChangedContent}
        onSearch={search}
        autoFocus={autoFocus}
        placeholder={placeholderString}
        backgroundColor={backgroundColor}
      />
      {isShowButton && <SearchSide text={searchKey} onSearch={text => search?.(text)} />}
    </View>
  )
}

const styles = StyleSheet.create({
  bar: { width: '100%', flexShrink: 1, flexDirection: 'row', alignItems: 'center' },
})
