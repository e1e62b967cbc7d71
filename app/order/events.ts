import type { BatchOrder, SingleOrder } from '../core/types/order'

declare module '../core/events' {
  interface AppEvents {
    /** The time to pay an order has passed while it was shown. */
    waitPayPastDue: BatchOrder | SingleOrder
  }
}
