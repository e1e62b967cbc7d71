import type { Calculations } from '../../core/types/coupon'
import type { CartPayment } from '../../core/types/payment'
import { deliveryOf, type ShippingAddress } from '../orderParams'
import { sectionOf } from './cartLine'
import { type CartStoreOrder, linesOfStore } from './checkout'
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

/**
 * The page of the buyer's orders that holds what `cartPayment` has paid, as its `carts` name it; undefined when it is
 * on several.
 */
export const paidOrdersTab = (stores: CartStoreOrder[], carts: string): string | undefined => {
  const paid = (JSON.parse(carts) as PaidCart[]).map(({ cartId }) => cartId)
  const sections = stores
    .flatMap(linesOfStore)
    .filter(({ id }) => paid.includes(id))
    .map(sectionOf)
  const isSent = sections.map(section => section === 'logistics' || section === 'virtual')
  if (isSent.every(Boolean)) return 'orderManagerPayTab'
  return isSent.some(Boolean) ? undefined : 'orderManagerUnUsedTab'
}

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
