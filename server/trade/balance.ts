import type { OrderItem } from '../../app/core/types/order'
import { sum } from '../../app/core/utils/numbers'
import { refundAmount, returnsFreight } from '../../app/core/utils/orderAmounts'
import type { World } from '../core/world'
import type { Deal } from './deals'
import { type Membership, membershipOf } from './members'
import { spread } from './spread'

/** What of the member balance a payment holds, or has used. */
export const heldOn = ({ held = 0 }: Deal) => held

/** Puts some of what has paid an order back into the balance, gifts first: they were spent last. */
export const putBack = (member: Membership, deal: Deal, amount: number): void => {
  const gift = Math.min(amount, deal.heldGift ?? 0)
  deal.heldGift = (deal.heldGift ?? 0) - gift
  member.balance += amount
  member.gift += gift
}

/** Gives back the balance that a payment has held and not used. */
export const returnBalance = (world: World, found: Deal[]): void => {
  for (const deal of found) {
    const { order } = deal
    const member = membershipOf(world, order.user.id, order.onshelfStoreCode)
    if (member) putBack(member, deal, heldOn(deal))
    deal.held = 0
  }
}

/** What the balance pays of the freight, and then of each line. */
const partsOf = (deal: Deal): number[] => {
  const { carriage, items } = deal.order
  return spread(heldOn(deal), [carriage, ...items.map(({ totalPrice }) => totalPrice)])
}

/** Writes on a paid order what the balance has paid. The first line also shows its part of the freight. */
export const noteBalance = (deal: Deal): void => {
  const { order } = deal
  const [freight, ...parts] = partsOf(deal)
  for (const [index, item] of order.items.entries()) item.balanceAmount = parts[index] + (index ? 0 : freight)
  order.payPrice = order.totalPrice - heldOn(deal)
}

/** What the refund of a line gives back to the balance. */
export const balanceBack = (deal: Deal, line: OrderItem): number => {
  const { order } = deal
  const [freight, ...parts] = partsOf(deal)
  const paid = parts[order.items.indexOf(line)] + (returnsFreight(order, line) ? freight : 0)
  return Math.min(paid, refundAmount(order, line))
}

/** What the balances with the sellers could pay of orders to be, in fen. */
export const deductible = (
  world: World,
  userId: string,
  orders: { storeCode: string; totalPrice: number; allowsCoupons: boolean }[],
): number => {
  const stores = new Map<string, number>()
  for (const { storeCode, totalPrice, allowsCoupons } of orders) {
    stores.set(storeCode, (stores.get(storeCode) ?? 0) + (allowsCoupons ? totalPrice : 0))
  }
  return sum(
    [...stores].map(([code, total]) => Math.min(total, membershipOf(world, userId, code)?.balance ?? 0)),
  )
}

/** Lets the balance of each enterprise pay as much of its orders as it can. */
export const holdBalance = (world: World, found: Deal[]) => {
  for (const storeCode of new Set(found.map(({ order }) => order.onshelfStoreCode))) {
    const own = found.filter(deal => deal.order.onshelfStoreCode === storeCode && deal.allowsCoupons)
    const member = own.length && membershipOf(world, own[0].order.user.id, storeCode)
    if (!member) continue
    const totals = own.map(({ order }) => order.totalPrice)
    const balance = Math.min(member.balance, sum(totals))
    const gift = Math.max(0, balance - (member.balance - member.gift))
    member.balance -= balance
    member.gift -= gift
    const parts = spread(balance, totals)
    const gifts = spread(gift, parts)
    for (const [index, deal] of own.entries())
      Object.assign(deal, { held: parts[index], heldGift: gifts[index] })
  }
}
