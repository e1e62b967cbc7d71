import MapPin from 'lucide-react-native/icons/map-pin'
import Timer from 'lucide-react-native/icons/timer'
import { StyleSheet } from 'react-native'
import { Press } from '../../component/buttons/Press'
import { ChevronRightIcon } from '../../component/icons'
import { w1 } from '../../component/screenScale'
import { AppText } from '../../component/text/AppText'
import { colors, radius, type } from '../../component/theme'
import { format } from '../../core/utils/dates'
import type { AnyOrder } from '../../core/utils/orderLines'
import { openPlace } from '../openPlace'

/** Where the goods are collected or written off; for deposits when they end. */
export function OrderPlaceRow({ order }: { order: AnyOrder }) {
  const { addressType, toShop, address: addr, lng, lat, productTypeCode, dueTime } = order
  if ((addressType === 'merchant' || toShop) && addr) {
    return (
      <Press onPress={() => openPlace({ addr, lng, lat })} style={styles.row}>
        <MapPin size={w1(14)} color={colors.main} />
        <AppText style={styles.label}>{toShop ? '到店自提' : '核销地址'}</AppText>
        <AppText numberOfLines={1} style={styles.text}>
          {addr}
        </AppText>
        <ChevronRightIcon width={w1(6)} height={w1(11)} stroke={colors.hint} />
      </Press>
    )
  }
  if (productTypeCode !== 'deposit' || !dueTime) return null
  return (
    <Press style={styles.row}>
      <Timer size={w1(14)} color={colors.warning} />
      <AppText numberOfLines={1} style={styles.text}>
        商品将在{format(dueTime, 'YYYY年MM月DD日 HH:mm:ss')}结束
      </AppText>
    </Press>
  )
}

const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: w1(6),
    paddingHorizontal: w1(10),
    height: w1(34),
    borderRadius: radius.control,
    backgroundColor: colors.sunken,
  },
  label: { ...type.note, fontWeight: '500' },
  text: { ...type.note, flex: 1, color: colors.muted },
})
