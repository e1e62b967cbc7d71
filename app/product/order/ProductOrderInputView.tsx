import { createRef } from 'react'
import { TipDialog, type TipDialogHandle } from '../../component/dialogs/TipDialog'
import { type PageState, PageStatus } from '../../component/states/multiStateConfig'
import { emit } from '../../core/events'
import { service } from '../../core/service'
import { d } from '../../core/state'
import { configureStore } from '../../core/store'
import { toast } from '../../core/toast'
import type { GoodsEvent } from '../../core/types/goods'
import type { SkuSelection } from '../../core/types/sku'
import { getTypeCodeType } from '../../core/utils/productLabels'
import { BaseScreen } from '../../shell/BaseScreen'
import { productCalls } from '../calls'
import { tapAttached, tapSpec } from '../choice/taps'
import { loadChoice } from '../detail/loadChoice'
import type { Referral } from '../detail/referral'
import { orderCall, type ShippingAddress, submitOrderParams } from '../orderParams'
import { productDetailApi } from '../productDetailApi'
import { choose, goodsIn, present, selectionIn } from '../productState'
import { bUserInputAddress, numberRefusal, statusMessage, submitCheck } from '../purchaseCheck'
import { type SpecTap, selectedSku } from '../skuSelection'
import { CollectCard } from './CollectCard'
import { shownTotal } from './figures'
import { OrderAddressBlock, type OrderAddressHandle } from './OrderAddressBlock'
import { OrderBar } from './OrderBar'
import { OrderGoodsCard } from './OrderGoodsCard'
import { OrderPage } from './OrderPage'
import { orderNotice } from './orderNotice'
import { SkuCheckout } from './SkuCheckout'

export interface ProductOrderInputParams extends Partial<Referral> {
  data: GoodsEvent
}

const orders = service(productCalls)
const store = configureStore()

/** Why the choice cannot be ordered; "" when it can. */
const choiceRefusal = (event: GoodsEvent, selection: SkuSelection): string =>
  statusMessage(submitCheck(event, selection)) || (selectedSku(event, selection) ? '' : '请选择产品规格')

/** Orders one SKU and pays for it. */
export default class ProductOrderInputView extends BaseScreen<
  ProductOrderInputParams,
  { status: PageState }
