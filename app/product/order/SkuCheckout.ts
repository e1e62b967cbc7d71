import type { PageState } from '../../component/states/multiStateConfig'
import { isLost } from '../../core/answer'
import type { Failure } from '../../core/call'
import { emit } from '../../core/events'
import { Model } from '../../core/hooks/Model'
import type { Screen } from '../../core/hooks/useScreen'
import { openFor } from '../../core/routing/openFor'
import { withSign } from '../../core/routing/slowOpening'
import { startOpening } from '../../core/routing/startOpening'
import { service } from '../../core/service'
import { configureStore } from '../../core/store'
import { toast } from '../../core/toast'
import type { GoodsEvent } from '../../core/types/goods'
import { type BatchOrder, orderStatus } from '../../core/types/order'
import { memberOrderApi } from '../../order/services/memberOrderApi'
import { balancePayment } from '../../wallet/pay/balancePayment'
import { Cashier } from '../../wallet/pay/Cashier'
import { productCalls } from '../calls'
import { type NewOrderParams, orderCall, type ShippingAddress, submitOrderParams } from '../orderParams'
import { productDetailActions } from '../productDetailActions'
import { choose, present, selectionIn } from '../productState'
import { couponChoice } from './couponChoice'
import { type OrderFigures, orderFigures } from './figures'
import { OrderQuotes } from './OrderQuotes'
import { KEPT_UNPAID, PlacedOrder } from './PlacedOrder'

const orders = service(productCalls)

/** Address, coupons or freight have loaded only after the buyer had pressed the button. */
const TOTAL_CHANGED = '收货地址或价格已更新，请确认后再提交'
const PRICE_UNKNOWN = '获取价格信息失败，请稍后再试'

interface State {
  /** The page is busy while the order is placed and paid. */
  status: PageState
  /** What the balance pays of the placed order, in fen. Each new record asks for the pay password. */
  deduction: { amount: number } | null
}

interface CheckoutPage {
  routeName: string
  screen: Pick<Screen, 'isGone'>
  /** The goods as they are now. */
  event: () => GoodsEvent
  /** User code of whoever the order credits. */
  inviteCode?: () => string | undefined
  /** Shows the page of an order that cannot be paid here any more. */
  showOrder: (orderCode: string) => void
  onPaid: (orderCode: string) => void
}

interface Request {
  /** What the buyer has agreed to. */
  seen?: Partial<Pick<OrderFigures, 'payPrice' | 'provinceCode'>> | null
  address: ShippingAddress
  /** Called when the platform refuses the order because the page shows old data. */
  onStale: () => void
  changes?: Partial<NewOrderParams>
}

/**
 * Prices, coupons, order and payment of one SKU. The page that holds it checks its own form;
 * `CheckoutCards` and `CheckoutPassword` draw the rest.
 */
export class SkuCheckout extends Model<State> {
  readonly quotes: OrderQuotes
  readonly placed: PlacedOrder
  readonly cashier: Cashier
  private isPlacing = false
  private paidCode: string | null = null

  constructor(readonly page: CheckoutPage) {
    super({ status: 'content', deduction: null })
    this.quotes = new OrderQuotes(page.event, page.inviteCode)
    this.placed = new PlacedOrder(page.showOrder)
    this.cashier = new Cashier({
      routeName: page.routeName,
      setLoadStatus: this.setStatus,
      successCallback: (_status, _code, _message, _data, { orderCode }) => this.onPaid(orderCode),
      errorCallback: (...answer) => this.checkOrderError(...answer),
    })
  }

  get figures(): OrderFigures | null {
    return orderFigures(present(), this.page.event(), this.quotes.key)
  }

  setStatus = (status: PageState): void => this.set({ status })

  /** Pays the order that `place` creates. `place` answers false after telling the buyer why it could not. */
  async order(place: () => Promise<boolean>): Promise<void> {
    if (this.isPlacing) return
    this.isPlacing = true
    this.setStatus('loading')
    const isPlaced = (await this.cashier.ensureChannel()) && (await place())
    this.isPlacing = false
    this.setStatus('content')
    if (!isPlaced) return
    // Whoever has left pays nothing.
    if (this.page.screen.isGone) return this.leave()
    const amount = this.figures?.balance
    if (amount) this.set({ deduction: { amount } })
    else this.submitPay()
  }

