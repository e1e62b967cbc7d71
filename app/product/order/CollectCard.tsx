import Store from 'lucide-react-native/icons/store'
import { StyleSheet, View } from 'react-native'
import { Press } from '../../component/buttons/Press'
import { w1 } from '../../component/screenScale'
import { AppText } from '../../component/text/AppText'
import { colors, pageMargin, radius, type } from '../../component/theme'
import { openView } from '../../core/routing/open'
import type { GoodsEvent } from '../../core/types/goods'

/** Where the buyer fetches goods that nobody sends. */
export function CollectCard({ data }: { data: GoodsEvent }) {
  const { address, lng, lat, merchant, title: name } = data
  const location =
    address && lng && lat
      ? { addr: address, lng, lat, name }
      : { addr: merchant?.addr, lng: merchant?.lng, lat: merchant?.lat, name }
  return (
    <View style={styles.card}>
      <Store size={w1(20)} color={colors.main} />
      <AppText numberOfLines={2} style={styles.place}>
        {location.addr}
      </AppText>
      <Press onPress={() => openView('LocationFullScreen', { location })} style={styles.button}>
        <AppText style={styles.label}>导航</AppText>
      </Press>
    </View>
  )
}

const styles = StyleSheet.create({
  card: {
    minHeight: w1(64),
    flexDirection: 'row',
    alignItems: 'center',
    gap: w1(12),
    marginHorizontal: pageMargin,
    padding: w1(14),
    borderRadius: radius.card,
    backgroundColor: colors.surface,
  },
  place: { ...type.body, flex: 1 },
  button: {
    paddingHorizontal: w1(12),
    paddingVertical: w1(6),
    borderRadius: radius.pill,
    backgroundColor: colors.mainSoft,
  },
  label: { ...type.note, color: colors.main },
})
