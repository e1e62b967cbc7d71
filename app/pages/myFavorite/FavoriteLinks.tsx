import ChevronRight from 'lucide-react-native/icons/chevron-right'
import IdCard from 'lucide-react-native/icons/id-card'
import Store from 'lucide-react-native/icons/store'
import { StyleSheet, View } from 'react-native'
import { Press } from '../../component/buttons/Press'
import { w1 } from '../../component/screenScale'
import { AppText } from '../../component/text/AppText'
import { colors, radius, type } from '../../component/theme'
import { openView } from '../../core/routing/open'

const LINKS = [
  { name: '我的关注', Icon: Store, onPress: () => openView('MyFocusStoreList') },
  { name: '名片收藏', Icon: IdCard, onPress: () => openView('MerchantClerkFavorite', {}) },
]

/** The links to the followed enterprises and the collected cards. */
export function FavoriteLinks() {
  return (
    <View style={styles.links}>
      {LINKS.map(({ name, Icon, onPress }) => (
        <Press key={name} onPress={onPress} style={styles.link}>
          <Icon size={w1(18)} color={colors.onMain} />
          <AppText style={styles.name}>{name}</AppText>
          <ChevronRight size={w1(14)} color={colors.onMain} />
        </Press>
      ))}
    </View>
  )
}

const styles = StyleSheet.create({
  links: {
    flexDirection: 'row',
    gap: w1(11),
    paddingHorizontal: w1(16),
    paddingTop: w1(4),
    paddingBottom: w1(16),
  },
  link: {
    flex: 1,
    height: w1(44),
    flexDirection: 'row',
    alignItems: 'center',
    gap: w1(8),
    paddingHorizontal: w1(12),
    borderRadius: radius.control,
    backgroundColor: colors.glass,
  },
  name: { ...type.body, flex: 1, color: colors.onMain },
})
