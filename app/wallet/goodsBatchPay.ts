import { payCalls } from '../core/calls/payCalls'
import { service } from '../core/service'
import { signedIn } from '../core/signedIn'

/** Pays several orders with one call, outside the payment executor. */
export const goodsBatchPay = signedIn(service(payCalls).batchProduct)
