import type { CouponRecord } from '../../app/core/types/coupon'
import { yuan2fen } from '../../app/core/utils/money'
import { couponSaving } from '../../app/member/couponRules'

/** What a coupon could take off goods worth `price` fen if nothing limited it. */
const fullWorth = (coupon: CouponRecord, price: number): number =>
  couponSaving([coupon], price) && coupon.typeCode === 'full_reduction_coupon'
    ? yuan2fen(coupon.rebatePriceYuan)
    : couponSaving([coupon], price)

/**
 * The coupon that an order uses by itself: of those that save their full worth on goods of `price` fen, which come down
 * by `most` at most, the one that saves most. The others are kept, unless the buyer chooses one.
 */
export const bestCoupon = (coupons: CouponRecord[], price: number, most = price): CouponRecord | undefined =>
  coupons
    .map(coupon => ({ coupon, worth: fullWorth(coupon, price) }))
    .filter(({ worth }) => worth > 0 && worth <= Math.min(price, most))
    .sort((one, other) => other.worth - one.worth)[0]?.coupon
