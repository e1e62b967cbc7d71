import { useRef } from 'react'
import { useSelector } from 'react-redux'
import { TipDialog, type TipDialogHandle } from '../../component/dialogs/TipDialog'
import { useListen, useMount } from '../../core/hooks/lifetime'
import { useModel } from '../../core/hooks/Model'
import { useAskBeforeLeaving } from '../../core/hooks/useAskBeforeLeaving'
import { useFocus } from '../../core/hooks/useFocus'
import { useScreen } from '../../core/hooks/useScreen'
import { changeViewAuto, openView } from '../../core/routing/open'
import { d } from '../../core/state'
import { configureStore, type State } from '../../core/store'
import { toast } from '../../core/toast'
import type { GoodsEvent } from '../../core/types/goods'
import type { SkuSelection } from '../../core/types/sku'
import { getTypeCodeType } from '../../core/utils/productLabels'
import { tapAttached, tapSpec } from '../choice/taps'
import { loadChoice } from '../detail/loadChoice'
import type { Referral } from '../detail/referral'
import type { ShippingAddress } from '../orderParams'
import { productDetailApi } from '../productDetailApi'
import { choose, goodsIn, present, selectionIn, specsIn } from '../productState'
import { bUserInputAddress, numberRefusal, statusMessage, submitCheck } from '../purchaseCheck'
import { keptSelection, selectedSku } from '../skuSelection'
import { CheckoutCards } from './CheckoutCards'
import { CheckoutPassword } from './CheckoutPassword'
import { CollectCard } from './CollectCard'
import { type OrderFigures, shownTotal } from './figures'
import { type OrderAddressHandle, OrderAddressInput } from './OrderAddressInput'
import { OrderBar } from './OrderBar'
import { OrderGoodsCard } from './OrderGoodsCard'
import { OrderPage } from './OrderPage'
import { orderNotice } from './orderNotice'
import { SkuCheckout } from './SkuCheckout'
import { useOrderFigures } from './useOrderFigures'

export interface ProductOrderInputParams extends Partial<Referral> {
  data: GoodsEvent
}

/** Why the choice cannot be ordered; "" when it can. */
const choiceRefusal = (event: GoodsEvent, selection: SkuSelection): string =>
  statusMessage(submitCheck(event, selection)) || (selectedSku(event, selection) ? '' : '请选择产品规格')

