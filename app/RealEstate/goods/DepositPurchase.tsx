import type { ReactNode } from 'react'
import { Component } from 'react'
import type { PageState } from '../../component/states/multiStateConfig'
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
import { SkuCheckout } from '../../product/order/SkuCheckout'
import { orderCall, submitOrderParams } from '../../product/orderParams'
import { present, selectionIn } from '../../product/productState'
import { dataRefusal, depositOf, saleRefusal } from './deposit'
import { EstateBuyerForm } from './EstateBuyerForm'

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
  private checkout: SkuCheckout = new SkuCheckout({
    routeName: 'RealEstateGoodDetail',
    event: () => this.props.event,
    redraw: () => this.forceUpdate(),
    setStatus: status => this.props.setLoadStatus(status),
    showOrder: orderCode => open('CustomerOrderDetail', { orderCode }),
    onPaid: () => this.checkOrderSuccess(),
  })
  private quotes = this.checkout.quotes
  private placed = this.checkout.placed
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

  private btnBuyBottomView = () => {
    if (!d.user) return open('Login')
    const { event } = this.props
    const refusals = [saleRefusal(event), dataRefusal(event, this.state.linkman, this.state.phone)].filter(
      Boolean,
    )
    if (refusals.length) return toast(refusals.join('\n'))
    this.checkout.order(() => this.addOrder())
  }

  /** Sees to it that the order stands: an unchanged form keeps the one that it has made. */
  private async addOrder(): Promise<boolean> {
    const { event, clerk_code, onStale } = this.props
    await this.quotes.settled()
    if (!this.checkout.figures) await this.getCoupon()
    const selection = selectionIn(present(), event)
    const { figures } = this.checkout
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

  render() {
    const { event, children } = this.props
    const { figures } = this.checkout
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
        {this.checkout.renderCards(false)}
      </EstateBuyerForm>
    )
    return (
      <>
        {children(form)}
        {this.checkout.renderPassword(`向汀岚云集平台${event.merchant?.name ?? ''}商家购买支付`)}
      </>
    )
  }
}
