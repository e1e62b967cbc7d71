import { StyleSheet, View } from 'react-native'
import { AppTextInput } from '../../component/inputs/AppTextInput'
import { w1 } from '../../component/screenScale'
import { type PageState, PageStatus } from '../../component/states/multiStateConfig'
import { AppText } from '../../component/text/AppText'
import { colors, type } from '../../component/theme'
import { emit } from '../../core/events'
import { service } from '../../core/service'
import { d } from '../../core/state'
import { toast } from '../../core/toast'
import type { ShippingAddressRecord } from '../../core/types/address'
import type { GoodsCoupon } from '../../core/types/coupon'
import type { ProductFreight } from '../../core/types/freight'
import type { GoodsEvent } from '../../core/types/goods'
import type { SkuSelection } from '../../core/types/sku'
import { minusYuan } from '../../core/utils/money'
import { BaseScreen } from '../../shell/BaseScreen'
import { ShoppingAddressBar } from '../address/ShoppingAddressBar'
import { buyNowTotal } from '../buyNowTotal'
import { productCalls } from '../calls'
import { freightTo } from '../freightTo'
import { submitOrderParams } from '../orderParams'
import { freightRefusal, productFreight } from '../productFreight'
import { present, selectionIn } from '../productState'
import { numberRefusal } from '../purchaseCheck'
import { chosenText, firstSelection, memoOf, selectedSku } from '../skuSelection'
import { shareDiscount } from '../total'
import { CollectCard } from './CollectCard'
import { EventGoodsCard } from './EventGoodsCard'
import { FreightRow } from './FreightRow'
import { OrderBar } from './OrderBar'
import { OrderCard, OrderPage } from './OrderPage'

export interface EventOrderConfirmParams {
  data: GoodsEvent
  /** The screen to return to after the order. */
  go_back_key?: string
  /** "YES" uses the buyer's share discounts. */
  discount?: string
  /** The card holder who is credited. */
  clerk_code?: string
}

interface State {
  status: PageState
  note: string
  buyNum: number
  discounts: GoodsCoupon[]
  address: ShippingAddressRecord | null
  freight: ProductFreight | null
  /** The freight is on its way. */
  isWaiting: boolean
}

const orders = service(productCalls)

const callOf = ({ typeCode }: GoodsEvent) => {
  if (typeCode === 'discount') return orders.discount_order_new
  if (typeCode === 'reward') return orders.reward_order_new
  return typeCode === 'inreward' ? orders.internalRewardOrderNew : orders.customer_order_new
}

/** Orders goods in whose offer the buyer has taken part. The order is paid on its own page. */
export default class EventOrderConfirm extends BaseScreen<EventOrderConfirmParams, State> {
  state: State = {
    status: PageStatus.content,
    note: '',
    buyNum: 1,
    discounts: [],
    address: null,
    freight: null,
    isWaiting: false,
  }
  private isPlacing = false
  private event = this.params.data as GoodsEvent
  /** Delivered to the buyer, not fetched. */
  private isSent =
    !this.event.product?.typeCode ||
    (this.event.product.typeCode === 'logistics' && this.event.addressType !== 'merchant')

  async componentDidMount() {
    const { productCode } = this.event
    if (!productCode || (this.params.discount ?? 'YES') !== 'YES') return
    const { success, data } = await orders.coupon_mylist(productCode)
    if (success && data) this.setState({ discounts: data })
  }

  /** What was chosen on the product page, in the number of this order. */
  private get selection(): SkuSelection {
    const chosen = selectionIn(present(), this.event) ?? firstSelection(this.event, [])
    return { ...chosen, buyNum: this.state.buyNum }
  }

  private get delivery() {
    const { address, freight } = this.state
    return productFreight(this.event, this.selection, address?.provinceCode, freight)
  }

  private takeAddress = (address: ShippingAddressRecord) => {
    this.setState({ address, freight: null })
    this.loadFreight(address)
  }

  private async loadFreight(address: ShippingAddressRecord) {
    this.setState({ isWaiting: true })
    const freight = await freightTo(this.event, address.provinceCode)
    if (this.state.address === address) this.setState({ freight, isWaiting: false })
  }

