import { orderCalls } from '../../core/calls/orders'
import { payCalls } from '../../core/calls/payCalls'
import { orders } from '../../core/orders'
import { service } from '../../core/service'
import { signedIn } from '../../core/signedIn'

const calls = service(orderCalls)
const pay = service({ batchProduct: payCalls.batchProduct })

/** The older calls, which send the caller's parameters as they are. */
export const orderApi = {
  batch_member_orders: signedIn(calls.memberOrders),
  batch_store_orders: signedIn(calls.storeOrders),
  batch_tracking_number: signedIn(calls.submitTrackingNumber),
  batch_order_finish: signedIn(calls.finishBatch),
  batch_unipay_thirdpay: signedIn(pay.batchProduct),
  customer_order_store_page: signedIn(calls.storePage),
  customer_order_my_page: signedIn(calls.myPage),
  customer_order_cancel: calls.cancel,
  customer_order_finish: calls.finish,
  customer_order_hide: orders.customer_order_hide,
  customer_order_storetask_page: calls.fastStoreTaskPage,
}
