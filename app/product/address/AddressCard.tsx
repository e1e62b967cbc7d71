import MapPin from 'lucide-react-native/icons/map-pin'
import { StyleSheet, View } from 'react-native'
import { Press } from '../../component/buttons/Press'
import { ChevronRightIcon } from '../../component/icons'
import { w1 } from '../../component/screenScale'
import { Bone, Skeleton } from '../../component/states/Skeleton'
import { AppText } from '../../component/text/AppText'
import { colors, pageMargin, radius } from '../../component/theme'
import type { ShippingAddressRecord } from '../../core/types/address'
import { shortName } from '../../core/utils/texts'

interface Props {
  address: ShippingAddressRecord | null
  /** Shown in place of a missing address. */
  tips: string
  onPress: () => void
}

/** To whom and where an order goes; opens the address book. */
export function AddressCard({ address, tips, onPress }: Props) {
  return (
    <Press guard={2000} onPress={onPress} style={styles.card}>
      <View accessibilityLabel="收货地址" style={styles.icon}>
        <MapPin size={w1(18)} color={colors.onMain} />
      </View>
      {address ? (
        <View style={styles.texts}>
          <View style={styles.person}>
            <AppText style={styles.name}>{shortName(address.linkman)}</AppText>
            <AppText style={styles.name}>{address.phone}</AppText>
          </View>
          <AppText numberOfLines={2} style={styles.place}>
            {[address.provinceName, address.cityName, address.areaName, address.address].join('')}
          </AppText>
        </View>
      ) : (
        <AppText style={styles.tips}>{tips}</AppText>
      )}
      <ChevronRightIcon width={w1(6)} height={w1(11)} stroke={colors.hint} />
    </Press>
  )
}

/** Stands in for the card until the buyer's address is known. */
export function AddressCardSkeleton() {
  return (
    <Skeleton>
      <View style={{ marginHorizontal: pageMargin }}>
        <Bone height={w1(72)} round={radius.card} />
      </View>
    </Skeleton>
  )
}

const styles = StyleSheet.create({
  card: {
    minHeight: w1(72),
    flexDirection: 'row',
    alignItems: 'center',
    gap: w1(8),
    marginHorizontal: pageMargin,
    paddingHorizontal: w1(14),
    paddingVertical: w1(14),
    borderRadius: radius.card,
    backgroundColor: colors.surface,
  },
  icon: {
    width: w1(32),
    height: w1(32),
    borderRadius: w1(16),
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: colors.main,
  },
  texts: { flex: 1, gap: w1(4) },
  person: { flexDirection: 'row', gap: w1(8) },
  name: { fontSize: 14, fontWeight: '600', color: colors.text },
  place: { fontSize: 12, lineHeight: 18, color: colors.muted },
  tips: { flex: 1, fontSize: 16, fontWeight: '500', color: colors.title },
})
