import type { Failure, Page, Success } from '../../core/call'
import { type OrderCodes, orderCalls, type PendingQuery } from '../../core/calls/orders'
import { service } from '../../core/service'
import { signedIn } from '../../core/signedIn'
import type { BatchOrder } from '../../core/types/order'

const calls = service(orderCalls)

/** What an enterprise asks about its orders. */
export const storeOrderApi = {
  getStoreOrders: signedIn(calls.storeOrders),
  submitTrackingNumber: signedIn(
    ({ orderCodes, trackingNumber }: OrderCodes & { trackingNumber: string }, success, failure) =>
      calls.submitTrackingNumber({ orderCodes, trackingNumber }, success, failure),
  ),
  /** The orders that wait for it to do something. */
  getUnreadOrders: (
    { merchantCode, pageIndex, pageLimit }: PendingQuery & { merchantCode?: string },
    success?: Success<Page<BatchOrder>> | null,
    failure?: Failure | null,
  ) => calls.storeTaskPage({ storeCode: merchantCode, pageIndex, pageLimit }, success, failure),
}
