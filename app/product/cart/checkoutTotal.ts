import type { Calculations, StoreCarts, StoreCouponCalculation } from '../../core/types/coupon'
import { isFlagSet } from '../../core/utils/values'
import { type Total, total } from '../total'
import { linePrice, sectionOf } from './cartLine'
import type { CartStoreOrder } from './checkout'
import { deliverableLines } from './checkoutFreight'

/** Said when nothing can be ordered, because an answer that the price depends on was lost. */
export const PRICE_FAILED = '价格计算失败，正在重新计算'
export const PRICE_LOADING = '正在计算价格，请稍候'

/** What one store gets. Lines that are not delivered cost nothing. */
export const storeTotal = (
  store: CartStoreOrder,
  calculation?: StoreCouponCalculation,
  useBalance = false,
): Total =>
  total({
    goods: deliverableLines(store).reduce((sum, line) => sum + linePrice(line).net, 0),
    coupons: calculation?.couponPrice,
    freight: store.logisticsPrice,
    balance: useBalance ? calculation?.preChangeInfo?.allowDeductionBalance : 0,
  })

/** What the whole checkout costs. */
export const checkoutTotal = (
  stores: CartStoreOrder[],
  calculations: Calculations,
  useBalance = false,
): Total => {
  const totals = stores.map(store => storeTotal(store, calculations[store.storeCode], useBalance))
  const sum = (field: keyof Total) => totals.reduce((all, one) => all + one[field], 0)
  return { totalPrice: sum('totalPrice'), balance: sum('balance'), payPrice: sum('payPrice') }
}

/** The lines on which member coupons work, by store. Fresh goods take none. */
export const couponCarts = (stores: CartStoreOrder[]): Record<string, StoreCarts> =>
  Object.fromEntries(
    stores.map(({ storeCode, logistics, service, virtual, deposit }) => {
      const lines = [...logistics, ...service, ...virtual, ...deposit]
      const carts = lines.map(({ id, coupons }) => ({
        cartId: id,
        couponIds: (coupons ?? []).map(coupon => coupon.id),
      }))
      return [storeCode, { carts, couponCodes: [] }]
    }),
  )

/** What the goods of a store cost on which member coupons work, in yuan. */
export const couponPriceBase = (store: CartStoreOrder): number => {
  const lines = deliverableLines(store).filter(line => sectionOf(line) !== 'fresh')
  return lines.reduce((sum, line) => sum + linePrice(line).net, 0) / 100
}

/** Whether the buyer's membership with an enterprise counts. */
export const isMemberOf = (calculation?: StoreCouponCalculation): boolean =>
  isFlagSet(calculation?.isVipStore) && isFlagSet(calculation?.userIsCurrentStoreVip)

const sumOf = (calculations: Calculations, amountOf: (one: StoreCouponCalculation) => number | undefined) =>
  Object.values(calculations).reduce((sum, one) => sum + ((one && amountOf(one)) ?? 0), 0)

/** Fen that the member balances may pay. */
export const deductible = (calculations: Calculations): number =>
  sumOf(calculations, one => one.preChangeInfo?.allowDeductionBalance)

/** Fen that the member coupons in use take off. */
export const couponPriceTotal = (calculations: Calculations): number =>
  sumOf(calculations, one => one.couponPrice)
