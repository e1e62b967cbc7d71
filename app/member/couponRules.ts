import type { CouponRecord, CouponType } from '../core/types/coupon'
import { yuan2fen } from '../core/utils/money'

/** What a coupon leaves of a price in fen. One that does not apply leaves it as it is. */
const leave: Record<CouponType, (price: number, coupon: CouponRecord) => number> = {
  full_reduction_coupon: (price, { meetPriceYuan, rebatePriceYuan }) =>
    price >= yuan2fen(meetPriceYuan) ? Math.max(0, price - yuan2fen(rebatePriceYuan)) : price,
  discount_coupon: (price, { discountYuan = 10 }) =>
    Math.floor((price * Math.round(discountYuan * 100)) / 1000),
  cash_coupon: (price, { cashAmountYuan }) =>
    price >= yuan2fen(cashAmountYuan) ? price - yuan2fen(cashAmountYuan) : price,
  pre_charge_coupon: price => price,
}

/** Coupons on goods take their turn in this order. */
const TURN: CouponType[] = ['full_reduction_coupon', 'discount_coupon', 'cash_coupon']

const inTurn = (coupons: CouponRecord[]) =>
  TURN.flatMap(type => coupons.filter(({ typeCode }) => typeCode === type))

/** Those of some member coupons that take something off goods worth `price` fen, which come down by `most` at most. */
export const savingCoupons = (coupons: CouponRecord[], price: number, most = price): CouponRecord[] => {
  let rest = price
  return inTurn(coupons).filter(coupon => {
    const before = rest
    rest = leave[coupon.typeCode](rest, coupon)
    return rest < before && price - before < most
  })
}

/** What member coupons take together off goods worth `price` fen, which come down by `most` at most. */
export const couponSaving = (coupons: CouponRecord[], price: number, most = price): number =>
  Math.min(
    most,
    price - inTurn(coupons).reduce((rest, coupon) => leave[coupon.typeCode](rest, coupon), price),
  )

/** Whether chosen coupons save less than they could, because the goods do not come down any further. */
export const isLimited = (coupons: CouponRecord[], priceYuan: number | string | undefined, saving: number) =>
  priceYuan !== undefined && saving < couponSaving(coupons, yuan2fen(priceYuan))

/** What a coupon adds to a charge of the member balance, in fen. */
export const rechargeBonus = (coupon: CouponRecord | null | undefined, amount: number): number => {
  if (coupon?.typeCode !== 'pre_charge_coupon' || amount < yuan2fen(coupon.meetPriceYuan)) return 0
  return yuan2fen(coupon.rebatePriceYuan)
}

/**
 * Why a coupon may not join those already chosen; "" when it may. Only the first coupon in turn is
 * weighed against the price. Without a price every coupon may join.
 */
export const couponRefusal = (
  coupon: CouponRecord,
  selected: CouponRecord[],
  priceYuan?: number | string | null,
): string => {
  if (priceYuan === undefined || priceYuan === null) return ''
  const all = [...selected, coupon]
  if (selected.length && all.some(({ isOverlay }) => isOverlay === 'no'))
    return '该券不可与其他类型券叠加使用'
  if (selected.some(({ typeCode }) => typeCode === coupon.typeCode)) return '同类券不可叠加使用'
  const price = yuan2fen(priceYuan)
  return couponSaving(inTurn(all).slice(0, 1), price) === price ? '当前选择商品金额不满足优惠券使用条件' : ''
}
