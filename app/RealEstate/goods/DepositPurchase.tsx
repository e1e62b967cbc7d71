import type { ReactNode } from 'react'
import { Component, createRef } from 'react'
import type { PageState } from '../../component/states/multiStateConfig'
import type { Failure } from '../../core/call'
import { listen } from '../../core/events'
import { open } from '../../core/routing/open'
import { service } from '../../core/service'
import { d } from '../../core/state'
import { configureStore } from '../../core/store'
import { toast } from '../../core/toast'
import type { GoodsEvent } from '../../core/types/goods'
import { ON_SHELF } from '../../core/types/source'
import { productCalls } from '../../product/calls'
import { loadChoice } from '../../product/detail/loadChoice'
import { couponChoice } from '../../product/order/couponChoice'
import { orderFigures } from '../../product/order/figures'
import { OrderCard } from '../../product/order/OrderPage'
import { OrderQuotes } from '../../product/order/OrderQuotes'
import { PlacedOrder } from '../../product/order/PlacedOrder'
import { PriceCard } from '../../product/order/PriceCard'
import { orderCall, submitOrderParams } from '../../product/orderParams'
import { productDetailActions } from '../../product/productDetailActions'
import { present, selectionIn } from '../../product/productState'
import { BalancePassword } from '../../wallet/pay/BalancePassword'
import { balancePayment } from '../../wallet/pay/balancePayment'
import { PayTypeCashier } from '../../wallet/pay/PayTypeCashier'
import { dataRefusal, depositOf, saleRefusal } from './deposit'
import { EstateBuyerForm } from './EstateBuyerForm'

const ROUTE = 'RealEstateGoodDetail'
const orders = service(productCalls)
const store = configureStore()

interface Props {
  event: GoodsEvent
  /** The card holder who is credited. */
  clerk_code?: string
  setLoadStatus: (status: PageState) => void
  /** Stock, price or coupons may have changed. */
  onStale: () => void
  /** Draws the page around the form; the sheet of the pay password lies over it. */
  children: (form: ReactNode) => ReactNode
}

interface State {
  linkman: string
  phone: string
}

const ownContact = (): State => ({ linkman: d.user?.nickname ?? '', phone: d.user?.phone ?? '' })

/** Orders one unit of real-estate goods and pays its deposit. */
export class DepositPurchase extends Component<Props, State> {
  state = ownContact()
  private quotes = new OrderQuotes(
    () => this.props.event,
    () => this.forceUpdate(),
  )
  private placed = new PlacedOrder(orderCode => open('CustomerOrderDetail', { orderCode }))
  private password = createRef<BalancePassword>()
  private thirdPay = createRef<PayTypeCashier>()
  private isPlacing = false
  private releases: (() => void)[] = []

  componentDidMount() {
    this.releases = [
      store.subscribe(() => this.forceUpdate()),
      listen('onLoginSuccess', () => this.setState(ownContact())),
    ]
    this.quotes.loadFreight('')
    this.getCoupon()
  }

  componentDidUpdate({ event }: Props) {
    // A standing order holds its coupons: asking now would drop them from the amount.
    if (event !== this.props.event && !this.placed.code) this.getCoupon()
  }

  componentWillUnmount() {
    for (const release of this.releases) release()
  }

  private getCoupon = () => this.quotes.loadCoupons(() => loadChoice(this.props.event))

  private get figures() {
    return this.props.event.product ? orderFigures(present(), this.props.event) : null
  }

  private chooseCoupons = async () => {
    const { event } = this.props
    if (!(await this.placed.release())) return
    const selection = selectionIn(present(), event)
    const { figures } = this
    if (!selection || !figures) return
    open('MerchantProductCouponSelect', couponChoice(event, selection, figures, this.quotes))
  }

  private useBalance = (data: boolean) => {
    store.dispatch(productDetailActions.useBalance({ data, code: this.props.event.code }))
  }

