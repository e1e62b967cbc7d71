import type { CartLine } from '../../app/core/types/cart'
import { type BatchOrder, orderStatus } from '../../app/core/types/order'
import { afterSaleOf } from '../../app/core/utils/orderLines'
import { piece, type World } from '../core/world'
import { settleArrived } from '../gateway/payOrders'
import { creditIncomes } from '../wallet/orderBills'
import { returnBalance } from './balance'
import { returnCoupons } from './coupons'
import { changed, type Deal, deals, type Party } from './deals'
import { rewardOrder } from './members'
import { markShares } from './shares'
import { returnStock } from './stock'

/** Gives back the coupons and share discounts of an order of which nothing was sold. */
export const returnDiscounts = (world: World, { code }: BatchOrder, bought: CartLine[]): void => {
  returnCoupons(world, code)
  markShares(
    world,
    bought.flatMap(({ coupons }) => coupons),
    false,
  )
}

/** Ends an unpaid order and gives back all that it held. */
export const release = (world: World, deal: Deal, by?: Party): void => {
  const { order, bought } = deal
  order.status = orderStatus.cancelled
  order.payPrice = 0
  returnBalance(world, [deal])
  returnStock(world, bought)
  returnDiscounts(world, order, bought)
  changed(world, deal, 'cancel', by)
}

/** Ends a paid order; its incomes go to the audit. */
export const complete = (world: World, deal: Deal, by?: Party): void => {
  deal.order.status = orderStatus.completed
  creditIncomes(world, deal.order)
  rewardOrder(world, deal.order)
  changed(world, deal, 'finish', by)
}

/** A claim stops the clock: while it is open, the deadline lies as far ahead as when it was made. */
export const holdDeadline = (world: World, deal: Deal): void => {
  const { order } = deal
  const claim = afterSaleOf(order)
  if (order.status !== orderStatus.afterSale || !order.dueTime || !claim) return
  deal.timeLeft ??= order.dueTime - claim.createdTime
  order.dueTime = world.now() + deal.timeLeft
}

/** When an order in its present state ends by itself. */
const deadlineOf = ({ status, endPayTime, dueTime }: BatchOrder): number | undefined => {
  if (status === orderStatus.unpaid) return endPayTime
  return status === orderStatus.paid ? dueTime : undefined
}

const watchedDeadlines = piece(() => new Set<number>())

/** Sweeps as soon as an order's deadline has passed, also when nobody asks for the order. */
export const watchDeadline = (world: World, order: BatchOrder): void => {
  const deadline = deadlineOf(order)
  if (!deadline || watchedDeadlines(world).has(deadline)) return
  watchedDeadlines(world).add(deadline)
  world.after(deadline + 1 - world.now(), () => {
    watchedDeadlines(world).delete(deadline)
    sweep(world)
  })
}

/** Does what time does to orders: late money arrives, unpaid ones lapse, written-off periods and deposits end. */
export const sweep = (world: World): void => {
  settleArrived(world)
  for (const deal of deals(world).values()) {
    holdDeadline(world, deal)
    const deadline = deadlineOf(deal.order)
    if (!deadline || world.now() <= deadline) watchDeadline(world, deal.order)
    else if (deal.order.status === orderStatus.unpaid) release(world, deal)
    else complete(world, deal)
  }
}
