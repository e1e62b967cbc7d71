import type { CouponRecord, CouponType } from '../../core/types/coupon'

const amounts: Record<CouponType, (coupon: CouponRecord) => number | undefined> = {
  discount_coupon: ({ discountYuan }) => discountYuan,
  full_reduction_coupon: ({ rebatePriceYuan }) => rebatePriceYuan,
  cash_coupon: ({ cashAmountYuan }) => cashAmountYuan,
  pre_charge_coupon: ({ rebatePriceYuan }) => rebatePriceYuan,
}

/** What a coupon is worth, between the sign before it and the one behind it. */
export const couponValue = (coupon: CouponRecord): [string, string, string] => {
  const amount = String(amounts[coupon.typeCode]?.(coupon) ?? '')
  return coupon.typeCode === 'discount_coupon' ? ['', amount, '折'] : ['¥', amount, '']
}
