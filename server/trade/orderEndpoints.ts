import { orderCalls, type StoreOrderQuery } from '../../app/core/calls/orders'
import type { AfterSaleReply } from '../../app/core/types/order'
import { answers, type Received } from '../core/answers'
import type { Context } from '../core/context'
import { pageOf } from '../core/paging'
import { applyAfterSale, replyAfterSale, withdrawAfterSale } from './afterSale'
import { buyerOf } from './deals'
import { findNamed } from './find'
import {
  cancelOrders,
  finishOrders,
  hideOrders,
  readOrders,
  signOrders,
  submitTrackingNumber,
} from './fulfilment'
import { delegatedOrders, ordersFor, pendingOrders } from './orderQuery'
import { act, hidingSides, sidesOf, storeFor } from './sides'
import { findTrace } from './trace'

const ownOrders = (query: Received<StoreOrderQuery>, { world, user }: Context) =>
  pageOf(ordersFor(world, buyerOf(user.id), query), query)

const storeOrders = (query: Received<StoreOrderQuery>, { world, user }: Context) =>
  pageOf(ordersFor(world, storeFor(world, user, query.storeCode), query), query)

const pending = (
  { storeCode, merchantCode, ...paging }: Received<{ storeCode: string; merchantCode: string }>,
  { world, user }: Context,
) => pageOf(pendingOrders(world, storeFor(world, user, storeCode ?? merchantCode)), paging)

const cancel = (codes: string | undefined, { world, user }: Context) => {
  cancelOrders(world, buyerOf(user.id), codes ?? '')
  return null
}

const finish = (codes: string | undefined, { world, user }: Context) => {
  act(world, user, party => finishOrders(world, party, codes ?? ''))
  return null
}

const track = (codes: string | undefined, number: string | undefined, { world, user }: Context) => {
  act(world, user, party => submitTrackingNumber(world, party, codes ?? '', number ?? ''))
  return null
}

export const orderEndpoints = answers(orderCalls, {
  myPage: ownOrders,
  memberOrders: ownOrders,
  storePage: (query, { world, user }) =>
    pageOf(delegatedOrders(world, storeFor(world, user, query.storeCode), query), query),
  storeOrders,
  storeTaskPage: pending,
  fastStoreTaskPage: pending,

  info: ({ code }, { world, user }) => act(world, user, party => findNamed(world, code, party).order),
  express: ({ num }, { world, user }) => findTrace(world, sidesOf(world, user), num),

  cancelBatch: ({ orderCodes }, context) => cancel(orderCodes, context),
  cancel: ({ orderCode }, context) => cancel(orderCode, context),
  finishBatch: ({ orderCodes }, context) => finish(orderCodes, context),
  finish: ({ orderCode }, context) => finish(orderCode, context),
  submitTrackingNumber: ({ orderCodes, trackingNumber }, context) =>
    track(orderCodes, trackingNumber, context),
  trackingNumber: ({ orderCode, trackingNumber }, context) => track(orderCode, trackingNumber, context),

  hide({ orderCode = '', role }, { world, user }) {
    for (const party of hidingSides(world, user, orderCode, role)) hideOrders(world, party, orderCode)
    return null
  },
  setRead({ orderCode = '' }, { world, user }) {
    readOrders(world, buyerOf(user.id), orderCode)
    return null
  },
  sign({ orderCode = '' }, { world, user }) {
    act(world, user, party => signOrders(world, party, orderCode))
    return null
  },

  complain({ orderCode = '', typeCode, title = '', description, url }, { world, user }) {
    const wanted = typeCode === 'return_order' ? typeCode : 'refund_order'
    applyAfterSale(world, buyerOf(user.id), { orderCode, typeCode: wanted, title, description, url })
    return null
  },
  withdraw({ afterSaleCode = '' }, { world, user }) {
    withdrawAfterSale(world, buyerOf(user.id), afterSaleCode)
    return null
  },
  reply({ afterSaleCode = '', typeCode, content = '', url }, { world, user }) {
    const reply = { afterSaleCode, typeCode: typeCode as AfterSaleReply['typeCode'], content, url }
    act(world, user, party => replyAfterSale(world, party, reply))
    return null
  },
})
