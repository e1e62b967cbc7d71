import type { CartLine } from '../../app/core/types/cart'
import type { BatchOrder, OrderItem, OrderRole } from '../../app/core/types/order'
import type { ORDER_TYPES } from '../../app/core/types/pushes'
import { afterSaleOf } from '../../app/core/utils/orderLines'
import { refuse } from '../core/refusal'
import { piece, type World } from '../core/world'
import { holdersOf } from '../enterprises/delegations'
import { orderDetails } from '../messages/details'
import { tell } from '../push/tell'
import { demoOrders } from './demoOrders'

/** Some of a member balance, in fen, and how much of it is a gift. */
export interface BalancePart {
  amount: number
  gift: number
}

/** An order with what only the platform knows of it. */
export interface Deal {
  /** Goes whole to the buyer and to both enterprises. */
  order: BatchOrder
  /** What was bought, as it came from the cart: a release gives its stock and discounts back. */
  bought: CartLine[]
  /** Whether member coupons and balance may pay. */
  allowsCoupons: boolean
  /** What of the member balance its payment holds, or has used. */
  held?: BalancePart
  /** Who has removed the order from their lists: the buyer's id, codes of enterprises. */
  hiddenFrom: string[]
  /** When the goods were handed to the carrier. */
  sentTime?: number
  /** What was left until the order's deadline when its open claim was made. */
  timeLeft?: number
}

/** Whoever acts on an order: its buyer, or an enterprise by its code. */
export interface Party {
  role: OrderRole
  id: string
}

export const buyerOf = (userId: string): Party => ({ role: 'customer', id: userId })
export const storeOf = (merchantCode: string): Party => ({ role: 'merchant', id: merchantCode })

export const deals = piece(demoOrders)

export const isParty = ({ order }: Deal, { role, id }: Party): boolean =>
  role === 'customer' ? order.user.id === id : order.storeCode === id || order.onshelfStoreCode === id

/** Refuses what an order's state no longer allows. */
export const requireStatus = (found: Deal[], status: number): void => {
  if (found.some(({ order }) => order.status !== status)) refuse('订单状态已改变', 'status_error')
}

type Operation = (typeof ORDER_TYPES)[number]

/**
 * Notes a change: the order is new again for all who did not make it, and their devices hear of it. `claimed` is the
 * line whose after-sale has changed.
 */
export const changed = (
  world: World,
  { order }: Deal,
  operation: Operation,
  by?: Party,
  claimed?: OrderItem,
): void => {
  const { code: orderCode, storeCode, onshelfStoreCode } = order
  order.modifiedTime = world.now()
  order.afterSale = afterSaleOf(order)
  const _patch = `${orderCode}:${operation}:${world.now()}`
  const push = { orderCode, operation, msgType: 'msg.type.order', _patch }
  const details = orderDetails(order, claimed)
  const tellStore = ({ code, userId }: { code: string; userId: string }) => {
    const storePush = { ...push, role: 'store' }
    tell(world, userId, operation, storePush, { details })
    for (const delegateId of holdersOf(world, code, 'orders')) {
      const options = { details, box: 'permission', role: 'delegate' } as const
      tell(world, delegateId, operation, { ...storePush, permissionCode: code }, options)
    }
  }
  /** One of them has acted: for the others there is less to do. */
  const countAnew = ({ code, userId }: { code: string; userId: string }) => {
    for (const id of [userId, ...holdersOf(world, code, 'orders')]) tell(world, id, 'msgTips', null)
  }
  if (by?.role !== 'customer') {
    order.isCustomerReaded = 0
    tell(world, order.user.id, operation, { ...push, role: 'customer' }, { details })
  }
  if (by?.id !== storeCode) {
    order.isStoreReaded = 0
    tellStore(order.store)
  } else countAnew(order.store)
  if (by?.id !== onshelfStoreCode) {
    order.isOnshelfReaded = 0
    if (onshelfStoreCode !== storeCode) tellStore(order.onshelfStore)
  } else if (onshelfStoreCode !== storeCode) countAnew(order.onshelfStore)
}