  private step = (step: 1 | -1) => {
    const { buyNum } = this.state
    const refusal = numberRefusal(this.event, buyNum, buyNum + step, this.selection.selectStockNum)
    if (refusal) toast(refusal)
    else this.setState({ buyNum: buyNum + step })
  }

  private refusal(): string {
    const { address, freight } = this.state
    if (this.isSent && this.event.product?.typeCode && !address) return '请选择收货地址！'
    if (!this.event.productCode) return '获取产品信息失败'
    if (!selectedSku(this.event, this.selection)?.price) return '获取价格信息失败'
    return freightRefusal(this.delivery, freight)
  }

  private submit = async () => {
    if (this.isPlacing) return
    const { address, freight, discounts: coupons, note } = this.state
    const refusal = this.refusal()
    if (refusal) {
      if (address && !freight) this.loadFreight(address)
      return toast(refusal)
    }
    this.isPlacing = true
    const { event, selection } = this
    const memo = [memoOf(selection.otherSelectMap), note].filter(Boolean).join('&')
    const { clerk_code: inviteCode = d.user?.code, go_back_key } = this.params
    this.setState({ status: PageStatus.loading })
    const params = submitOrderParams({ event, selection, address, coupons, memo, inviteCode })
    const { success, data: orderCode } = await callOf(event)(params)
    this.isPlacing = false
    this.setState({ status: PageStatus.content })
    if (!success) return toast('提交失败！')
    toast('订单提交成功！')
    emit('merchantTaskNew')
    this.openView('CustomerOrderDetail', { orderCode, go_back_key: go_back_key ?? this.props.route?.key })
  }

  renderContentView() {
    const { event, selection, delivery } = this
    const { status, buyNum, discounts, note, address, freight } = this.state
    const sku = selectedSku(event, selection)
    const goods = (sku?.price ?? 0) * buyNum
    const refusal = freightRefusal(delivery, freight)
    const isPriced = sku?.price && !(address && refusal)
    const { totalPrice } = buyNowTotal({ event, selection, shares: discounts, freight: delivery.price })
    return (
      <OrderPage
        status={status}
        back={this.getBackView()}
        foot={
          <OrderBar
            total={isPriced ? totalPrice : null}
            saved={shareDiscount(discounts, buyNum, goods)}
            onSubmit={this.submit}
          />
        }
      >
        {this.isSent ? (
          <ShoppingAddressBar tips="请填写收货地址" addressCallBack={this.takeAddress} />
        ) : (
          <CollectCard data={event} />
        )}
        <EventGoodsCard
          data={event}
          sku={sku}
          chosen={chosenText(selection)}
          isReduced={discounts.length > 0}
          buyNum={buyNum}
          onStep={this.step}
        />
        <OrderCard>
          {discounts.map(coupon => (
            <View key={coupon.id} style={styles.row}>
              <AppText style={styles.label}>优惠券</AppText>
              <AppText numberOfLines={1} style={styles.name}>
                {coupon.name}
              </AppText>
              <AppText style={styles.saved}>{minusYuan(shareDiscount([coupon], buyNum, goods))}</AppText>
            </View>
          ))}
          {this.isSent && (
            <FreightRow
              freight={delivery}
              refusal={refusal}
              hasAddress={Boolean(address)}
              isWaiting={this.state.isWaiting}
            />
          )}
          <View style={styles.row}>
            <AppText style={styles.label}>买家留言</AppText>
            <AppTextInput
              value={note}
              placeholder="选填：填写留言"
              maxLength={200}
              onChangeText={text => this.setState({ note: text })}
              style={styles.input}
            />
          </View>
        </OrderCard>
      </OrderPage>
    )
  }
}

const styles = StyleSheet.create({
  row: { minHeight: w1(40), flexDirection: 'row', alignItems: 'center', gap: w1(12) },
  label: { ...type.body, color: colors.muted },
  name: { ...type.body, flex: 1, color: colors.text },
  saved: { ...type.body, color: colors.price },
  input: { flex: 1, height: w1(40), fontSize: 14, textAlign: 'right', color: colors.title },
})
