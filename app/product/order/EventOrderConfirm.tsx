import { useRef, useState } from 'react'
import { StyleSheet, View } from 'react-native'
import { useSelector } from 'react-redux'
import { AppTextInput } from '../../component/inputs/AppTextInput'
import { w1 } from '../../component/screenScale'
import { type PageState, PageStatus } from '../../component/states/multiStateConfig'
import { AppText } from '../../component/text/AppText'
import { colors, type } from '../../component/theme'
import { isLost, succeeded, whyFailed } from '../../core/answer'
import { emit } from '../../core/events'
import { useAnswer } from '../../core/hooks/useAnswer'
import { useLatest } from '../../core/hooks/useLatest'
import { useScreen } from '../../core/hooks/useScreen'
import { openView } from '../../core/routing/open'
import { service } from '../../core/service'
import { d } from '../../core/state'
import { configureStore, type State } from '../../core/store'
import { toast } from '../../core/toast'
import type { ShippingAddressRecord } from '../../core/types/address'
import type { GoodsCoupon } from '../../core/types/coupon'
import type { ProductFreight } from '../../core/types/freight'
import type { GoodsEvent } from '../../core/types/goods'
import type { SkuSelection } from '../../core/types/sku'
import { minusYuan } from '../../core/utils/money'
import { ShoppingAddressBar, type ShoppingAddressHandle } from '../address/ShoppingAddressBar'
import { buyNowTotal } from '../buyNowTotal'
import { productCalls } from '../calls'
import { PRICE_FAILED, PRICE_LOADING } from '../cart/checkoutTotal'
import { freightTo } from '../freightTo'
import { submitOrderParams } from '../orderParams'
import { productDetailApi } from '../productDetailApi'
import { freightRefusal, productFreight } from '../productFreight'
import { goodsIn, present, selectionIn } from '../productState'
import { numberRefusal } from '../purchaseCheck'
import { chosenText, firstSelection, selectedSku } from '../skuSelection'
import { shareDiscount } from '../total'
import { CollectCard } from './CollectCard'
import { EventGoodsCard } from './EventGoodsCard'
import { FreightRow } from './FreightRow'
import { OrderBar } from './OrderBar'
import { OrderPage, OrderPageCard } from './OrderPage'

export interface EventOrderConfirmParams {
  data: GoodsEvent
  /** "YES" uses the buyer's share discounts. */
  discount?: string
  /** The card holder who is credited. */
  clerk_code?: string
}

const orders = service(productCalls)

const NONE = succeeded<GoodsCoupon[]>([], '', '')

const callOf = ({ typeCode }: GoodsEvent) => {
  if (typeCode === 'discount') return orders.discount_order_new
  if (typeCode === 'reward') return orders.reward_order_new
  return typeCode === 'inreward' ? orders.internalRewardOrderNew : orders.customer_order_new
}

