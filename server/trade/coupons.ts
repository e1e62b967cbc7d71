import type { CouponRecord } from '../../app/core/types/coupon'
import { fen2yuan } from '../../app/core/utils/money'
import { couponRefusal, savingCoupons } from '../../app/member/couponRules'
import { refuse } from '../core/refusal'
import { piece, type World } from '../core/world'
import { couponDay, demoCoupons } from './demoCoupons'
import type { couponBase } from './pricing'

/** A member coupon in somebody's hands. `orders` are those that it serves. */
export interface HeldCoupon {
  userId: string
  record: CouponRecord
  orders: string[]
  /** Its owner has cleared it from his lists. It shows there again if its orders come to nothing. */
  isCleared?: boolean
}

export const USABLE = 1
const USED = 2
const EXPIRED = 3
/** Its enterprise has closed. */
export const VOID = 4

export const heldCoupons = piece<HeldCoupon[]>(demoCoupons)

/** All member coupons in their present state: an unused one expires after its last day. */
export const currentCoupons = (world: World): HeldCoupon[] => {
  const today = couponDay(world.now())
  for (const { record } of heldCoupons(world))
    if (record.status === USABLE && record.eTime && record.eTime < today) record.status = EXPIRED
  return heldCoupons(world)
}

/** The coupons that a person can use on an enterprise's goods. */
export const goodsCoupons = (world: World, userId: string, storeCode: string): CouponRecord[] =>
  currentCoupons(world)
    .filter(held => held.userId === userId && held.record.storeCode === storeCode)
    .map(({ record }) => record)
    .filter(({ status, typeCode }) => status === USABLE && typeCode !== 'pre_charge_coupon')

/** The coupons behind the codes that a buyer has chosen for some goods. One that saves nothing is kept for later. */
export const chosenCoupons = (
  world: World,
  userId: string,
  storeCode: string,
  codes: string[],
  { price, most }: ReturnType<typeof couponBase>,
): CouponRecord[] => {
  const usable = goodsCoupons(world, userId, storeCode)
  const chosen: CouponRecord[] = []
  for (const code of new Set(codes)) {
    const coupon =
      usable.find(one => one.code === code) ?? refuse('优惠券已失效，请重新选择', 'coupon.invalid')
    const refusal = couponRefusal(coupon, chosen, fen2yuan(price))
    if (refusal) refuse(refusal, 'coupon.refused')
    chosen.push(coupon)
  }
  return savingCoupons(chosen, price, most)
}

export const takeCoupons = (world: World, coupons: CouponRecord[], orders: string[]): void => {
  for (const held of heldCoupons(world)) {
    if (!coupons.includes(held.record)) continue
    held.record.status = USED
    held.orders = orders
  }
}

/** Gives back the coupons of an order that came to nothing, once no other order uses them. */
export const returnCoupons = (world: World, orderCode: string): void => {
  for (const held of heldCoupons(world)) {
    if (!held.orders.includes(orderCode)) continue
    held.orders = held.orders.filter(code => code !== orderCode)
    if (held.orders.length) continue
    held.record.status = USABLE
    held.isCleared = false
  }
}
