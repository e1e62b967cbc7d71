import Search from 'lucide-react-native/icons/search'
import { ScrollView, StyleSheet, View } from 'react-native'
import { Press } from '../../component/buttons/Press'
import { TextButton } from '../../component/buttons/TextButton'
import { w1 } from '../../component/screenScale'
import { AppText } from '../../component/text/AppText'
import { colors, type } from '../../component/theme'
import { useData } from '../../core/hooks/useData'
import { save } from '../../core/state'

/** The words that `SearchHeader` has kept of earlier searches, oldest first. */
export function FavoriteSearchHistory({ onSelect }: { onSelect: (text: string) => void }) {
  const words = useData('favoriteSearchRecords') ?? []
  const clear = () => save('favoriteSearchRecords', [])
  return (
    <View style={styles.history}>
      <View style={styles.heading}>
        <AppText style={type.title}>搜索历史</AppText>
        <TextButton label="清空" labelStyle={styles.clear} onPress={clear} />
      </View>
      <ScrollView keyboardShouldPersistTaps="handled">
        {words.map(word => (
          <Press key={word} data={word} onPress={onSelect} style={styles.row}>
            <Search size={w1(14)} color={colors.hint} />
            <AppText numberOfLines={1} style={styles.word}>
              {word}
            </AppText>
          </Press>
        ))}
      </ScrollView>
    </View>
  )
}

const styles = StyleSheet.create({
  history: { flex: 1, paddingHorizontal: w1(16), backgroundColor: colors.surface },
  heading: { height: w1(52), flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between' },
  clear: { marginRight: 0, color: colors.hint },
  row: {
    height: w1(46),
    flexDirection: 'row',
    alignItems: 'center',
    gap: w1(8),
    borderBottomWidth: StyleSheet.hairlineWidth,
    borderColor: colors.line,
  },
  word: { ...type.body, flex: 1 },
})