/** Orders one SKU and pays for it. */
export default function ProductOrderInputView({ data, clerk_code, scene, sceneDT }: ProductOrderInputParams) {
  const screen = useScreen()
  const address = useRef<OrderAddressHandle>(null)
  const notice = useRef<TipDialogHandle>(null)
  const leave = useAskBeforeLeaving({ isEdited: () => Boolean(address.current?.isUnsaved()) })
  const event = useSelector((state: State) => goodsIn(state, data.code)) ?? data
  const selection = useSelector((state: State) => selectionIn(state, event))
  /** The goods as the store holds them, which may be newer than the last render. */
  const eventNow = () => goodsIn(present(), data.code) ?? data
  const inviteCode = () => clerk_code ?? d.user?.code

  const openPaid = (orderCode: string) => {
    const { tagCode, merchant, product } = eventNow()
    screen.whenOnTop(() =>
      changeViewAuto('EventOrderPaySuccess', {
        data: orderCode,
        ...(product.typeCode && { typeCode: product.typeCode, tagCode }),
        merchantCode: merchant?.code ?? null,
        scene,
        sceneDT,
      }),
    )
  }
  const [{ status }, checkout] = useModel(
    () =>
      new SkuCheckout({
        routeName: 'ProductOrderInputView',
        screen,
        event: eventNow,
        inviteCode,
        showOrder: orderCode => screen.whenOnTop(() => changeViewAuto('CustomerOrderDetail', { orderCode })),
        onPaid: openPaid,
      }),
  )
  const { placed, quotes } = checkout
  const figures = useOrderFigures(event, quotes)
  const [{ refusal: priceRefusal }] = useModel(quotes)

  /** Loads the goods again: prices change, and membership and coupons depend on the signed-in user. */
  const reload = async () => {
    const { success } = await productDetailApi.getEventInfo(
      { eventCode: event.code },
      configureStore().dispatch,
    )
    if (success) quotes.loadCoupons()
  }
  useListen('onLoginSuccess', reload)
  useMount(() => {
    quotes.loadFreight('')
    if (selectionIn(present(), event)) quotes.loadCoupons()
    else loadChoice(event, () => quotes.loadCoupons())
  })

  /**
   * Loads the coupons of another choice. The order that was created before is released first, because it may
   * hold some of them.
   */
  const requote = () => quotes.loadCoupons(placed.release)

  /** Another page of the same product, which was opened over this one, may have changed the choice. */
  const chosen = useRef<SkuSelection | undefined>(undefined)
  useFocus(
    () => {
      const state = present()
      if (!chosen.current) return
      const kept = keptSelection(eventNow(), specsIn(state, event) ?? [], chosen.current)
      if (JSON.stringify(kept) === JSON.stringify(selectionIn(state, event))) return
      choose(event, kept)
      requote()
    },
    () => {
      chosen.current = selectionIn(present(), event)
    },
  )

  const changeNumber = (step: 1 | -1) => {
    const selection = selectionIn(present(), event)
    if (!selection) return
    const buyNum = selection.buyNum + step
    const refusal = numberRefusal(event, selection.buyNum, buyNum, selection.selectStockNum)
    if (refusal) return toast(refusal)
    choose(event, { ...selection, buyNum })
    requote()
  }

  /** The address of the order. For goods that are not sent it holds only the contact. */
  const destination = async (): Promise<ShippingAddress | null> => {
    if (!bUserInputAddress(event)) return { linkman: d.user?.nickname, phone: d.user?.phone }
    if (address.current) return address.current.getCurrentAddress()
    toast('物流地址信息错误！')
    return null
  }

  const place = async (seen: OrderFigures | null): Promise<boolean> => {
    const to = await destination()
    return to !== null && checkout.place({ seen, address: to, onStale: reload })
  }

  const submit = () => {
    if (!d.user) return openView('Login')
    const selection = selectionIn(present(), event)
    if (!selection) return toast('请选择产品规格')
    const refusal = choiceRefusal(event, selection)
    if (refusal) return toast(refusal)
    const seen = checkout.figures
    const order = () => checkout.order(() => place(seen))
    const warning = orderNotice(event, selection)
    if (!warning) return void order()
    const { title, text, redLine, leave } = warning
    notice.current?.subRedContent(redLine)
    notice.current?.show(title, text, leave, '确定', order, () => {})
  }

  const isSent = bUserInputAddress(event)
  const isCollected = !isSent && getTypeCodeType(event.product.typeCode) === 'EntityProduct'
  return (
    <>
      <OrderPage
        status={status}
        onBack={leave}
        foot={
          <OrderBar
            total={figures && !priceRefusal ? shownTotal(figures) : null}
            saved={(figures?.shareDiscount ?? 0) + (figures?.couponDiscount ?? 0)}
            onSubmit={submit}
          />
        }
      >
        {isSent && (
          <OrderAddressInput
            ref={address}
            onProvince={provinceCode => quotes.loadFreight(provinceCode, placed.release)}
          />
        )}
        {isCollected && <CollectCard data={event} />}
        {selection && (
          <OrderGoodsCard
            data={event}
            selection={selection}
            onSpecTap={tap => {
              if (tapSpec(event, tap)) requote()
            }}
            onAttachedTap={tap => tapAttached(event, tap)}
            onStep={changeNumber}
          />
        )}
        <CheckoutCards checkout={checkout} event={event} isSent={isSent} />
      </OrderPage>
      <TipDialog ref={notice} />
      <CheckoutPassword checkout={checkout} />
    </>
  )
}
