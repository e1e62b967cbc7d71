import type { StoreCarts } from '../core/types/coupon'

/** One enterprise in the `param` of the cart's coupon calculation. */
export interface CalculatedStore extends StoreCarts {
  storeCode: string
}

/**
 * What the coupon calculation is asked for: every store with the coupons chosen for it, without lines
 * that are not delivered and without stores that have no others.
 */
export const calculationParam = (
  stores: Record<string, StoreCarts>,
  undelivered: Record<string, unknown>,
  codes: Record<string, string[] | undefined> = {},
): CalculatedStore[] =>
  Object.entries(stores)
    .map(([storeCode, { carts }]) => ({
      storeCode,
      carts: carts.filter(({ cartId }) => !(cartId in undelivered)),
      couponCodes: codes[storeCode] ?? [],
    }))
    .filter(({ carts }) => carts.length)
