import { orderApi } from '../order/services/orderApi'

/** Pays several orders with one call, outside the payment executor. */
export const goodsBatchPay = orderApi.batch_unipay_thirdpay
