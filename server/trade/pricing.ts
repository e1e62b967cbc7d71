import type { CartLine } from '../../app/core/types/cart'
import type { CouponRecord } from '../../app/core/types/coupon'
import type { GoodsEvent } from '../../app/core/types/goods'
import { couponSaving } from '../../app/member/couponRules'
import { linePrice, sectionOf } from '../../app/product/cart/cartLine'
import { plainKey, skuDataMap, skuOf } from '../../app/product/skuMap'
import { spread } from './spread'

/** What the supplier gets for a piece that an agent sells; 0 when a shop sells its own goods. */
export const supplyPrice = ({ product, storeCode }: GoodsEvent, skuProperties: string): number =>
  product.storeCode === storeCode
    ? 0
    : (product.skus.find(({ properties }) => plainKey(properties) === plainKey(skuProperties))?.price ?? 0)

/** What a shop earns on a piece at its full price. All that it takes off the price comes out of this. */
export const earnings = (event: GoodsEvent, skuProperties: string): number => {
  const { price = 0, bonus = 0, managerBonus = 0 } = skuOf(skuDataMap(event), skuProperties) ?? {}
  return Math.max(0, price - supplyPrice(event, skuProperties) - bonus - managerBonus)
}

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
