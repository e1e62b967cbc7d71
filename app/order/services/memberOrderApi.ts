import type { Failure, Success } from '../../core/call'
import { type OrderCodes, orderCalls } from '../../core/calls/orders'
import { payCalls } from '../../core/calls/payCalls'
import { service } from '../../core/service'
import { signedIn } from '../../core/signedIn'
import type { PaySubmitResult } from '../../core/types/payment'

const calls = service(orderCalls)
const pay = service({ batchProduct: payCalls.batchProduct })

type BatchPayment = Parameters<typeof pay.batchProduct>[0] & { openId?: string; appId?: string }

const batchPay = (
  { orderCodes, openId, appId, frpCode, channel, bankCard }: BatchPayment,
  success?: Success<PaySubmitResult | null> | null,
  failure?: Failure | null,
) => {
  const payment: BatchPayment = { orderCodes, openId, appId, frpCode, channel, bankCard }
  return pay.batchProduct(payment, success, failure)
}

/** What a buyer asks about the own orders, and the details of an order for both sides. */
export const memberOrderApi = {
  customer_order_my_page: signedIn(calls.myPage),
  getMemberOrders: signedIn(calls.memberOrders),
  batchPay: signedIn(batchPay),
  customer_order_finish: signedIn(({ orderCodes }: OrderCodes, success, failure) =>
    calls.finishBatch({ orderCodes }, success, failure),
  ),
  getUserOrderDetail: signedIn(
    ({ orderCodes, mergeOrder = 0 }: OrderCodes & { mergeOrder?: number }, success, failure) =>
      calls.info({ code: orderCodes, mergeOrder }, success, failure),
  ),
  cancelBatchOrder: ({ orderCodes }: OrderCodes, success?: Success<null> | null, failure?: Failure | null) =>
    calls.cancelBatch({ orderCodes }, success, failure),
}
