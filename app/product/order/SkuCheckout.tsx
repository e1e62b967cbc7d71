import { createRef, type ReactNode } from 'react'
import type { PageState } from '../../component/states/multiStateConfig'
import type { Failure } from '../../core/call'
import { openFor } from '../../core/routing/openFor'
import { configureStore } from '../../core/store'
import { toast } from '../../core/toast'
import type { GoodsEvent } from '../../core/types/goods'
import { BalancePassword, type BalancePasswordHandle } from '../../wallet/pay/BalancePassword'
import { balancePayment } from '../../wallet/pay/balancePayment'
import { Cashier } from '../../wallet/pay/Cashier'
import { PayTypeCashier } from '../../wallet/pay/PayTypeCashier'
import { productDetailActions } from '../productDetailActions'
import { present, selectionIn } from '../productState'
import { couponChoice } from './couponChoice'
import { type OrderFigures, orderFigures } from './figures'
import { OrderCard } from './OrderPage'
import { OrderQuotes } from './OrderQuotes'
import { PlacedOrder } from './PlacedOrder'
import { PriceCard } from './PriceCard'

interface CheckoutPage {
  routeName: string
  event: () => GoodsEvent
  setStatus: (status: PageState) => void
  /** Shows the page of an order that cannot be paid here any more. */
  showOrder: (orderCode: string) => void
  onPaid: () => void
}

/**
 * Prices, coupons and payment of one SKU. The page that holds it draws the `quotes` with `useModel`, checks its own
 * form and places the order.
 */
export class SkuCheckout {
  readonly quotes: OrderQuotes
  readonly placed: PlacedOrder
  private password = createRef<BalancePasswordHandle>()
  private cashier: Cashier
  private isPlacing = false

  constructor(private page: CheckoutPage) {
    this.quotes = new OrderQuotes(page.event)
    this.placed = new PlacedOrder(page.showOrder)
    this.cashier = new Cashier({
      routeName: page.routeName,
      setLoadStatus: page.setStatus,
      successCallback: page.onPaid,
      errorCallback: (...answer) => this.checkOrderError(...answer),
    })
  }

  get figures(): OrderFigures | null {
    const event = this.page.event()
    return event.product ? orderFigures(present(), event) : null
  }

  /** Pays the order that `place` creates. `place` answers false after telling the buyer why it could not. */
  async order(place: () => Promise<boolean>): Promise<void> {
    if (this.isPlacing) return
    this.isPlacing = true
    this.page.setStatus('loading')
    const isPlaced = (await this.cashier.ensureChannel()) && (await place())
    this.isPlacing = false
    this.page.setStatus('content')
    if (!isPlaced) return
    const balance = this.figures?.balance
    if (balance) this.password.current?.ask(balance)
    else this.submitPay()
  }

  private chooseCoupons = async () => {
    if (!(await this.placed.release())) return
    const event = this.page.event()
    const selection = selectionIn(present(), event)
    const { figures } = this
    if (!selection || !figures) return
    const codes = await openFor('MerchantProductCouponSelect', couponChoice(event, selection, figures))
    if (!codes) return
    this.quotes.codes = codes
    this.quotes.loadCoupons()
  }

  private useBalance = (data: boolean) => {
    configureStore().dispatch(productDetailActions.useBalance({ data, code: this.page.event().code }))
  }

  /** Pays. `pin` is the pay password, which is asked for when the balance pays its part. */
  private submitPay = async (pin?: string) => {
    const { figures } = this
    const { code: orderCode } = this.placed
    if (!orderCode || !figures) return toast('请稍后再试！')
    const balance = await balancePayment(pin)
    this.cashier.options.data = this.page.event()
    this.cashier.setPrice(figures.payPrice)
    this.cashier.paySubmit('product', { orderCode, ...balance })
  }

  /** An order that has changed meanwhile, or costs something else, shows its own page. */
  private checkOrderError: Failure = (_status, resultCode) => {
    this.page.setStatus('content')
    const { code: orderCode } = this.placed
    if (!orderCode || !['status_error', 'amount.changed'].includes(resultCode)) return
    this.placed.code = null
    this.page.showOrder(orderCode)
  }

  /** The price and the ways to pay it. Goods that are sent show their freight. */
  renderCards(isSent: boolean): ReactNode {
    const { figures } = this
    return (
      <>
        {figures && (
          <PriceCard
            figures={figures}
            isWaiting={this.quotes.state.isWaiting}
            isSent={isSent}
            onCoupons={this.chooseCoupons}
            onBalance={this.useBalance}
          />
        )}
        <OrderCard>
          <PayTypeCashier cashier={this.cashier} showIcon={false} showText />
        </OrderCard>
      </>
    )
  }

  /** The sheet of the pay password, which stands beside the page. */
  renderPassword(payType?: string): ReactNode {
    return (
      <BalancePassword
        ref={this.password}
        routeName={this.page.routeName}
        payType={payType}
        setLoadStatus={this.page.setStatus}
        onPassword={this.submitPay}
      />
    )
  }
}
