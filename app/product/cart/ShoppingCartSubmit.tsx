import { useRef, useState } from 'react'
import { type PageState, PageStatus } from '../../component/states/multiStateConfig'
import { isLost } from '../../core/answer'
import { cartCalls } from '../../core/calls/cart'
import { dialogs } from '../../core/dialog'
import { emit } from '../../core/events'
import { useChange, useListen, useMount, useUnmount } from '../../core/hooks/lifetime'
import { useModel } from '../../core/hooks/Model'
import { useLatest } from '../../core/hooks/useLatest'
import { useScreen } from '../../core/hooks/useScreen'
import { changeViewAuto, openView } from '../../core/routing/open'
import { openFor } from '../../core/routing/openFor'
import { service } from '../../core/service'
import { toast } from '../../core/toast'
import type { CartPayment } from '../../core/types/payment'
import { AlertDialog } from '../../core/utils/alerts'
import { BalancePassword, type BalancePasswordHandle } from '../../wallet/pay/BalancePassword'
import { balancePayment } from '../../wallet/pay/balancePayment'
import { useCashier } from '../../wallet/pay/Cashier'
import { PayTypeCashier } from '../../wallet/pay/PayTypeCashier'
import { ShoppingAddressBar, type ShoppingAddressHandle } from '../address/ShoppingAddressBar'
import { OrderBar } from '../order/OrderBar'
import { OrderPage, OrderPageCard } from '../order/OrderPage'
import { KEPT_UNPAID } from '../order/PlacedOrder'
import { statusMessage } from '../purchaseCheck'
import { CheckoutQuotes } from './CheckoutQuotes'
import { CheckoutTotals } from './CheckoutTotals'
import { cartPayment, cartsToPay, paidOrdersTab } from './cartPayment'
import { type CartCheckoutData, merchantOf } from './checkout'
import { undeliveredLines } from './checkoutFreight'
import type { CheckoutItem } from './checkoutItem'
import { checkoutNotice } from './checkoutNotice'
import {
  checkoutTotal,
  couponCarts,
  couponPriceBase,
  couponPriceTotal,
  deductible,
  isMemberOf,
  PRICE_FAILED,
  PRICE_LOADING,
} from './checkoutTotal'
import { DeductionRow } from './DeductionRow'
import { ProductPopup } from './ProductPopup'
import { StoreOrderCard } from './StoreOrderCard'

export interface ShoppingCartSubmitParams {
  data: CartCheckoutData
}

const ROUTE = 'ShoppingCartSubmit'
const CHANGED = ['amount.changed', 'cart.changed']

const { cart_list } = service(cartCalls)

