import type { CouponRecord } from '../../app/core/types/coupon'
import { yuan2fen } from '../../app/core/utils/money'
import { rechargeBonus } from '../../app/member/couponRules'
import type { World } from '../core/world'
import { currentCoupons } from '../trade/coupons'

export const couponsOf = (world: World, userId: string, storeCode?: string): CouponRecord[] =>
  currentCoupons(world)
    .filter(({ userId: owner, isCleared }) => owner === userId && !isCleared)
    .map(({ record }) => record)
    .filter(record => !storeCode || record.storeCode === storeCode)

/** Clears all coupons of an enterprise that are in one of the given states. */
export const removeCoupons = (world: World, userId: string, storeCode: string, states: number[]): void => {
  for (const held of currentCoupons(world)) {
    const { userId: owner, record } = held
    if (owner === userId && record.storeCode === storeCode && states.includes(record.status))
      held.isCleared = true
  }
}

/** The coupons for a charge, the one that adds most first. Without an amount yet all that charges can use. */
export const rechargeCoupons = (
  world: World,
  userId: string,
  storeCode: string | undefined,
  yuan: number,
): CouponRecord[] => {
  const bonus = (coupon: CouponRecord) => rechargeBonus(coupon, yuan2fen(yuan))
  return couponsOf(world, userId, storeCode)
    .filter(one => one.typeCode === 'pre_charge_coupon' && one.status === 1 && (!yuan || bonus(one) > 0))
    .sort((one, other) => bonus(other) - bonus(one))
    .map((one, i) => ({ ...one, recommendUse: yuan && i === 0 ? 1 : 0 }))
}
