import type { CartLine } from '../../app/core/types/cart'
import type { BatchOrder } from '../../app/core/types/order'
import type { CartPayment } from '../../app/core/types/payment'
import { sectionOf, skuOfLine } from '../../app/product/cart/cartLine'
import type { PaidCart, StoreCoupons } from '../../app/product/cart/cartPayment'
import type { NewOrderParams } from '../../app/product/orderParams'
import type { Received } from '../core/answers'
import { asList, listIn, recordsIn } from '../core/received'
import { refuse } from '../core/refusal'
import type { World } from '../core/world'
import type { Person } from '../people/people'
import { cartOf, lineOf } from './carts'
import { type Purchase, placeOrders } from './placing'

/** Creates the order of one SKU. It uses only the share discounts that the buyer has seen. */
export const buyNow = (world: World, buyer: Person, params: Received<NewOrderParams>): BatchOrder => {
  const { eventCode = '', skuProperties = '', customerOrderMemo, inviteCode, price } = params
  const choice = { eventCode, skuProperties, num: Number(params.num), customerOrderMemo }
  const found = lineOf(world, buyer, { ...choice, refUserCode: inviteCode })
  const { storeCode } = found.event
  const ids = listIn(params.couponIds) ?? []
  const line = { ...found, coupons: found.coupons.filter(({ id }) => ids.includes(id)) }
  const sku = skuOfLine(line)
  if (sku && Number(price) !== sku.price) refuse('商品价格已变动，请刷新后重试', 'price.changed')
  const coupons = { [storeCode]: listIn(params.vipCouponCodes) ?? [] }
  const [order] = placeOrders(world, buyer, { lines: [line], delivery: params, coupons })
  return order
}

/** A checkout leaves fresh goods out when it works out member coupons and balance. */
const withoutCoupons = (line: CartLine): CartLine =>
  sectionOf(line) === 'fresh' ? { ...line, event: { ...line.event, allowCoupon: 0 } } : line

/** What a buyer takes out of the cart. */
export const cartPurchase = (world: World, buyer: Person, params: Received<CartPayment>): Purchase => {
  const cart = cartOf(world, buyer)
  const lines = recordsIn<PaidCart>(params.carts).map(({ cartId, num = 0 }) => {
    const line = cart.find(({ id }) => id === cartId)
    return line
      ? withoutCoupons({ ...line, num })
      : refuse('购物车商品已变动，请返回购物车重试', 'cart.changed')
  })
  const chosen = recordsIn<StoreCoupons>(params.vipCouponCodesPram)
  const coupons = Object.fromEntries(chosen.map(one => [one.storeCode, asList(one.vipCouponCodes)]))
  return { lines, delivery: params, coupons }
}

/** Creates the orders of cart lines. */
export const buyCart = (world: World, buyer: Person, params: Received<CartPayment>): BatchOrder[] =>
  placeOrders(world, buyer, cartPurchase(world, buyer, params))
