import House from 'lucide-react-native/icons/house'
import { ScrollView, StyleSheet, View } from 'react-native'
import { BackButton } from '../../component/bars/BackButton'
import { NavBar } from '../../component/bars/NavBar'
import { Press } from '../../component/buttons/Press'
import { ChevronRightIcon } from '../../component/icons'
import { NetImage } from '../../component/media/NetImage'
import { w1 } from '../../component/screenScale'
import { AppText } from '../../component/text/AppText'
import { colors, type } from '../../component/theme'
import { openView } from '../../core/routing/open'
import { touchRouterWechat } from '../../core/routing/wechatRoute'
import type { CheckoutLine } from '../cart/checkout'
import { type CheckoutItem, getEventData } from '../cart/checkoutItem'

export interface ShoppingCartSubmitAddressParams {
  /** The goods of one store that the buyer collects. */
  data: CheckoutLine[]
}

const openPlace = ({ lng, lat, address: addr }: CheckoutItem) =>
  openView('LocationFullScreen', { location: { lng, lat, addr, name: '到店地址' } })

function Store({ merchant }: { merchant?: CheckoutLine['event']['merchant'] }) {
  const enter = () => touchRouterWechat(merchant?.code, 'home', { code: merchant?.code })
  return (
    <Press guard={2000} onPress={merchant && enter} style={styles.store}>
      {merchant?.name ? (
        <NetImage
          source={{ uri: merchant.bgUrls?.[0] }}
          width={w1(22)}
          height={w1(22)}
          borderRadius={w1(4)}
        />
      ) : (
        !merchant && <House size={w1(20)} color={colors.text} />
      )}
      <AppText numberOfLines={1} style={styles.storeName}>
        {merchant?.name || '商家名称'}
      </AppText>
      {merchant && <ChevronRightIcon width={w1(6)} height={w1(11)} stroke={colors.hint} />}
    </Press>
  )
}

function Line({ item }: { item: CheckoutItem }) {
  return (
    <View style={styles.line}>
      <View style={styles.goods}>
        <NetImage source={{ uri: item.imageUrl }} width={w1(60)} height={w1(60)} borderRadius={w1(6)} />
        <View style={styles.texts}>
          <AppText numberOfLines={1} style={type.label}>
            {item.title}
          </AppText>
          {Boolean(item.skuproperty) && <AppText style={styles.sku}>{item.skuproperty}</AppText>}
          <View style={styles.foot}>
            <AppText style={styles.price}>{`¥${item.price}`}</AppText>
            <AppText style={styles.num}>{`x${item.num}`}</AppText>
          </View>
        </View>
      </View>
      <Press guard={2000} onPress={() => openPlace(item)} style={styles.place}>
        <AppText style={styles.placeLabel}>到店地址</AppText>
        <AppText numberOfLines={2} style={styles.address}>
          {item.address}
        </AppText>
        <ChevronRightIcon width={w1(6)} height={w1(11)} stroke={colors.hint} />
      </Press>
    </View>
  )
}

/** Where each of a store's goods is to be fetched. */
export default function ShoppingCartSubmitAddress({ data = [] }: ShoppingCartSubmitAddressParams) {
  return (
    <View style={styles.screen}>
      <NavBar leftView={<BackButton />} titleView="到店地址" />
      <ScrollView contentContainerStyle={styles.content}>
        <Store merchant={data[0]?.event.merchant} />
        {data.map(line => (
          <Line key={line.id} item={getEventData(line)} />
        ))}
      </ScrollView>
    </View>
  )
}

const styles = StyleSheet.create({
  screen: { flex: 1, backgroundColor: colors.surface },
  content: { paddingHorizontal: w1(15), paddingBottom: w1(24) },
  store: { height: w1(48), flexDirection: 'row', alignItems: 'center', gap: w1(8) },
  storeName: { ...type.strong, flexShrink: 1 },
  line: { paddingVertical: w1(12), borderTopWidth: StyleSheet.hairlineWidth, borderColor: colors.line },
  goods: { flexDirection: 'row', gap: w1(12) },
  texts: { flex: 1, justifyContent: 'space-between' },
  sku: { fontSize: 10, lineHeight: 14, color: colors.muted },
  foot: { flexDirection: 'row', justifyContent: 'space-between' },
  price: { ...type.strong, color: colors.price },
  num: { ...type.body, color: colors.muted },
  place: { height: w1(44), marginTop: w1(6), flexDirection: 'row', alignItems: 'center', gap: w1(8) },
  placeLabel: { ...type.body, flex: 1, color: colors.muted },
  address: { ...type.body, maxWidth: w1(200) },
})
