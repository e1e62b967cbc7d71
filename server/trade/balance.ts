import type { OrderItem } from '../../app/core/types/order'
import { sum } from '../../app/core/utils/numbers'
import { refundAmount, returnsFreight } from '../../app/core/utils/orderAmounts'
import type { World } from '../core/world'
import type { BalancePart, Deal } from './deals'
import { type Membership, membershipOf } from './members'
import { shopPart } from './pricing'
import { spread } from './spread'

/** What of the member balance a payment holds, or has used. */
export const heldOn = ({ held = { amount: 0, gift: 0 } }: Deal): BalancePart => held

export const putBack = (member: Membership, { amount, gift }: BalancePart): void => {
  member.balance += amount
  member.gift += gift
}

/** Gives back the balance that a payment has held and not used. */
export const returnBalance = (world: World, found: Deal[]): void => {
  for (const deal of found) {
    const { order } = deal
    const member = membershipOf(world, order.user.id, order.onshelfStoreCode)
    if (member) putBack(member, heldOn(deal))
    deal.held = undefined
  }
}

/**
 * What a balance can pay of a total. The member's own money comes first and pays for everything. The shop bears the
 * gifts, so they pay no more than its own part of the goods.
 */
export const payableBy = (
  { balance, gift }: Membership,
  totalPrice: number,
  shopParts: number,
): BalancePart => {
  const own = Math.min(balance - gift, totalPrice)
  const given = Math.min(gift, totalPrice - own, shopParts)
  return { amount: own + given, gift: given }
}

/** What is the shop's own of each line of an order. */
const shopPartsOf = ({ order, bought }: Deal): number[] =>
  order.items.map(({ coupons = [] }, place) => shopPart(bought[place]) - sum(coupons.map(one => one.value)))

/** Spreads a part of the balance over amounts that it pays, its gift over what the shop can give away of them. */
const spreadPart = ({ amount, gift }: BalancePart, totals: number[], shopParts: number[]): BalancePart[] => {
  const gifts = spread(gift, shopParts)
  const own = spread(
    amount - gift,
    totals.map((total, place) => total - gifts[place]),
  )
  return gifts.map((given, place) => ({ amount: own[place] + given, gift: given }))
}

/** What the balance pays of the freight, and then of each line. */
const partsOf = (deal: Deal): BalancePart[] => {
  const { carriage, items } = deal.order
  const totals = [carriage, ...items.map(({ totalPrice }) => totalPrice)]
  return spreadPart(heldOn(deal), totals, [0, ...shopPartsOf(deal)])
}

/** What recharge gifts pay of each line. */
export const giftsOn = (deal: Deal): number[] =>
  partsOf(deal)
    .slice(1)
    .map(({ gift }) => gift)

/** Writes on a paid order what the balance has paid. The first line also shows its part of the freight. */
export const noteBalance = (deal: Deal): void => {
  const { order } = deal
  const [freight, ...parts] = partsOf(deal).map(({ amount }) => amount)
  for (const [index, item] of order.items.entries()) item.balanceAmount = parts[index] + (index ? 0 : freight)
  order.payPrice = order.totalPrice - heldOn(deal).amount
}

/** What the refund of a line gives back to the balance. A penalty is kept of the member's own money. */
export const balanceBack = (deal: Deal, line: OrderItem): BalancePart => {
  const { order } = deal
  const [freight, ...parts] = partsOf(deal)
  const { amount, gift } = parts[order.items.indexOf(line)]
  const paid = amount + (returnsFreight(order, line) ? freight.amount : 0)
  const back = Math.min(paid, refundAmount(order, line))
  return { amount: back, gift: Math.min(gift, back) }
}

/** What the balances with the sellers could pay of orders to be, in fen. */
export const deductible = (
  world: World,
  userId: string,
  orders: { storeCode: string; totalPrice: number; shopPart: number; allowsCoupons: boolean }[],
): number => {
  const payable = orders.filter(({ allowsCoupons }) => allowsCoupons)
  return sum(
    [...new Set(payable.map(({ storeCode }) => storeCode))].map(code => {
      const member = membershipOf(world, userId, code)
      const own = payable.filter(({ storeCode }) => storeCode === code)
      const total = (field: 'totalPrice' | 'shopPart') => sum(own.map(order => order[field]))
      return member ? payableBy(member, total('totalPrice'), total('shopPart')).amount : 0
    }),
  )
}

/** Lets the balance of each enterprise pay as much of its orders as it can. */
export const holdBalance = (world: World, found: Deal[]) => {
  for (const storeCode of new Set(found.map(({ order }) => order.onshelfStoreCode))) {
    const own = found.filter(deal => deal.order.onshelfStoreCode === storeCode && deal.allowsCoupons)
    const member = own.length && membershipOf(world, own[0].order.user.id, storeCode)
    if (!member) continue
    const totals = own.map(({ order }) => order.totalPrice)
    const shopParts = own.map(deal => sum(shopPartsOf(deal)))
    const { amount, gift } = payableBy(member, sum(totals), sum(shopParts))
    member.balance -= amount
    member.gift -= gift
    for (const [index, part] of spreadPart({ amount, gift }, totals, shopParts).entries())
      own[index].held = part
  }
}
