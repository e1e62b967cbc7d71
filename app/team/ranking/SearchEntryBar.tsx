import ScanLine from 'lucide-react-native/icons/scan-line'
import Search from 'lucide-react-native/icons/search'
import { StyleSheet, View } from 'react-native'
import { Press } from '../../component/buttons/Press'
import { w1 } from '../../component/screenScale'
import { SearchField } from '../../component/search/SearchField'
import { AppText } from '../../component/text/AppText'
import { colors, radius, type } from '../../component/theme'
import { look } from '../look'

interface Props {
  /** Holds a text field; else the bar is one button. */
  isInput?: boolean
  placeholder: string
  autoFocus?: boolean
  /** Any other than "search" adds a scan icon. */
  searchType?: string
  navSearch?: () => void
  navScan?: () => void
  onChangedContent?: (text: string) => void
  search?: (text: string) => void
}

export function SearchEntryBar({
  isInput = false,
  placeholder,
  autoFocus = true,
  searchType = 'search',
  navSearch,
  navScan,
  onChangedContent,
  search,
}: Props) {
  return (
    <View style={[look.row, styles.bar]}>
      {isInput ? (
        <SearchField
          placeholder={placeholder}
          autoFocus={autoFocus}
          backgroundColor={colors.sunken}
          onChangeText={onChangedContent}
          onSearch={search}
        />
      ) : (
        <Press onPress={navSearch} style={[look.row, styles.button]}>
          <Search size={16} color={colors.hint} />
          <AppText style={styles.hint}>{placeholder}</AppText>
        </Press>
      )}
      {searchType !== 'search' && (
        <Press onPress={navScan} accessibilityLabel="扫一扫">
          <ScanLine size={20} color={colors.text} />
        </Press>
      )}
    </View>
  )
}

const styles = StyleSheet.create({
  bar: { paddingHorizontal: w1(16), paddingVertical: w1(8) },
  button: {
    flex: 1,
    height: 32,
    paddingHorizontal: w1(10),
    borderRadius: radius.pill,
    backgroundColor: colors.sunken,
  },
  hint: { ...type.body, color: colors.hint },
})
