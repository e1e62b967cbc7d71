import type { UnreadOrders } from '../../app/core/calls/places'
import type { MessageCounters } from '../../app/core/types/counters'
import { type BatchOrder, orderStatus } from '../../app/core/types/order'
import { orderStage } from '../../app/order/orderStage'
import type { World } from '../core/world'
import { enterpriseOwnedBy } from '../enterprises/enterprises'
import type { Person } from '../people/people'
import { buyerOf, type Party, storeOf } from './deals'
import { ordersFor } from './orderQuery'

const countOrders = (world: World, party: Party) => {
  const all = ordersFor(world, party)
  const viewer = party.role === 'merchant' ? party.id : null
  const count = (test: (order: BatchOrder) => boolean) => all.filter(test).length
  const paid = (stage?: string) =>
    count(order => order.status === orderStatus.paid && (!stage || orderStage(order, viewer) === stage))
  return {
    unpaid: count(({ status }) => status === orderStatus.unpaid),
    paid: paid(),
    tracking: paid('tracking'),
    waiting: paid('waiting'),
    receiving: paid('receiving'),
    afterSale: count(({ status }) => status === orderStatus.afterSale),
    finished: count(
      ({ status, isCustomerReaded, isStoreReaded }) =>
        status === orderStatus.completed && !(viewer ? isStoreReaded : isCustomerReaded),
    ),
  }
}

/** The orders that wait for a person, as buyer and in the own enterprise. */
export const orderCounters = (world: World, { id }: Person): Partial<MessageCounters> => {
  const own = countOrders(world, buyerOf(id))
  const merchant = enterpriseOwnedBy(world, id)
  const store = merchant?.status ? countOrders(world, storeOf(merchant.code)) : null
  return {
    orderUserUnPayCount: own.unpaid,
    orderUserUnExpressCount: own.tracking,
    orderUserUnUsedCount: own.waiting,
    orderUserUnTakeCount: own.receiving,
    orderUserAfterSaleCount: own.afterSale,
    ...(store && {
      orderBusinessPayCount: store.unpaid,
      orderBusinessDeliverCount: store.tracking,
      orderBusinessCancelCount: store.waiting,
      orderBusinessReceiveCount: store.receiving,
      orderBusinessAfterSaleCount: store.afterSale,
    }),
  }
}

const dots = ({ paid, receiving, waiting, finished, afterSale }: ReturnType<typeof countOrders>) => ({
  activeCount: paid,
  trackingCount: receiving,
  serviceCount: waiting,
  finishedCount: finished,
  pauseCount: afterSale,
})

/** The same for the older red dots. */
export const unreadOrders = (world: World, { id }: Person): UnreadOrders => {
  const own = countOrders(world, buyerOf(id))
  const merchantCode = enterpriseOwnedBy(world, id)?.code
  return {
    customer: { ...dots(own), payCount: own.unpaid },
    ...(merchantCode && { store: dots(countOrders(world, storeOf(merchantCode))) }),
  }
}
