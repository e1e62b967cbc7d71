import { useState } from 'react'
import { Page } from '../component/layout/Page'
import { useReply } from '../core/hooks/useReply'
import { useScreen } from '../core/hooks/useScreen'
import { d } from '../core/state'
import { toast } from '../core/toast'
import type { Calculations, CouponRecord, StoreCarts, StoreCouponCalculation } from '../core/types/coupon'
import { fen2yuan, UNKNOWN } from '../core/utils/money'
import { calculationParam } from './calculationParam'
import { CouponChoice } from './coupon/CouponChoice'
import { isLimited } from './couponRules'
import { vipApi } from './vipApi'

export interface ShoppingCartCouponSelectParams {
  storeCode: string
  /** The cart lines of each enterprise. */
  couponCalculationMap: Record<string, StoreCarts>
  /** Lines that cannot be delivered, by their ids. */
  noLogisticsIdMap?: Record<string, unknown>
  /** The checkout's present calculation of each enterprise. */
  storeCouponSelectMap: Calculations
  provinceCode?: string | null
  /** What the goods cost on which the coupons work. */
  priceYuan?: number
}

const codesOf = (coupons: CouponRecord[]) => coupons.map(({ code }) => code)

/** The coupons that a calculation uses. Several of the list may have the same code. */
const usedOf = (store?: StoreCouponCalculation) =>
  store?.currentUseVipCouponCodes?.flatMap(
    used => store.couponList?.find(({ code }) => code === used) ?? [],
  ) ?? []

/**
 * The choice of one coupon for an enterprise's part of a cart. Several that the platform has chosen stay until the buyer
 * taps one. Answers the codes chosen.
 */
export default function ShoppingCartCouponSelect({
  storeCode,
  couponCalculationMap: { [storeCode]: carts },
  noLogisticsIdMap = {},
  storeCouponSelectMap,
  provinceCode,
  priceYuan,
}: ShoppingCartCouponSelectParams) {
  const { latest } = useScreen()
  const reply = useReply<'ShoppingCartCouponSelect'>()
  const [store, setStore] = useState(storeCouponSelectMap[storeCode])
  const [selected, setSelected] = useState(() => usedOf(store))

  /** Nobody knows what the selected coupon saves. */
  const [hasFailed, setFailed] = useState(false)

  /** Asks what the coupons save. Only the newest answer counts. */
  const loadPrice = async (coupons: CouponRecord[]) => {
    if (!d.user) return
    const stores: Record<string, StoreCarts> = carts ? { [storeCode]: carts } : {}
    const param = calculationParam(stores, noLogisticsIdMap, { [storeCode]: codesOf(coupons) })
    const answer = await latest(
      vipApi.shoppingCartCouponCalculation({
        userCode: d.user.code,
        operate: 1,
        param: JSON.stringify(param),
        provinceCode: provinceCode ?? undefined,
      }),
    )
    if (!answer) return
    setFailed(!answer.success)
    if (!answer.success) return toast(answer.message)
    setStore(answer.data?.find(one => one.storeCode === storeCode))
  }

  const press = (coupon: CouponRecord) => {
    const next = selected.some(({ id }) => id === coupon.id) ? [] : [coupon]
    setSelected(next)
    loadPrice(next)
  }

  const { couponList = [], couponPrice = 0 } = store ?? {}
  const saving = store ? fen2yuan(couponPrice) : '0'
  return (
    <Page back title="我的券" scroll={false}>
      <CouponChoice
        coupons={couponList}
        selected={selected}
        savingYuan={hasFailed ? UNKNOWN : saving}
        isLimited={!hasFailed && isLimited(usedOf(store), priceYuan, couponPrice)}
        onPress={press}
        onSure={() => reply(codesOf(selected))}
      />
    </Page>
  )
}
