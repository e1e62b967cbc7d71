import type { CartLine } from '../../app/core/types/cart'
import type { BatchOrder, OrderRole } from '../../app/core/types/order'
import { afterSaleOf } from '../../app/order/orderLines'
import { refuse } from '../refusal'
import { piece, type World } from '../world'
import { demoOrders } from './demoOrders'

/** An order with what only the platform knows of it. */
export interface Deal {
  order: BatchOrder
  /** What was bought, as it came from the cart: a release gives its stock and discounts back. */
  bought: CartLine[]
  /** Whether member coupons and balance may pay. */
  allowsCoupons: boolean
  /** Who has removed the order from their lists: the buyer's id, codes of enterprises. */
  hiddenFrom: string[]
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

/** Notes a change: the order is new again for all who did not make it. */
export const changed = (world: World, { order }: Deal, by?: Party): void => {
  order.modifiedTime = world.now()
  order.afterSale = afterSaleOf(order)
  if (by?.role !== 'customer') order.isCustomerReaded = 0
  if (by?.id !== order.storeCode) order.isStoreReaded = 0
  if (by?.id !== order.onshelfStoreCode) order.isOnshelfReaded = 0
}