/** Orders what was ticked in the cart, over all stores, and pays it at once. */
export default function ShoppingCartSubmit({ data }: ShoppingCartSubmitParams) {
  const { logistics, bCustomerInfo, totalPrice, totalDiscount } = data
  const screen = useScreen()
  const addressBar = useRef<ShoppingAddressHandle>(null)
  const password = useRef<BalancePasswordHandle>(null)
  const [status, setStatus] = useState<PageState>(PageStatus.content)
  /** The goods that the sheet lists. */
  const [listed, setListed] = useState<CheckoutItem[] | null>(null)
  /** Whether the buyer wants the member balances to pay their part. */
  const [wantsDeduction, setWantsDeduction] = useState(false)
  const [{ stores, calculations, address, status: quoting }, quotes] = useModel(
    () => new CheckoutQuotes(data.merchantData),
  )
  const usesDeduction = useLatest(wantsDeduction)
  /** Whether the orders exist. The same lines cannot be ordered again. */
  const isOrdered = useRef(false)
  /** The next screen shows what has become of the orders. */
  const isShown = useRef(false)
  /** Whether the answer to a payment was lost. Its orders may exist, and have then taken their lines out of the cart. */
  const isUncertain = useRef(false)
  const findOrders = async () => {
    if (!isUncertain.current) return
    const { success, data } = await cart_list()
    const wanted = cartsToPay(quotes.state.stores).map(({ cartId }) => cartId)
    isOrdered.current = success && !data.some(({ id }) => wanted.includes(id))
  }

  useMount(() => quotes.load())
  useChange(calculations, () => {
    if (!deductible(calculations)) setWantsDeduction(false)
  })
  useListen('memberPayRechargeSuccess', async () => {
    await quotes.keepCoupons()
    setWantsDeduction(deductible(quotes.state.calculations) > 0)
  })

  const cashier = useCashier({
    routeName: ROUTE,
    setLoadStatus: setStatus,
    submitCallback: () => {
      isOrdered.current = true
      if (screen.isGone) toast(KEPT_UNPAID)
    },
    successCallback: (_status, _code, _message, paid, { carts }: CartPayment) => {
      isShown.current = true
      emit('taskMerchantManage')
      const tabName = paidOrdersTab(quotes.state.stores, carts)
      screen.whenOnTop(() => changeViewAuto('CartPaySuccess', { data: paid, tabName }))
    },
    // The cart shows what has changed since the lines were ticked.
    errorCallback: async (_status, resultCode) => {
      if (isLost({ success: false, resultCode })) isUncertain.current = true
      if (!isOrdered.current) await findOrders()
      if (screen.isGone) return isOrdered.current && toast(KEPT_UNPAID)
      if (isOrdered.current) return screen.whenOnTop(openOrders)
      emit('shoppingCartSubmit')
      if (CHANGED.includes(resultCode) || statusMessage(resultCode)) screen.exitView()
      else quotes.load()
    },
  })

  useUnmount(() => isOrdered.current && !isShown.current && toast(KEPT_UNPAID))

  /** Opens the buyer's new orders, which wait for their payment unless the balances have paid all. */
  const openOrders = () => {
    isShown.current = true
    emit('taskMerchantManage')
    changeViewAuto('CustomerOrderManager', cashier.state.totalPrice ? { tabName: 'orderUserUnPayCount' } : {})
  }

  /** The present total. It may have changed since the last render while a question was open. */
  const totalNow = () => checkoutTotal(quotes.state.stores, quotes.state.calculations, usesDeduction.current)

  /** Why nothing can be paid now; "" when it can. */
  const refusalNow = (): string => {
    const now = quotes.state
    if (logistics && !now.address?.provinceCode) return '请选择收货地址！'
    if (now.status === 'loading') return PRICE_LOADING
    if (now.status === 'failed') return PRICE_FAILED
    return cartsToPay(now.stores).length ? '' : '订单数据有错，请退出当前页后重试！'
  }

  const submit = async (pin?: string) => {
    setStatus(PageStatus.loading)
    const refusal = (await addressBar.current?.renew()) || refusalNow()
    if (screen.isGone) return
    setStatus(PageStatus.content)
    if (refusal) return toast(refusal)
    const now = quotes.state
    const payment = cartPayment(now.stores, now.calculations, now.address)
    const balance = await balancePayment(pin)
    cashier.setPrice(totalNow().payPrice)
    cashier.paySubmit('shopping', { ...payment, ...balance })
  }

  const remind = (pin?: string) => {
    const notice = checkoutNotice(quotes.state.stores)
    if (!notice) submit(pin)
    // A quick second tap finds the question already asked.
    else if (!dialogs().length) AlertDialog('支付提醒', notice, () => submit(pin), null, '继续支付', '返回')
  }

  const pay = async () => {
    if (isOrdered.current) return openOrders()
    if (!quotes.state.address) await addressBar.current?.ensure()
    const refusal = refusalNow()
    const { balance } = totalNow()
    if (quotes.state.status === 'failed') quotes.load()
    if (refusal) toast(refusal)
    else if (balance) password.current?.ask(balance)
    else remind()
  }

  const openDeductions = () => {
    const deductions = stores.flatMap(store => {
      const calculation = calculations[store.storeCode]
      const merchant = merchantOf(store)
      return merchant && isMemberOf(calculation) ? [{ merchant, amount: deductible({ calculation }) }] : []
    })
    openView('BalanceDeductionDeatil', { deductions })
  }

  const chooseCoupons = async (storeCode: string) => {
    const store = stores.find(one => one.storeCode === storeCode)
    const codes = await openFor('ShoppingCartCouponSelect', {
      storeCode,
      couponCalculationMap: couponCarts(stores),
      noLogisticsIdMap: undeliveredLines(stores),
      storeCouponSelectMap: calculations,
      provinceCode: address?.provinceCode ?? null,
      priceYuan: store && couponPriceBase(store),
    })
    if (codes) quotes.chooseCoupons(codes, storeCode)
  }

  const hasAddress = Boolean(address?.provinceCode)
  return (
    <>
      <OrderPage
        status={status}
        foot={
          <>
            {Object.values(calculations).some(isMemberOf) && (
              <DeductionRow
                balanceTotal={deductible(calculations)}
                isUsed={wantsDeduction}
                onChange={() => setWantsDeduction(!wantsDeduction)}
                onDetail={openDeductions}
              />
            )}
            <OrderBar
              total={
                quoting === 'ready' ? checkoutTotal(stores, calculations, wantsDeduction).payPrice : null
              }
              saved={totalDiscount + couponPriceTotal(calculations)}
              onSubmit={pay}
            />
          </>
        }
      >
        {(logistics || bCustomerInfo) && (
          <ShoppingAddressBar
            ref={addressBar}
            tips={logistics ? '请添加收货地址' : '请添加联系人'}
            onAddress={quotes.moveTo}
          />
        )}
        <OrderPageCard>
          <PayTypeCashier cashier={cashier} showIcon={false} showText />
        </OrderPageCard>
        {stores.map(store => (
          <StoreOrderCard
            key={store.storeCode}
            store={store}
            hasAddress={hasAddress}
            calculation={calculations[store.storeCode]}
            onGoods={setListed}
            onPlaces={({ service, fresh }) =>
              openView('ShoppingCartSubmitAddress', { data: [...service, ...fresh] })
            }
            onCoupons={chooseCoupons}
          />
        ))}
        <CheckoutTotals
          stores={stores}
          hasAddress={hasAddress}
          totalPrice={totalPrice}
          totalDiscount={totalDiscount}
        />
      </OrderPage>
      <ProductPopup items={listed} onClose={() => setListed(null)} />
      <BalancePassword ref={password} routeName={ROUTE} setLoadStatus={setStatus} onPassword={remind} />
    </>
  )
}
