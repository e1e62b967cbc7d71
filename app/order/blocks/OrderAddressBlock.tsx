import MapPin from 'lucide-react-native/icons/map-pin'
import Navigation from 'lucide-react-native/icons/navigation'
import Store from 'lucide-react-native/icons/store'
import { StyleSheet, View } from 'react-native'
import { w1 } from '../../component/screenScale'
import { AppText } from '../../component/text/AppText'
import { colors, type } from '../../component/theme'
import { copyText } from '../../core/copyText'
import { dial } from '../../core/routing/phone'
import type { OrderRole } from '../../core/types/order'
import type { AnyOrder } from '../../core/utils/orderLines'
import { openPlace } from '../openPlace'
import { CardActions } from './CardActions'
import { DetailCard } from './DetailCard'
import { isDelivered, isVirtual, visitedPlace } from './orderPlaces'

interface Props {
  data: AnyOrder
  /** The name of the place on the map. */
  title?: string
  orderRoleType: OrderRole
}

/** Who gets the goods, and where. */
export function Delivery({ data, role }: { data: AnyOrder; role: OrderRole }) {
  const { linkman = '', phone = '', address = '' } = data
  const copy = { text: '一键复制', onPress: () => copyText(`${linkman} ${phone} ${address}`) }
  const call = { text: '电话联系', onPress: () => dial(phone) }
  return (
    <DetailCard>
      <View style={styles.row}>
        <MapPin size={w1(20)} color={colors.main} />
        <View style={styles.texts}>
          <View style={styles.person}>
            <AppText numberOfLines={1} style={styles.name}>
              {linkman}
            </AppText>
            <AppText numberOfLines={1} style={type.title}>
              {phone}
            </AppText>
          </View>
          <AppText numberOfLines={2} style={styles.address}>
            {address}
          </AppText>
        </View>
      </View>
      <CardActions actions={role === 'merchant' ? [call, copy] : [copy]} />
    </DetailCard>
  )
}

const heading = (order: AnyOrder) => {
  if (isVirtual(order)) return '活动地址'
  return order.toShop ? '到店自提' : '核销地址'
}

/** Where the goods go, or where the buyer has to go. */
export function OrderAddressBlock({ data, title, orderRoleType }: Props) {
  if (isDelivered(data)) return <Delivery data={data} role={orderRoleType} />
  const place = visitedPlace(data)
  return (
    <DetailCard row onPress={() => openPlace(place, title || undefined)}>
      <Store size={w1(20)} color={colors.main} />
      <View style={styles.texts}>
        <AppText style={type.title}>{heading(data)}</AppText>
        <AppText numberOfLines={2} style={styles.address}>
          {place.addr}
        </AppText>
      </View>
      <View style={styles.way}>
        <Navigation size={w1(16)} color={colors.main} />
        <AppText style={styles.navigate}>导航</AppText>
      </View>
    </DetailCard>
  )
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: w1(12) },
  texts: { flex: 1, gap: w1(3) },
  person: { flexDirection: 'row', gap: w1(10) },
  name: { ...type.title, flexShrink: 1 },
  address: { ...type.body, fontSize: 13, color: colors.muted },
  way: { alignItems: 'center', gap: w1(2) },
  navigate: { ...type.note, color: colors.main },
})
