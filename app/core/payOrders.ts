import { payOrderCalls } from './calls/payOrders'
import { service } from './service'

export const payOrders = service(payOrderCalls)
