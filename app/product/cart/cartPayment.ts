import type { Calculations } from '../../core/types/coupon'
import type { CartPayment } from '../../core/types/payment'
import { deliveryOf, type ShippingAddress } from '../orderParams'
import type { CartStoreOrder } from './checkout'
import { deliverableLines } from './checkoutFreight'

/** One line of `carts`. */
export interface PaidCart {
  cartId: string
  num: number
  couponIds: string[]
}

/** An entry of `vipCouponCodesPram`: the coupons in use for one enterprise. */
export interface StoreCoupons {
  storeCode: string
  vipCouponCodes?: string[]
}

/** The lines to pay: all that are delivered. */
export const cartsToPay = (stores: CartStoreOrder[]): PaidCart[] =>
  stores.flatMap(deliverableLines).map(({ id, num, coupons }) => ({
    cartId: id,
    num,
    couponIds: (coupons ?? []).map(coupon => coupon.id),
  }))

export const cartPayment = (
  stores: CartStoreOrder[],
  calculations: Calculations,
  address?: ShippingAddress | null,
): CartPayment => {
  const coupons: StoreCoupons[] = Object.entries(calculations).map(([storeCode, calculation]) => ({
    storeCode,
    vipCouponCodes: calculation?.currentUseVipCouponCodes,
  }))
  return {
    carts: JSON.stringify(cartsToPay(stores)),
    vipCouponCodesPram: JSON.stringify(coupons),
    ...deliveryOf(address),
  }
}
