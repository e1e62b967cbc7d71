import type { Failure, Page, Success } from './call'
import { guessCalls, orderCalls } from './calls/orders'
import { service } from './service'
import type { BatchOrder, OrderStatus } from './types/order'

const calls = service(orderCalls)

/** The order members that all screens share. */
export const orders = {
  /** The user's own orders in some states. */
  customer_order_my_page: (
    statuses: OrderStatus[],
    pageIndex: number,
    pageLimit: number,
    success?: Success<Page<BatchOrder>> | null,
    failure?: Failure | null,
  ) => calls.myPage({ statuses: JSON.stringify(statuses), pageIndex, pageLimit }, success, failure),
  customer_order_store_page: calls.storePage,
  customer_order_sign: calls.sign,
  customer_order_tracking_number: calls.trackingNumber,
  customer_order_finish: calls.finish,
  customer_order_hide: (orderCode: string, success?: Success<null> | null, failure?: Failure | null) =>
    calls.hide(orderCode, undefined, success, failure),
  /** The same from one list alone, for a user who has bought in his own shop. */
  hideOrder: calls.hide,
  /** Marks an order as read. `done` is called after a failure too. */
  async customer_order_set_read(orderCode: string, done?: () => void): Promise<void> {
    await calls.setRead(orderCode)
    done?.()
  },

  customer_order_complain: calls.complain,
  /** The buyer withdraws an after-sale. */
  after_sale_cancel: calls.withdraw,
  after_sale_reply: calls.reply,
  /** Where a parcel is. */
  express_trace: calls.express,

  ...service(guessCalls),
}
