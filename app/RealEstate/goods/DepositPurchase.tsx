import { type ReactNode, useRef, useState } from 'react'
import { useSelector } from 'react-redux'
import type { PageState } from '../../component/states/multiStateConfig'
import { useChange, useListen, useMount } from '../../core/hooks/lifetime'
import { useModel } from '../../core/hooks/Model'
import { useFields } from '../../core/hooks/useFields'
import { open } from '../../core/routing/open'
import { service } from '../../core/service'
import { d } from '../../core/state'
import type { State } from '../../core/store'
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

interface Props {
  event: GoodsEvent
  /** The card holder who is credited with the order. */
  clerk_code?: string
  setLoadStatus: (status: PageState) => void
  /** Runs when stock, price or coupons may have changed. */
  onStale: () => void
  /** Renders the page around the form; the sheet of the pay password lies over it. */
  children: (form: ReactNode) => ReactNode
}

const ownContact = () => ({ linkman: d.user?.nickname ?? '', phone: d.user?.phone ?? '' })

/** Orders one unit of real-estate goods and pays its deposit. */
export function DepositPurchase({ event, clerk_code, setLoadStatus, onStale, children }: Props) {
  const [contact, changeContact] = useFields(ownContact)
  // The checkout reads prices, choice and coupons from the store, whose changes render the form again.
  useSelector((state: State) => state)
  /** The checkout outlives a render, and reads the present props here. */
  const latest = useRef({ event, onStale })
  latest.current = { event, onStale }

  const [checkout] = useState(() => {
    const showPaid = () => {
      const { event: paid, onStale: reload } = latest.current
      const { typeCode } = paid.product
      open('EventOrderPaySuccess', {
        data: created.placed.code ?? '',
        ...(typeCode && { typeCode, tagCode: paid.tagCode }),
      })
      created.placed.code = null
      created.quotes.codes = null
      reload()
    }
    const created: SkuCheckout = new SkuCheckout({
      routeName: 'RealEstateGoodDetail',
      event: () => latest.current.event,
      setStatus: setLoadStatus,
      showOrder: orderCode => open('CustomerOrderDetail', { orderCode }),
      onPaid: showPaid,
    })
    return created
  })
  const { placed, figures } = checkout
  const [, quotes] = useModel(checkout.quotes)

  const loadCoupons = () => quotes.loadCoupons(() => loadChoice(latest.current.event))
  useMount(() => {
    quotes.loadFreight('')
    loadCoupons()
  })
  // A standing order holds its coupons: asking now would drop them from the amount.
  useChange(event, () => !placed.code && loadCoupons())
  useListen('onLoginSuccess', () => changeContact(ownContact()))

  /** Places the order, unless the unchanged form has placed it already. Answers whether it stands. */
  const place = async (): Promise<boolean> => {
    await quotes.settled()
    if (!checkout.figures) await loadCoupons()
    const selection = selectionIn(present(), event)
    const { figures: priced } = checkout
    if (!selection || !priced) {
      toast('获取价格信息失败，请稍后再试')
      return false
    }
    const order = submitOrderParams({
      event,
      selection,
      address: contact,
      memo: '',
      coupons: priced.shares,
      vipCouponCodes: priced.member?.codes,
      inviteCode: clerk_code ?? d.user?.code,
    })
    return placed.place({ ...order, productName: event.title }, orders[orderCall(event.typeCode)], onStale)
  }

  const submit = () => {
    if (!d.user) return open('Login')
    const refusals = [saleRefusal(event), dataRefusal(event, contact.linkman, contact.phone)].filter(Boolean)
    if (refusals.length) return toast(refusals.join('\n'))
    checkout.order(place)
  }

  const deposit = depositOf(event)
  const form = (
    <EstateBuyerForm
      name={contact.linkman}
      phone={contact.phone}
      onName={linkman => changeContact({ linkman })}
      onPhone={phone => changeContact({ phone })}
      price={deposit && (figures?.payPrice ?? deposit)}
      isGrey={event.status !== ON_SHELF}
      onPay={submit}
    >
      {checkout.renderCards(false)}
    </EstateBuyerForm>
  )
  return (
    <>
      {children(form)}
      {checkout.renderPassword(`向汀岚云集平台${event.merchant?.name ?? ''}商家购买支付`)}
    </>
  )
}
