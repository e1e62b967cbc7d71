import TicketPercent from 'lucide-react-native/icons/ticket-percent'
import { StyleSheet, View } from 'react-native'
import { Divider } from '../../component/layout/Divider'
import { w1 } from '../../component/screenScale'
import { AppText } from '../../component/text/AppText'
import { PriceText } from '../../component/text/PriceText'
import { colors, pageMargin, radius, shadow, type } from '../../component/theme'
import type { StoreCouponCalculation } from '../../core/types/coupon'
import { fen2yuan } from '../../core/utils/money'
import { CheckoutGoods } from './CheckoutGoods'
import { CheckoutRow } from './CheckoutRow'
import { type Section, sections } from './cartLine'
import { cartColors } from './cartTags'
import { type CartStoreOrder, merchantOf, penaltyOf } from './checkout'
import { freightText, undeliveredLines } from './checkoutFreight'
import { type CheckoutItem, getEventData } from './checkoutItem'
import { goodsNotes } from './checkoutNotice'
import { isMemberOf, storeTotal } from './checkoutTotal'
import { StoreHeader } from './StoreHeader'

interface Props {
  store: CartStoreOrder
  hasAddress: boolean
  calculation?: StoreCouponCalculation
  onGoods: (items: CheckoutItem[]) => void
  onPlaces: (store: CartStoreOrder) => void
  onCoupons: (storeCode: string) => void
}

function Coupons({ calculation, onPress }: { calculation: StoreCouponCalculation; onPress: () => void }) {
  const { couponList = [], couponPrice } = calculation
  const state = () => {
    if (!couponList.length) return { text: '暂无优惠券可用', color: colors.hint }
    return couponPrice
      ? { text: `-¥${fen2yuan(couponPrice)}`, color: colors.danger }
      : { text: `${couponList.length}张可用`, color: colors.danger }
  }
  const { text, color } = state()
  const icon = <TicketPercent size={w1(16)} color={colors.danger} />
  return (
    <CheckoutRow label="使用券" icon={icon} color={color} onPress={onPress}>
      {text}
    </CheckoutRow>
  )
}

/** What the buyer orders from one store, and what that costs. */
export function StoreOrderCard({ store, hasAddress, calculation, onGoods, onPlaces, onCoupons }: Props) {
  const penalty = penaltyOf(store)
  const undelivered = Object.values(undeliveredLines([store]))
  const places = store.serviceArr.length
  return (
    <View style={styles.card}>
      <StoreHeader merchant={merchantOf(store)} />
      {(Object.keys(sections) as Section[]).map(
        section =>
          store[section].length > 0 && (
            <View key={section}>
              <CheckoutGoods
                label={sections[section]}
                items={store[section].map(getEventData)}
                onPress={onGoods}
              />
              {goodsNotes(store[section]).map(note => (
                <AppText key={note} style={styles.notice}>
                  {note}
                </AppText>
              ))}
              {section === 'deposit' && penalty > 0 && (
                <AppText style={styles.notice}>
                  {`此商品包含违约金，如需退款，将被扣除违约金：¥${fen2yuan(penalty)}`}
                </AppText>
              )}
              {section === 'logistics' && store.logistics.length > 1 && undelivered.length > 0 && (
                <CheckoutGoods
                  label={`有${undelivered.length}个商品无法配送至收货地址所在区域`}
                  color={colors.danger}
                  items={undelivered.map(getEventData)}
                  onPress={onGoods}
                />
              )}
            </View>
          ),
      )}
      {places > 0 && (
        <CheckoutRow label="到店商品地址" onPress={() => onPlaces(store)}>
          {places > 1 ? `${places}个不同到店地址` : '查看'}
        </CheckoutRow>
      )}
      <Divider margin={w1(8)} height={StyleSheet.hairlineWidth} />
      <CheckoutRow label="商品原价">{`¥${fen2yuan(store.original)}`}</CheckoutRow>
      <CheckoutRow label="分享优惠" color={store.discount ? colors.danger : colors.hint}>
        {store.discount ? `¥-${fen2yuan(store.discount)}` : '暂无任何优惠'}
      </CheckoutRow>
      <CheckoutRow label="物流运费">{freightText([store], hasAddress)}</CheckoutRow>
      {calculation && isMemberOf(calculation) && (
        <Coupons calculation={calculation} onPress={() => onCoupons(store.storeCode)} />
      )}
      <View style={styles.total}>
        <AppText style={type.body}>商家商品小计：</AppText>
        <PriceText yuan={fen2yuan(storeTotal(store, calculation).totalPrice)} color={cartColors.orange} />
      </View>
    </View>
  )
}

const styles = StyleSheet.create({
  card: {
    marginHorizontal: pageMargin,
    paddingHorizontal: w1(14),
    paddingBottom: w1(12),
    borderRadius: radius.card,
    backgroundColor: colors.surface,
    ...shadow.card,
  },
  notice: { ...type.note, paddingVertical: w1(4), color: cartColors.orange },
  total: { flexDirection: 'row', alignItems: 'baseline', justifyContent: 'flex-end', paddingTop: w1(8) },
})
