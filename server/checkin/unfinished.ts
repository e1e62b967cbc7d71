/** How fee orders end that are never paid in full. */
import { DAY } from '../../app/core/utils/dates'
import { fen2yuan } from '../../app/core/utils/money'
import type { World } from '../core/world'
import { tickets } from './codes'
import { type FeeOrder, feeOrders, isContinuable, paidSteps, paidSum, titleOf } from './feeOrders'
import { tellOwner } from './news'
import { bookStep } from './stepBills'

/** How long an order can be paid. */
export const LIFE = 7 * DAY

/** Ends an order unfinished: its tickets come back, and so does what was paid. */
export const dropOrder = (world: World, order: FeeOrder): void => {
  feeOrders(world).delete(order.userId)
  for (const ticket of tickets(world).values())
    if (ticket.orderCode === order.code) ticket.orderCode = undefined
  for (const step of paidSteps(order)) bookStep(world, order, step, 'type_refund')
}

const dropAndTell = (world: World, order: FeeOrder, reason: string) => {
  const paid = paidSum(order)
  dropOrder(world, order)
  const refund = paid ? `，已支付的 ¥${fen2yuan(paid)} 已原路退回` : ''
  tellOwner(world, order.userId, 'merchantTips', `${titleOf(order)}${reason}，订单已取消${refund}`)
}

/** An order lapses by itself, so that its tickets and its money come back although its owner never asks again. */
const lapseInTime = (world: World, order: FeeOrder) =>
  world.after(order.createdTime + LIFE - world.now(), () => {
    if (feeOrders(world).get(order.userId) !== order) return
    if (isContinuable(order)) dropAndTell(world, order, '未在 7 天内付清')
    else dropOrder(world, order)
  })

export const addOrder = (world: World, order: FeeOrder): void => {
  feeOrders(world).set(order.userId, order)
  lapseInTime(world, order)
}

feeOrders.alsoSeed((all, world) => {
  for (const order of all.values()) lapseInTime(world, order)
})

/** Ends the unfinished fee orders of an enterprise that closes. */
export const endFeeOrders = (world: World, merchantCode: string): void => {
  for (const order of [...feeOrders(world).values()]) {
    if (order.merchantCode !== merchantCode) continue
    if (paidSum(order)) dropAndTell(world, order, '未付清，企业已注销')
    else dropOrder(world, order)
  }
}
