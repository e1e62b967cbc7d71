import { type ReactNode, useRef } from 'react'
import type { PageState } from '../../component/states/multiStateConfig'
import { useChange, useListen, useMount } from '../../core/hooks/lifetime'
import { useModel } from '../../core/hooks/Model'
import { useFields } from '../../core/hooks/useFields'
import { useFocus } from '../../core/hooks/useFocus'
import { useLatest } from '../../core/hooks/useLatest'
import { useScreen } from '../../core/hooks/useScreen'
import { openView } from '../../core/routing/open'
import { d } from '../../core/state'
import { toast } from '../../core/toast'
import type { GoodsEvent } from '../../core/types/goods'
import { ON_SHELF } from '../../core/types/source'
import { suggestedName } from '../../core/utils/texts'
import { CheckoutCards } from '../../product/order/CheckoutCards'
import { CheckoutPassword } from '../../product/order/CheckoutPassword'
import { SkuCheckout } from '../../product/order/SkuCheckout'
import { useOrderFigures } from '../../product/order/useOrderFigures'
import { choose } from '../../product/productState'
import { dataRefusal, depositOf, depositSelection, saleRefusal } from './deposit'
import { EstateBuyerForm } from './EstateBuyerForm'

interface Props {
  event: GoodsEvent
  /** The card holder who is credited with the order. */
  clerk_code?: string
  /** Runs when stock, price or coupons may have changed. */
  onStale: () => void
  /** Renders the page around the form; the sheet of the pay password lies over it. */
  children: (form: ReactNode, status: PageState) => ReactNode
}

const ownContact = () => ({ linkman: suggestedName(d.user?.nickname), phone: d.user?.phone ?? '' })

/** Orders one unit of real-estate goods and pays its deposit. */
export function DepositPurchase({ event, clerk_code, onStale, children }: Props) {
  const screen = useScreen()
  const [contact, changeContact] = useFields(ownContact)
  const prefilled = useRef(contact)
  const latest = useLatest({ event, onStale })
  const inviteCode = () => clerk_code ?? d.user?.code
  const isPaid = useRef(false)

  const showPaid = (orderCode: string) => {
    const { tagCode, product } = latest.current.event
    const { typeCode } = product
    const paid = { data: orderCode, ...(typeCode && { typeCode, tagCode }) }
    isPaid.current = true
    screen.whenOnTop(() => openView('EventOrderPaySuccess', paid))
  }
  const [{ status }, checkout] = useModel(
    () =>
      new SkuCheckout({
        routeName: 'RealEstateGoodDetail',
        screen,
        event: () => latest.current.event,
        inviteCode,
        showOrder: orderCode => screen.whenOnTop(() => openView('CustomerOrderDetail', { orderCode })),
        onPaid: showPaid,
      }),
  )
  const { placed, quotes } = checkout
  // Until the next screen shows, a further tap finds the paid order.
  useFocus(undefined, () => {
    if (!isPaid.current) return
    isPaid.current = false
    checkout.startAnew()
    onStale()
  })
  const figures = useOrderFigures(event, quotes)

  const loadCoupons = () => {
    choose(latest.current.event, depositSelection(latest.current.event))
    return quotes.loadCoupons()
  }
  useMount(() => {
    quotes.loadFreight('')
    loadCoupons()
  })
  // A standing order holds its coupons: asking now would drop them from the amount.
  useChange(event, () => !placed.code && loadCoupons())
  /** Whoever signs in is named as the buyer, unless somebody else was typed. */
  useListen('onLoginSuccess', () => {
    const { linkman, phone } = prefilled.current
    const own = ownContact()
    if (contact.linkman === linkman) changeContact({ linkman: own.linkman })
    if (contact.phone === phone) changeContact({ phone: own.phone })
    prefilled.current = own
  })

  const deposit = depositOf(event)
  const shownPrice = deposit === undefined ? undefined : (figures?.payPrice ?? deposit)

  /**
   * Places the order, unless the unchanged form has placed it already. Answers whether it stands. `seen` is the price
   * that the buyer has agreed to.
   */
  const place = async (seen?: number): Promise<boolean> => {
    await quotes.settled()
    if (!checkout.figures) await loadCoupons()
    return checkout.place({
      seen: { payPrice: seen, provinceCode: '' },
      address: contact,
      onStale,
      changes: { productName: event.title, customerOrderMemo: '' },
    })
  }

  const submit = () => {
    if (!d.user) return openView('Login')
    const refusals = [saleRefusal(event), dataRefusal(event, contact.linkman, contact.phone)].filter(Boolean)
    if (refusals.length) return toast(refusals.join('\n'))
    checkout.order(() => place(shownPrice))
  }

  const form = (
    <EstateBuyerForm
      name={contact.linkman}
      phone={contact.phone}
      onName={linkman => changeContact({ linkman })}
      onPhone={phone => changeContact({ phone })}
      price={shownPrice}
      isGrey={event.status !== ON_SHELF}
      onPay={submit}
    >
      <CheckoutCards checkout={checkout} event={event} isSent={false} />
    </EstateBuyerForm>
  )
  return (
    <>
      {children(form, status)}
      <CheckoutPassword
        checkout={checkout}
        payType={`向汀岚云集平台${event.merchant?.name ?? ''}商家购买支付`}
      />
    </>
  )
}
