import { createRef } from 'react'
import { type PageState, PageStatus } from '../../component/states/multiStateConfig'
import type { Failure } from '../../core/call'
import { emit } from '../../core/events'
import { toast } from '../../core/toast'
import { AlertDialog } from '../../core/utils/alerts'
import { BaseScreen } from '../../shell/BaseScreen'
import { BalancePassword, type BalancePasswordHandle } from '../../wallet/pay/BalancePassword'
import { balancePayment } from '../../wallet/pay/balancePayment'
import { Cashier } from '../../wallet/pay/Cashier'
import { PayTypeCashier } from '../../wallet/pay/PayTypeCashier'
import { ShoppingAddressBar, type ShoppingAddressHandle } from '../address/ShoppingAddressBar'
import { OrderBar } from '../order/OrderBar'
import { OrderCard, OrderPage } from '../order/OrderPage'
import { CheckoutQuotes } from './CheckoutQuotes'
import { CheckoutTotals } from './CheckoutTotals'
import { cartPayment, cartsToPay } from './cartPayment'
import { type CartCheckoutData, type CartStoreOrder, merchantOf } from './checkout'
import { undeliveredLines } from './checkoutFreight'
import { checkoutNotice } from './checkoutNotice'
import { checkoutTotal, couponCarts, couponPriceTotal, deductible, isMemberOf } from './checkoutTotal'
import { DeductionRow } from './DeductionRow'
import { ProductPopup } from './ProductPopup'
import { StoreOrderCard } from './StoreOrderCard'

export interface ShoppingCartSubmitParams {
  data: CartCheckoutData
}

interface State {
  status: PageState
  /** The member balances pay their part. */
  bSelectDeduction: boolean
}

const ROUTE = 'ShoppingCartSubmit'
const CHANGED = ['amount.changed', 'cart.changed']

/** Orders what was ticked in the cart, over all stores, and pays it at once. */
export default class ShoppingCartSubmit extends BaseScreen<ShoppingCartSubmitParams, State> {
  state: State = { status: PageStatus.content, bSelectDeduction: false }
  private quotes = new CheckoutQuotes(this.data.merchantData, () => this.followQuotes())
  private productPopup = createRef<ProductPopup>()
  private addressBar = createRef<ShoppingAddressHandle>()
  private cashier = new Cashier({
    routeName: ROUTE,
    setLoadStatus: status => this.setStatus(status),
    successCallback: (...answer) => this.checkOrderSuccess(...answer),
    errorCallback: (...answer) => this.checkOrderError(...answer),
    submitCallback: () => this.submitOrderSuccess(),
  })
  private password = createRef<BalancePasswordHandle>()
  /** The orders stand: the same lines cannot be sent again. */
  private isOrdered = false

  private get data(): CartCheckoutData {
    return this.params.data!
  }

  componentDidMount() {
    this.listen('memberPayRechargeSuccess', this.RechargeSuccess)
    this.quotes.load()
  }

  private followQuotes() {
    const canDeduct = deductible(this.quotes.calculations) > 0
    this.setState(({ bSelectDeduction }) => ({ bSelectDeduction: bSelectDeduction && canDeduct }))
  }

  private RechargeSuccess = async () => {
    await this.quotes.reload()
    this.setState({ bSelectDeduction: deductible(this.quotes.calculations) > 0 })
  }

  private btnSelectDeduction = () =>
    this.setState(({ bSelectDeduction }) => ({ bSelectDeduction: !bSelectDeduction }))

  private openDeductionDetail = () => {
    const { stores, calculations } = this.quotes
    const deductions = stores.flatMap(store => {
      const calculation = calculations[store.storeCode]
      const merchant = merchantOf(store)
      return merchant && isMemberOf(calculation) ? [{ merchant, amount: deductible({ calculation }) }] : []
    })
    this.openView('BalanceDeductionDeatil', { deductions })
  }

  private openPlaces = ({ service }: CartStoreOrder) =>
    this.openView('ShoppingCartSubmitAddress', { data: service })

  private openSelectCoupon = (storeCode: string) => {
    const { stores, calculations, address, chooseCoupons } = this.quotes
    this.openView('ShoppingCartCouponSelect', {
      storeCode,
      couponCalculationMap: couponCarts(stores),
      noLogisticsIdMap: undeliveredLines(stores),
      storeCouponSelectMap: calculations,
      couponSelectOnPress: chooseCoupons,
      provinceCode: address?.provinceCode ?? null,
    })
  }

