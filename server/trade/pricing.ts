import type { CartLine } from '../../app/core/types/cart'
import type { CouponRecord } from '../../app/core/types/coupon'
import type { GoodsEvent } from '../../app/core/types/goods'
import { sum } from '../../app/core/utils/numbers'
import { couponSaving } from '../../app/member/couponRules'
import { linePrice, sectionOf } from '../../app/product/cart/cartLine'
import { plainKey, skuDataMap, skuOf } from '../../app/product/skuMap'
import { spread } from './spread'

/** What the supplier gets for a piece that an agent sells; 0 when a shop sells its own goods. */
export const supplyPrice = ({ product, storeCode }: GoodsEvent, skuProperties: string): number =>
  product.storeCode === storeCode
    ? 0
    : (product.skus.find(({ properties }) => plainKey(properties) === plainKey(skuProperties))?.price ?? 0)

/** A line with what only the platform knows of it. */
export interface OwingLine extends CartLine {
  /** Fen of each piece that go to whoever led the buyer to it, and to the manager above. */
  commission?: number
}

/**
 * What a shop earns on a piece at its full price, once supplier and sharers have theirs. All that it takes off the
 * price comes out of this.
 */
export const earnings = (event: GoodsEvent, skuProperties: string, commission = 0): number =>
  Math.max(
    0,
    (skuOf(skuDataMap(event), skuProperties)?.price ?? 0) - supplyPrice(event, skuProperties) - commission,
  )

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

/** What a shop earns on a line after the share discounts, and at most gives away with coupons and recharge gifts. */
export const shopPart = (line: OwingLine): number =>
  Math.max(0, earnings(line.event, line.skuProperties, line.commission) * line.num - linePrice(line).discount)

const couponRoom = (line: OwingLine): number => (sectionOf(line) === 'fresh' ? 0 : shopPart(line))

/**
 * What member coupons work on when one enterprise sells some lines together: the goods are worth `price` after the share
 * discounts, and come down by `most` at most. Fresh goods take no coupons.
 */
export const couponBase = (lines: OwingLine[]): { price: number; most: number } => ({
  price: sum(lines.map(line => (sectionOf(line) === 'fresh' ? 0 : linePrice(line).net))),
  most: sum(lines.map(couponRoom)),
})

/** Prices the lines that one enterprise sells together. */
export const priceLines = (lines: CartLine[], coupons: CouponRecord[]): PricedLine[] => {
  const { price, most } = couponBase(lines)
  const savings = spread(couponSaving(coupons, price, most), lines.map(couponRoom))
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
