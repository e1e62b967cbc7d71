import type { CartLine } from '../../app/core/types/cart'
import type { CouponRecord } from '../../app/core/types/coupon'
import type { BatchOrder } from '../../app/core/types/order'
import { linePrice, sectionOf } from '../../app/product/cart/cartLine'
import { refuse } from '../core/refusal'
import type { World } from '../core/world'
import type { Person } from '../people/people'
import { deductible } from './balance'
import { removeFromCart } from './carts'
import { chosenCoupons, takeCoupons } from './coupons'
import { deals } from './deals'
import { freightOf } from './freight'
import { writeOffDays } from './markPaid'
import { addressTypeOf, type Delivery, depositEnd, newOrder } from './newOrder'
import { couponBase, type PricedLine, priceLines, shopPart } from './pricing'
import { markShares } from './shares'
import { checkStock, takeStock } from './stock'
import { watchDeadline } from './sweep'

/** What somebody buys at once. */
export interface Purchase {
  lines: CartLine[]
  delivery?: Delivery
  /** Codes of the member coupons chosen, by selling enterprise. */
  coupons?: Record<string, string[] | undefined>
}

/** One order to be: lines of one supplier, seller, kind, place to go to, serial code, and deadline. */
interface Part {
  lines: PricedLine[]
  freight: number
  coupons: CouponRecord[]
  allowsCoupons: boolean
}

const groupBy = <T>(all: T[], keyOf: (one: T) => string): T[][] => {
  const groups = new Map<string, T[]>()
  for (const one of all) groups.set(keyOf(one), [...(groups.get(keyOf(one)) ?? []), one])
  return [...groups.values()]
}

const refusesCoupons = ({ event }: CartLine) => event.allowCoupon === 0

/** One of the goods that refuses member coupons and balance refuses them for all; fresh goods only for themselves. */
const partsOf = (world: World, buyer: Person, lines: CartLine[], purchase: Purchase): Part[] => {
  const { storeCode } = lines[0].event
  const allowsCoupons = !lines.some(line => refusesCoupons(line) && sectionOf(line) !== 'fresh')
  const codes = purchase.coupons?.[storeCode] ?? []
  const coupons = codes.length ? chosenCoupons(world, buyer.id, storeCode, codes, couponBase(lines)) : []
  if (coupons.length && !allowsCoupons) refuse('该商品不支持使用优惠券', 'coupon.refused')
  const kinds = groupBy(priceLines(lines, coupons), ({ line }) => {
    const { address, lng, lat, product } = line.event
    const addressType = addressTypeOf(line)
    return [
      product.storeCode,
      product.typeCode,
      addressType,
      ...(addressType === 'user' ? [] : [address, lng, lat]),
      product.typeCode === 'virtual' && line.id,
      depositEnd(line),
      writeOffDays(line),
    ].join()
  })
  return kinds.map(part => ({
    lines: part,
    freight: freightOf(
      part.map(({ line }) => line),
      purchase.delivery ?? {},
    ),
    coupons,
    allowsCoupons: allowsCoupons && !part.some(({ line }) => refusesCoupons(line)),
  }))
}

/** Prices a purchase as the orders it will become, or refuses it as a whole. */
const priceOrders = (world: World, buyer: Person, purchase: Purchase): Part[] => {
  const { lines } = purchase
  if (!lines.length) refuse('请选择需要购买的商品！')
  checkStock(world, lines)
  if (lines.some(line => !linePrice(line).gross)) refuse('获取价格信息失败', 'price.missing')
  return groupBy(lines, ({ event }) => event.storeCode).flatMap(one => partsOf(world, buyer, one, purchase))
}

/** What a purchase will ask of its payment channel, in fen, if it is made now. */
export const amountOf = (world: World, buyer: Person, purchase: Purchase, useBalance: boolean): number => {
  const orders = priceOrders(world, buyer, purchase).map(part => ({
    storeCode: part.lines[0].line.event.storeCode,
    totalPrice: part.lines.reduce((sum, { total }) => sum + total, part.freight),
    shopPart: part.lines.reduce((sum, { line, coupon }) => sum + shopPart(line) - coupon, 0),
    allowsCoupons: part.allowsCoupons,
  }))
  const all = orders.reduce((sum, { totalPrice }) => sum + totalPrice, 0)
  return useBalance ? all - deductible(world, buyer.id, orders) : all
}

/**
 * Creates the orders of a purchase, or refuses it as a whole. They take their stock, coupons and cart
 * lines at once and keep them until they are paid, cancelled or overdue.
 */
export const placeOrders = (world: World, buyer: Person, purchase: Purchase): BatchOrder[] => {
  const { lines } = purchase
  const parts = priceOrders(world, buyer, purchase)
  takeStock(world, lines)
  markShares(
    world,
    lines.flatMap(({ coupons }) => coupons),
    true,
  )
  removeFromCart(
    world,
    buyer,
    lines.map(({ id }) => id),
  )
  const placed = parts.map(part => {
    const order = newOrder(world, buyer, part.lines, part.freight, purchase.delivery ?? {})
    const bought = part.lines.map(({ line }) => line)
    deals(world).set(order.code, { order, bought, allowsCoupons: part.allowsCoupons, hiddenFrom: [] })
    watchDeadline(world, order)
    return { order, part }
  })
  for (const { part } of placed) {
    const orders = placed.filter(one => one.part.coupons === part.coupons).map(({ order }) => order.code)
    takeCoupons(world, part.coupons, orders)
  }
  return placed.map(({ order }) => order)
}
