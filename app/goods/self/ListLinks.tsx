import Archive from 'lucide-react-native/icons/archive'
import Tags from 'lucide-react-native/icons/tags'
import { StyleSheet, View } from 'react-native'
import { Press } from '../../component/buttons/Press'
import { w1 } from '../../component/screenScale'
import { AppText } from '../../component/text/AppText'
import { colors, type } from '../../component/theme'
import { openView } from '../../core/routing/open'

const link = (label: string, Icon: typeof Tags, onPress: () => void) => (
  <Press onPress={onPress} hitSlop={w1(6)} style={styles.link}>
    <Icon size={w1(14)} color={colors.main} />
    <AppText style={styles.label}>{label}</AppText>
  </Press>
)

/** The ways to the ended goods and to the categories. Only the own enterprise's categories can be managed. */
export function ListLinks({ permissionCode }: { permissionCode?: string | null }) {
  return (
    <View style={styles.links}>
      {link('已结束', Archive, () => openView('EndedGoodsList', { showTitle: true, permissionCode }))}
      {!permissionCode && link('分类管理', Tags, () => openView('CategoryManager'))}
    </View>
  )
}

const styles = StyleSheet.create({
  links: { flexDirection: 'row', justifyContent: 'flex-end', gap: w1(20), paddingHorizontal: w1(16) },
  link: { height: w1(24), flexDirection: 'row', alignItems: 'center', gap: w1(4) },
  label: { ...type.note, color: colors.main },
})
