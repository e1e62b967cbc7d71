import type { GoodsCoupon } from '../core/types/coupon'

/** What makes up a price, in fen. */
export interface Charges {
  goods: number
  /** Share discounts and member coupons; never more than the goods are worth. */
  share?: number
  coupons?: number
  freight?: number
  /** Balance that the buyer lets pay. */
  balance?: number
}

export interface Total {
  /** Goods and freight less the discounts. */
  totalPrice: number
  /** The parts of the total that the balance pays, and that are left to pay. */
  balance: number
  payPrice: number
}

/** The one sum behind every amount that is shown, paid or checked. */
export const total = ({ goods, share = 0, coupons = 0, freight = 0, balance = 0 }: Charges): Total => {
  const totalPrice = goods - Math.min(goods, share + coupons) + freight
  const deducted = Math.min(totalPrice, balance)
  return { totalPrice, balance: deducted, payPrice: totalPrice - deducted }
}

/** What share discounts take off `num` pieces worth `goods`. */
export const shareDiscount = (
  coupons: GoodsCoupon[] | null | undefined,
  num: number,
  goods: number,
): number => {
  const saved = (coupons ?? []).map(
    ({ value, operation }) => value * (operation === 'add_and_multiply' ? num : 1),
  )
  return Math.min(
    goods,
    saved.reduce((sum, value) => sum + value, 0),
  )
}
