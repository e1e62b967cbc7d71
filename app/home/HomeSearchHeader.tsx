import ScanLine from 'lucide-react-native/icons/scan-line'
import Search from 'lucide-react-native/icons/search'
import { StyleSheet, View } from 'react-native'
import { StatusBarView } from '../component/bars/StatusBarView'
import { Press } from '../component/buttons/Press'
import { w1 } from '../component/screenScale'
import { AppText } from '../component/text/AppText'
import { colors, radius, type } from '../component/theme'
import { openView } from '../core/routing/open'

const scan = () => openView('Scan', { inputType: 1 })

/** Leads from the home to the search and to the scanner. */
export function HomeSearchHeader({ searchPage, title }: { searchPage?: string; title?: string }) {
  const search = () => openView('SearchHistory', searchPage ? { searchPage } : undefined)
  return (
    <View>
      <StatusBarView />
      {Boolean(title) && <AppText style={styles.title}>{title}</AppText>}
      <View style={styles.row}>
        <Press onPress={search} guard={0} activeOpacity={0.9} accessibilityLabel="搜索" style={styles.field}>
          <Search size={w1(16)} color={colors.muted} strokeWidth={2} />
          <AppText style={styles.hint}>请输入查找内容</AppText>
        </Press>
        <Press onPress={scan} guard={2000} accessibilityLabel="扫一扫" style={styles.scan}>
          <ScanLine size={w1(20)} color={colors.text} strokeWidth={1.8} />
        </Press>
      </View>
    </View>
  )
}

const styles = StyleSheet.create({
  row: { height: w1(44), justifyContent: 'center' },
  field: {
    height: w1(36),
    marginHorizontal: w1(15),
    paddingHorizontal: w1(14),
    flexDirection: 'row',
    alignItems: 'center',
    gap: w1(8),
    borderRadius: radius.pill,
    backgroundColor: colors.surface,
  },
  title: { ...type.heading, marginHorizontal: w1(16), marginBottom: w1(4) },
  hint: { color: colors.hint },
  scan: {
    position: 'absolute',
    right: w1(15),
    width: w1(48),
    height: w1(44),
    alignItems: 'center',
    justifyContent: 'center',
  },
})
