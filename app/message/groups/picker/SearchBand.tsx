import { StyleSheet, View } from 'react-native'
import { w1 } from '../../../component/screenScale'
import { SearchField } from '../../../component/search/SearchField'
import { colors } from '../../../component/theme'

interface Props {
  value: string
  placeholder: string
  onChangeText: (text: string) => void
}

/** A search field under the title bar that narrows a list while the user types. */
export function SearchBand(props: Props) {
  return (
    <View style={styles.band}>
      <SearchField {...props} backgroundColor={colors.sunken} inputStyle={styles.input} />
    </View>
  )
}

const styles = StyleSheet.create({
  band: {
    flexDirection: 'row',
    paddingHorizontal: w1(16),
    paddingVertical: w1(8),
    backgroundColor: colors.surface,
  },
  input: { paddingHorizontal: w1(8) },
})