> {
  state: { status: PageState } = { status: PageStatus.content }
  private address = createRef<OrderAddressHandle>()
  private noticeTip = createRef<TipDialogHandle>()
  private checkout: SkuCheckout = new SkuCheckout({
    routeName: 'ProductOrderInputView',
    event: () => this.event,
    redraw: () => this.forceUpdate(),
    setStatus: status => this.setState({ status }),
    showOrder: orderCode => this.changeViewAuto('CustomerOrderDetail', { orderCode }),
    onPaid: () => this.checkOrderSuccess(),
  })
  private quotes = this.checkout.quotes
  private placed = this.checkout.placed

  componentDidMount() {
    this.hold(store.subscribe(() => this.forceUpdate()))
    this.listen('onLoginSuccess', this.reload)
    this.quotes.loadFreight('')
    if (selectionIn(present(), this.event)) this.quotes.loadCoupons()
    else loadChoice(this.event, () => this.quotes.loadCoupons())
  }

  private get event(): GoodsEvent {
    const data = this.params.data as GoodsEvent
    return goodsIn(present(), data.code) ?? data
  }

  /** Prices change, and membership and coupons depend on who looks. */
  private reload = () =>
    productDetailApi.getEventInfo({ eventCode: this.event.code }, store.dispatch, () =>
      this.quotes.loadCoupons(),
    )

  /** Another choice has other coupons, among them those that the order before it holds. */
  private requote = () => this.quotes.loadCoupons(this.placed.release)

  private moveTo = (provinceCode: string) => this.quotes.loadFreight(provinceCode, this.placed.release)

  btnSpecSelect = (tap: SpecTap): void => {
    if (tapSpec(this.event, tap)) this.requote()
  }

  btnSpecSelectOther = (tap: SpecTap): void => tapAttached(this.event, tap)

  btnSubNum = (step: 1 | -1): void => {
    const selection = selectionIn(present(), this.event)
    if (!selection) return
    const buyNum = selection.buyNum + step
    const refusal = numberRefusal(this.event, selection.buyNum, buyNum, selection.selectStockNum)
    if (refusal) return toast(refusal)
    choose(this.event, { ...selection, buyNum })
    this.requote()
  }

  submit = (): void => {
    if (!d.user) return this.openView('Login')
    const { event } = this
    const selection = selectionIn(present(), event)
    if (!selection) return toast('请选择产品规格')
    const refusal = choiceRefusal(event, selection)
    if (refusal) return toast(refusal)
    const notice = orderNotice(event, selection)
    if (!notice) return void this.order()
    const { title, text, deadline, leave } = notice
    this.noticeTip.current?.subRedContent(deadline)
    this.noticeTip.current?.show(title, text, leave, '确定', this.order, () => {})
  }

  private order = () => this.checkout.order(() => this.place())

  /** Sees to it that the order stands. When it does not, the buyer knows why. */
  private async place(): Promise<boolean> {
    const { event } = this
    const address = await this.destination()
    if (!address) return false
    await this.quotes.settled()
    const selection = selectionIn(present(), event)
    const { figures } = this.checkout
    if (!selection || !figures) return false
    if (figures.freightRefusal) {
      toast(figures.freightRefusal)
      this.quotes.retry()
      return false
    }
    const params = submitOrderParams({
      event,
      selection,
      address,
      coupons: figures.shares,
      vipCouponCodes: figures.member?.codes,
      inviteCode: this.params.clerk_code ?? d.user?.code,
    })
    return this.placed.place(params, orders[orderCall(event.typeCode)], this.reload)
  }

  /** Where the goods go; for goods that nobody sends, whom the seller asks. */
  private async destination(): Promise<ShippingAddress | null> {
    if (!bUserInputAddress(this.event)) return { linkman: d.user?.nickname, phone: d.user?.phone }
    if (this.address.current) return this.address.current.getCurrentAddress()
    toast('物流地址信息错误！')
    return null
  }

  private checkOrderSuccess = () => {
    const { tagCode, merchant, product } = this.event
    const { scene, sceneDT } = this.params
    emit('taskMerchantManage')
    this.changeViewAuto('EventOrderPaySuccess', {
      data: this.placed.code ?? '',
      ...(product.typeCode && { typeCode: product.typeCode, tagCode }),
      merchantCode: merchant?.code ?? null,
      scene,
      sceneDT,
    })
  }

  renderContentView() {
    const { event } = this
    const selection = selectionIn(present(), event)
    const { figures } = this.checkout
    const isSent = bUserInputAddress(event)
    const isCollected = !isSent && getTypeCodeType(event.product.typeCode) === 'EntityProduct'
    return (
      <>
        <OrderPage
          status={this.state.status}
          back={this.getBackView()}
          foot={
            <OrderBar
              total={figures && shownTotal(figures)}
              saved={(figures?.shareDiscount ?? 0) + (figures?.couponDiscount ?? 0)}
              onSubmit={this.submit}
            />
          }
        >
          {isSent && <OrderAddressBlock ref={this.address} onProvince={this.moveTo} />}
          {isCollected && <CollectCard data={event} />}
          {selection && (
            <OrderGoodsCard
              data={event}
              selection={selection}
              btnSpecSelect={this.btnSpecSelect}
              btnSpecSelectOther={this.btnSpecSelectOther}
              btnSubNum={this.btnSubNum}
            />
          )}
          {this.checkout.renderCards(isSent)}
        </OrderPage>
        <TipDialog ref={this.noticeTip} />
        {this.checkout.renderPassword()}
      </>
    )
  }
}
