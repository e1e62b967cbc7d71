import type { CartLine } from '../../app/core/types/cart'
import type { CouponRecord } from '../../app/core/types/coupon'
import { couponSaving } from '../../app/member/couponRules'
import { linePrice, sectionOf } from '../../app/product/cart/cartLine'
import { spread } from './spread'

/** What one line costs, in fen. */
export interface PricedLine {
  line: CartLine
  /** Price of a piece. */
  price: number
  share: number
  coupon: number
  /** After the discounts. */
  total: number
}

/** Goods worth their price after the share discounts, as far as member coupons work on them. */
export const couponBase = (line: CartLine): number => (sectionOf(line) === 'fresh' ? 0 : linePrice(line).net)

/** Prices the lines that one enterprise sells together. */
export const priceLines = (lines: CartLine[], coupons: CouponRecord[]): PricedLine[] => {
  const bases = lines.map(couponBase)
  const saving = couponSaving(
    coupons,
    bases.reduce((sum, base) => sum + base, 0),
  )
  const savings = spread(saving, bases)
  return lines.map((line, index) => {
    const { gross, discount, net } = linePrice(line)
    return {
      line,
      price: gross / line.num,
      share: discount,
      coupon: savings[index],
      total: net - savings[index],
    }
  })
}