  /**
   * Creates the order, once its price is known and is the one that the buyer has seen. Answers whether that worked;
   * he is told why not.
   */
  async place({ seen, address, onStale, changes }: Request): Promise<boolean> {
    await this.quotes.settled()
    if (this.page.screen.isGone) return false
    // The store may hold other prices than when the button was pressed.
    const event = this.page.event()
    const selection = selectionIn(present(), event)
    const { figures } = this
    const refusal = figures ? figures.freightRefusal || this.quotes.state.refusal : PRICE_UNKNOWN
    if (refusal) this.quotes.retry()
    const isSeen = figures?.payPrice === seen?.payPrice && figures?.provinceCode === seen?.provinceCode
    if (!selection || !figures || refusal || !isSeen) {
      toast(refusal || TOTAL_CHANGED)
      return false
    }
    const order = submitOrderParams({
      event,
      selection,
      address,
      coupons: figures.shares,
      vipCouponCodes: figures.member?.codes,
      inviteCode: this.page.inviteCode?.(),
    })
    return this.placed.place({ ...order, ...changes }, orders[orderCall(event.typeCode)], onStale)
  }

  /** Forgets the paid order and its coupons, so that the page can place another one. */
  startAnew(): void {
    this.placed.code = null
    this.quotes.codes = null
  }

  leave = (): void => {
    const { code } = this.placed
    if (!code) return
    if (code !== this.paidCode) return toast(KEPT_UNPAID)
    // What he buys next begins with one piece again.
    const event = this.page.event()
    const selection = selectionIn(present(), event)
    if (selection) choose(event, { ...selection, buyNum: 1 })
  }

  chooseCoupons = async (): Promise<void> => {
    const isWanted = startOpening(this)
    if (!(await withSign(this.placed.release(), isWanted)) || !isWanted()) return
    const event = this.page.event()
    const selection = selectionIn(present(), event)
    const { figures } = this
    if (!selection || !figures) return
    const choice = couponChoice(event, selection, figures, this.page.inviteCode?.())
    const codes = await openFor('MerchantProductCouponSelect', choice)
    if (!codes) return
    this.quotes.codes = codes
    this.quotes.loadCoupons()
  }

  /** Lets the balance pay its part, or not. */
  deduct = (data: boolean): void => {
    configureStore().dispatch(productDetailActions.useBalance({ data, code: this.page.event().code }))
  }

  /** Pays. `pin` is the pay password, which is asked for when the balance pays its part. */
  submitPay = async (pin?: string): Promise<void> => {
    const { figures } = this
    const { code: orderCode } = this.placed
    if (!orderCode || !figures) return toast('请稍后再试！')
    const balance = await balancePayment(pin)
    this.cashier.options.data = this.page.event()
    this.cashier.setPrice(figures.payPrice)
    this.cashier.paySubmit('product', { orderCode, ...balance })
  }

  private onPaid(orderCode: string) {
    this.paidCode = orderCode
    emit('taskMerchantManage')
    this.page.onPaid(orderCode)
  }

  /** The balance may have paid all although the answer was lost: whoever buys again would pay twice. */
  private async findPayment(orderCode: string) {
    const { data } = await memberOrderApi.getUserOrderDetail({ orderCodes: orderCode })
    const order = data as BatchOrder | null
    // A further tap may have found it first.
    if (this.placed.code !== orderCode) return
    if (!order) return toast('支付结果确认中，请稍后查看')
    if (order.status > orderStatus.unpaid) {
      toast('支付成功')
      this.onPaid(orderCode)
    }
  }

  /** An order that has changed meanwhile, or costs something else, shows its own page. */
  private checkOrderError: Failure = (_status, resultCode, message) => {
    this.setStatus('content')
    const { code: orderCode } = this.placed
    if (!orderCode) return
    if (isLost({ success: false, resultCode }) && !this.cashier.state.totalPrice) this.findPayment(orderCode)
    if (resultCode === 'wechat.error') toast(`${message}，订单已保留在“待支付”`)
    if (!['status_error', 'amount.changed'].includes(resultCode)) return
    this.placed.code = null
    this.page.showOrder(orderCode)
  }
}
