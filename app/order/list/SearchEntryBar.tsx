import ScanLine from 'lucide-react-native/icons/scan-line'
import Search from 'lucide-react-native/icons/search'
import { StyleSheet, View } from 'react-native'
import { Press } from '../../component/buttons/Press'
import { w1 } from '../../component/screenScale'
import { AppText } from '../../component/text/AppText'
import { colors, radius } from '../../component/theme'
import { openView } from '../../core/routing/open'

interface Props {
  placeHolderText?: string
  onPress?: () => void
  hasScan?: boolean
}

/** Looks like a search field and leads to the search. */
export function SearchEntryBar({ placeHolderText = '', onPress, hasScan = false }: Props) {
  return (
    <View style={styles.pill}>
      <Press onPress={onPress} accessibilityLabel={placeHolderText} style={styles.search}>
        <Search size={w1(15)} color={colors.hint} />
        <AppText style={styles.text}>{placeHolderText}</AppText>
      </Press>
      {hasScan && (
        <Press
          onPress={() => openView('Scan', { inputType: 1 })}
          accessibilityLabel="扫一扫"
          style={styles.scan}
        >
          <ScanLine size={w1(17)} color={colors.text} />
        </Press>
      )}
    </View>
  )
}

const styles = StyleSheet.create({
  pill: {
    width: w1(307),
    height: w1(30),
    flexDirection: 'row',
    borderRadius: radius.pill,
    backgroundColor: colors.sunken,
  },
  search: { flex: 1, flexDirection: 'row', alignItems: 'center', gap: w1(6), paddingLeft: w1(12) },
  text: { fontSize: 13, color: colors.hint },
  scan: { justifyContent: 'center', paddingHorizontal: w1(12) },
})