/** Orders goods in whose offer the buyer has taken part. The order is paid on its own page. */
export default function EventOrderConfirm({
  data,
  discount = 'YES',
  clerk_code: inviteCode = d.user?.code,
}: EventOrderConfirmParams) {
  const screen = useScreen()
  const event = useSelector((state: State) => goodsIn(state, data.code)) ?? data
  const [status, setStatus] = useState<PageState>(PageStatus.content)
  const [note, setNote] = useState('')
  const [buyNum, setBuyNum] = useState(1)
  const [address, setAddress] = useState<ShippingAddressRecord | null>(null)
  const [freight, setFreight] = useState<ProductFreight | null>(null)
  /** The freight is being loaded. */
  const [isWaiting, setWaiting] = useState(false)
  const isPlacing = useRef(false)
  const addressBar = useRef<ShoppingAddressHandle>(null)
  const latestAddress = useLatest(address)

  /** Whether the goods are delivered instead of collected. */
  const isSent =
    !event.product?.typeCode || (event.product.typeCode === 'logistics' && event.addressType !== 'merchant')
  /** The choice of the product page with the quantity of this order. */
  const selection: SkuSelection = {
    ...(selectionIn(present(), event) ?? firstSelection(event, [])),
    buyNum,
  }
  const delivery = productFreight(event, selection, address?.provinceCode, freight)
  const sku = selectedSku(event, selection)

  /** The buyer's share discounts. A refusal means that he has none. */
  const { data: discounts, ...sharing } = useAnswer(async () => {
    if (!event.productCode || discount !== 'YES') return NONE
    const { onshelfCode } = event
    const skuProperties = selection.selectPropertiesStr
    const answer = await productDetailApi.couPonListAsync({ onshelfCode, skuProperties })
    return answer.success || isLost(answer) ? answer : NONE
  })

  const loadFreight = async (to: ShippingAddressRecord) => {
    setWaiting(true)
    const answer = await freightTo(event, to.provinceCode)
    if (latestAddress.current !== to) return
    setFreight(answer)
    setWaiting(false)
  }
  const takeAddress = (to: ShippingAddressRecord | null) => {
    setAddress(to)
    setFreight(null)
    if (to) loadFreight(to)
  }

  const changeNumber = (step: 1 | -1) => {
    const refusal = numberRefusal(event, buyNum, buyNum + step, selection.selectStockNum)
    if (refusal) toast(refusal)
    else setBuyNum(buyNum + step)
  }

  const missing = (): string => {
    if (isSent && event.product?.typeCode && !address) return '请选择收货地址！'
    if (!event.productCode) return '获取产品信息失败'
    if (!sku?.price) return '获取价格信息失败'
    return freightRefusal(delivery, freight)
  }

  const submit = async () => {
    if (isPlacing.current) return
    const fault = missing()
    if (fault) {
      if (address && !freight) loadFreight(address)
      return toast(fault)
    }
    if (!discounts) {
      const hasFailed = sharing.status === 'error'
      if (hasFailed) sharing.reload()
      return toast(hasFailed ? PRICE_FAILED : PRICE_LOADING)
    }
    isPlacing.current = true
    setStatus(PageStatus.loading)
    const change = await addressBar.current?.renew()
    if (screen.isGone) return
    if (change) {
      isPlacing.current = false
      setStatus(PageStatus.content)
      return toast(change)
    }
    const order = submitOrderParams({
      event,
      selection,
      address,
      coupons: discounts,
      remark: note,
      inviteCode,
    })
    const answer = await callOf(event)(order)
    const { success, message, data: orderCode } = answer
    isPlacing.current = false
    setStatus(PageStatus.content)
    if (!success) {
      toast(`提交失败！${whyFailed(message)}`)
      // A refusal means that the goods have changed since they were loaded.
      if (!isLost(answer)) productDetailApi.getEventInfo({ eventCode: event.code }, configureStore().dispatch)
      return
    }
    toast('订单提交成功！')
    emit('merchantTaskNew')
    // Back from the order leads to the goods.
    screen.whenOnTop(() => openView('CustomerOrderDetail', { orderCode, go_back_key: screen.key }))
  }

  const goods = (sku?.price ?? 0) * buyNum
  const refusal = freightRefusal(delivery, freight)
  const isPriced = sku?.price && discounts && !(address && refusal)
  const { totalPrice } = buyNowTotal({ event, selection, shares: discounts ?? [], freight: delivery.price })
  return (
    <OrderPage
      status={status}
      foot={
        <OrderBar
          total={isPriced ? totalPrice : null}
          saved={shareDiscount(discounts, buyNum, goods)}
          onSubmit={submit}
        />
      }
    >
      {isSent ? (
        <ShoppingAddressBar ref={addressBar} tips="请填写收货地址" onAddress={takeAddress} />
      ) : (
        <CollectCard data={event} />
      )}
      <EventGoodsCard
        data={event}
        sku={sku}
        chosen={chosenText(selection)}
        isReduced={Boolean(discounts?.length)}
        buyNum={buyNum}
        onStep={changeNumber}
      />
      <OrderPageCard>
        {discounts?.map(coupon => (
          <View key={coupon.id} style={styles.row}>
            <AppText style={styles.label}>优惠券</AppText>
            <AppText numberOfLines={1} style={styles.name}>
              {coupon.name}
            </AppText>
            <AppText style={styles.saved}>{minusYuan(shareDiscount([coupon], buyNum, goods))}</AppText>
          </View>
        ))}
        {isSent && (
          <FreightRow
            freight={delivery}
            refusal={refusal}
            hasAddress={Boolean(address)}
            isWaiting={isWaiting}
          />
        )}
        <View style={styles.row}>
          <AppText style={styles.label}>买家留言</AppText>
          <AppTextInput
            value={note}
            placeholder="选填：填写留言"
            maxLength={200}
            onChangeText={setNote}
            style={styles.input}
          />
        </View>
      </OrderPageCard>
    </OrderPage>
  )
}

const styles = StyleSheet.create({
  row: { minHeight: w1(40), flexDirection: 'row', alignItems: 'center', gap: w1(12) },
  label: { ...type.body, color: colors.muted },
  name: { ...type.body, flex: 1, color: colors.text },
  saved: { ...type.body, color: colors.price },
  input: { flex: 1, height: w1(40), fontSize: 14, textAlign: 'right', color: colors.title },
})