  private btnBuyBottomView = async () => {
    if (!d.user) return open('Login')
    const { event, setLoadStatus } = this.props
    const refusals = [saleRefusal(event), dataRefusal(event, this.state.linkman, this.state.phone)].filter(
      Boolean,
    )
    if (refusals.length) return toast(refusals.join('\n'))
    if (this.isPlacing) return
    this.isPlacing = true
    setLoadStatus('loading')
    const isPlaced = await this.addOrder()
    this.isPlacing = false
    setLoadStatus('content')
    if (!isPlaced) return
    const balance = this.figures?.balance
    if (balance) this.password.current?.ask(balance)
    else this.submitPay()
  }

  /** Sees to it that the order stands: an unchanged form keeps the one that it has made. */
  private async addOrder(): Promise<boolean> {
    const { event, clerk_code, onStale } = this.props
    if (!(await this.thirdPay.current?.ensureChannel())) return false
    await this.quotes.settled()
    if (!this.figures) await this.getCoupon()
    const selection = selectionIn(present(), event)
    const { figures } = this
    if (!selection || !figures) {
      toast('获取价格信息失败，请稍后再试')
      return false
    }
    const choice = {
      event,
      selection,
      address: this.state,
      memo: '',
      coupons: figures.shares,
      vipCouponCodes: figures.member?.codes,
      inviteCode: clerk_code ?? d.user?.code,
    }
    const params = { ...submitOrderParams(choice), productName: event.title }
    return this.placed.place(params, orders[orderCall(event.typeCode)], onStale)
  }

  private submitPay = async (pin?: string) => {
    const { figures } = this
    const { code: orderCode } = this.placed
    const balance = await balancePayment(pin)
    const cashier = this.thirdPay.current
    if (!cashier || !orderCode || !figures) return toast('请稍后再试！')
    cashier.setPrice(figures.payPrice)
    cashier.paySubmit('product', { orderCode, ...balance })
  }

  private checkOrderSuccess = () => {
    const { event, onStale } = this.props
    const { typeCode } = event.product
    open('EventOrderPaySuccess', {
      data: this.placed.code ?? '',
      ...(typeCode && { typeCode, tagCode: event.tagCode }),
    })
    this.placed.code = null
    this.quotes.codes = null
    onStale()
  }

  /** An order that has changed meanwhile, or costs something else, shows its own page. */
  private checkOrderError: Failure = (_status, resultCode) => {
    this.props.setLoadStatus('content')
    const { code: orderCode } = this.placed
    if (!orderCode || !['status_error', 'amount.changed'].includes(resultCode)) return
    this.placed.code = null
    open('CustomerOrderDetail', { orderCode })
  }

  render() {
    const { event, setLoadStatus, children } = this.props
    const { figures } = this
    const form = (
      <EstateBuyerForm
        nameValue={this.state.linkman}
        phoneValue={this.state.phone}
        pressOnChangeNameText={linkman => this.setState({ linkman })}
        pressOnChangePhoneText={phone => this.setState({ phone })}
        price={depositOf(event) && (figures?.payPrice ?? depositOf(event))}
        isGrey={event.status !== ON_SHELF}
        payButton={this.btnBuyBottomView}
      >
        {figures && (
          <PriceCard
            figures={figures}
            isWaiting={this.quotes.isWaiting}
            isSent={false}
            onCoupons={this.chooseCoupons}
            onBalance={this.useBalance}
          />
        )}
        <OrderCard>
          <PayTypeCashier
            ref={this.thirdPay}
            routeName={ROUTE}
            data={event}
            showIcon={false}
            showText
            setLoadStatus={setLoadStatus}
            successCallback={this.checkOrderSuccess}
            errorCallback={this.checkOrderError}
          />
        </OrderCard>
      </EstateBuyerForm>
    )
    return (
      <>
        {children(form)}
        <BalancePassword
          ref={this.password}
          routeName={ROUTE}
          payType={`向汀岚云集平台${event.merchant?.name ?? ''}商家购买支付`}
          setLoadStatus={setLoadStatus}
          onPassword={this.submitPay}
        />
      </>
    )
  }
}
