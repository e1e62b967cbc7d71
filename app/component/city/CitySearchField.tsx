import Search from 'lucide-react-native/icons/search'
import { StyleSheet, View } from 'react-native'
import { AppTextInput } from '../AppTextInput'
import { w1 } from '../screenScale'
import { colors, radius } from '../theme'

interface Props {
  text: string
  onChange: (text: string) => void
}

export function CitySearchField({ text, onChange }: Props) {
  return (
    <View style={styles.field}>
      <Search size={w1(16)} color={colors.hint} />
      <AppTextInput
        value={text}
        onChangeText={onChange}
        placeholder="输入城市名或拼音"
        allowFontScaling={false}
        autoCorrect={false}
        autoCapitalize="none"
        style={styles.input}
      />
    </View>
  )
}

const styles = StyleSheet.create({
  field: {
    flexDirection: 'row',
    alignItems: 'center',
    height: 34,
    paddingHorizontal: w1(12),
    borderRadius: radius.pill,
    backgroundColor: colors.sunken,
  },
  input: { flex: 1, marginLeft: w1(8), fontSize: 16 },
})
