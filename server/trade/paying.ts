import { type BatchOrder, orderStatus } from '../../app/core/types/order'
import { sum } from '../../app/core/utils/numbers'
import { refuse } from '../core/refusal'
import type { World } from '../core/world'
import { bookPayment } from '../wallet/orderBills'
import { giftsOn, heldOn, holdBalance, noteBalance, returnBalance } from './balance'
import { buyerOf, changed, type Deal, requireStatus } from './deals'
import { currentDeals, findDeals } from './find'
import { markPaid } from './markPaid'
import { noteChange } from './memberLog'
import { countSold } from './stock'
import { watchDeadline } from './sweep'

/** What a payment asks of its channel, and what the member balance pays, in fen. */
export interface Bill {
  orders: BatchOrder[]
  amount: number
  balance: number
}

/**
 * Opens a payment of unpaid orders, named by codes joined by commas. The balance is held from now on; a
 * further payment of the same orders, or `abandonPayment`, gives it back first. `amount` is what the
 * client asked its buyer for: another one is refused.
 */
export const openPayment = (
  world: World,
  userId: string,
  codes: string,
  { useBalance = false, amount }: { useBalance?: boolean; amount?: number } = {},
): Bill => {
  const found = findDeals(world, codes, buyerOf(userId))
  const hasLapsed = ({ order: { status, endPayTime } }: Deal) =>
    status === orderStatus.cancelled && endPayTime < world.now()
  if (found.some(hasLapsed)) refuse('此订单已超过支付截止时间', 'status_error')
  requireStatus(found, orderStatus.unpaid)
  returnBalance(world, found)
  if (useBalance) holdBalance(world, found)
  const orders = found.map(({ order }) => order)
  const balance = sum(found.map(deal => heldOn(deal).amount))
  const bill = { orders, balance, amount: sum(orders.map(({ totalPrice }) => totalPrice)) - balance }
  if (amount !== undefined && amount !== bill.amount) {
    returnBalance(world, found)
    refuse('支付金额有变动，请重新确认', 'amount.changed')
  }
  return bill
}

const unpaidOf = (world: World, { orders }: Bill): Deal[] =>
  currentDeals(world).filter(({ order }) => orders.includes(order) && order.status === orderStatus.unpaid)

/** Ends a payment that failed or was closed. The orders stay unpaid. */
export const abandonPayment = (world: World, bill: Bill): void => returnBalance(world, unpaidOf(world, bill))

/**
 * Marks the orders of a bill as paid. Answers false, and changes nothing, when one of them has been paid
 * or released meanwhile: the channel's money has to go back.
 */
export const settlePayment = (world: World, bill: Bill, payMode: string): boolean => {
  const found = unpaidOf(world, bill)
  if (found.length < bill.orders.length) return false
  for (const deal of found) {
    const { order, bought } = deal
    markPaid(order, bought[0], payMode, world.now())
    noteBalance(deal)
    countSold(world, bought)
    const { id: userId } = order.user
    const remark = `购买 ${order.items[0].eventTitle}`
    const spent = { userId, storeCode: order.onshelfStoreCode, amount: -heldOn(deal).amount, remark }
    noteChange(world, { ...spent, value: 'balance' })
    bookPayment(world, order, bought, { gifts: giftsOn(deal) })
    watchDeadline(world, order)
    changed(world, deal, 'pay', buyerOf(userId))
  }
  return true
}