  private get total() {
    const { stores, calculations } = this.quotes
    return checkoutTotal(stores, calculations, this.state.bSelectDeduction)
  }

  /** Why nothing can be paid now; "" when it can. */
  private get refusal(): string {
    const { address, stores, status } = this.quotes
    if (this.data.logistics && !address?.provinceCode) return '请选择收货地址！'
    if (status === 'loading') return '正在计算价格，请稍候'
    if (status === 'failed') return '价格计算失败，正在重新计算'
    return cartsToPay(stores).length ? '' : '订单数据有错，请退出当前页后重试！'
  }

  private btnPay = async () => {
    if (this.isOrdered) return this.openUnpaid()
    if (!this.quotes.address) await this.addressBar.current?.ensure()
    const { refusal, total } = this
    if (this.quotes.status === 'failed') this.quotes.load()
    if (refusal) toast(refusal)
    else if (total.balance) this.password.current?.ask(total.balance)
    else this.remind()
  }

  private remind = (pin?: string) => {
    const notice = checkoutNotice(this.quotes.stores)
    if (notice) AlertDialog('支付提醒', notice, () => this.submit(pin), null, '继续支付', '返回')
    else this.submit(pin)
  }

  private submit = async (pin?: string) => {
    const { stores, calculations, address } = this.quotes
    const balance = await balancePayment(pin)
    this.cashier.setPrice(this.total.payPrice)
    this.cashier.paySubmit('shopping', {
      ...cartPayment(stores, calculations, address),
      ...balance,
    })
  }

  private submitOrderSuccess = () => {
    this.isOrdered = true
  }

  private checkOrderSuccess = (_status: number, _code: string, _message: string, data: unknown) => {
    emit('taskMerchantManage')
    this.changeViewAuto('CartPaySuccess', { data })
  }

  /** What was ordered waits for its payment among the buyer's orders. */
  private openUnpaid = () => {
    emit('taskMerchantManage')
    this.changeViewAuto('CustomerOrderManager', { tabName: 'orderUserUnPayCount' })
  }

  /** What has changed since the lines were ticked shows in the cart. */
  private checkOrderError: Failure = (_status, resultCode) => {
    if (this.isOrdered) return this.openUnpaid()
    emit('shoppingCartSubmit')
    if (CHANGED.includes(resultCode)) this.exitView()
    else this.quotes.load()
  }

  private setStatus = (status: PageState) => this.setState({ status })

  private renderFoot() {
    const { calculations, status } = this.quotes
    return (
      <>
        {Object.values(calculations).some(isMemberOf) && (
          <DeductionRow
            balanceTotal={deductible(calculations)}
            isUsed={this.state.bSelectDeduction}
            onChange={this.btnSelectDeduction}
            onDetail={this.openDeductionDetail}
          />
        )}
        <OrderBar
          total={status === 'ready' ? this.total.payPrice : null}
          saved={this.data.totalDiscount + couponPriceTotal(calculations)}
          onSubmit={this.btnPay}
        />
      </>
    )
  }

  renderContentView() {
    const { logistics, bCustomerInfo, totalPrice, totalDiscount } = this.data
    const { stores, calculations, address } = this.quotes
    const hasAddress = Boolean(address?.provinceCode)
    return (
      <>
        <OrderPage status={this.state.status} back={this.getBackView()} foot={this.renderFoot()}>
          {(logistics || bCustomerInfo) && (
            <ShoppingAddressBar
              ref={this.addressBar}
              tips={logistics ? '请添加收货地址' : '请添加联系人'}
              addressCallBack={this.quotes.moveTo}
            />
          )}
          <OrderCard>
            <PayTypeCashier cashier={this.cashier} showIcon={false} showText />
          </OrderCard>
          {stores.map(store => (
            <StoreOrderCard
              key={store.storeCode}
              store={store}
              hasAddress={hasAddress}
              calculation={calculations[store.storeCode]}
              onGoods={items => this.productPopup.current?.show(items)}
              onPlaces={this.openPlaces}
              onCoupons={this.openSelectCoupon}
            />
          ))}
          <CheckoutTotals
            stores={stores}
            hasAddress={hasAddress}
            totalPrice={totalPrice}
            totalDiscount={totalDiscount}
          />
        </OrderPage>
        <ProductPopup ref={this.productPopup} />
        <BalancePassword
          ref={this.password}
          routeName={ROUTE}
          setLoadStatus={this.setStatus}
          onPassword={this.remind}
        />
      </>
    )
  }
}
