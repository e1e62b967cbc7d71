import Search from 'lucide-react-native/icons/search'
import { StyleSheet, View } from 'react-native'
import { Press } from '../../component/buttons/Press'
import { AppTextInput } from '../../component/inputs/AppTextInput'
import { w1 } from '../../component/screenScale'
import { AppText } from '../../component/text/AppText'
import { colors, radius } from '../../component/theme'

interface Props {
  text: string
  onChange: (text: string) => void
  onSearch: () => void
}

/** A search field on the coloured header of a goods list. */
export function SearchBox({ text, onChange, onSearch }: Props) {
  return (
    <View style={styles.row}>
      <View style={styles.box}>
        <Search size={w1(16)} color={colors.onMain} />
        <AppTextInput
          value={text}
          onChangeText={onChange}
          onSubmitEditing={onSearch}
          returnKeyType="search"
          placeholder="搜索商品..."
          placeholderTextColor={colors.onMainMuted}
          allowFontScaling={false}
          style={styles.input}
        />
      </View>
      <Press readsForm guard={0} onPress={onSearch} style={styles.button}>
        <AppText style={styles.search}>搜索</AppText>
      </Press>
    </View>
  )
}

const styles = StyleSheet.create({
  row: { flex: 1, flexDirection: 'row', alignItems: 'center' },
  box: {
    flex: 1,
    height: w1(32),
    flexDirection: 'row',
    alignItems: 'center',
    gap: w1(6),
    paddingHorizontal: w1(12),
    borderRadius: radius.pill,
    backgroundColor: colors.glass,
  },
  input: { flex: 1, minWidth: 0, height: '100%', fontSize: 12, color: colors.onMain },
  button: { height: w1(44), justifyContent: 'center', paddingHorizontal: w1(12) },
  search: { color: colors.onMain },
})
