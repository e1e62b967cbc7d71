import type { OrderQuery } from '../../app/core/calls/orders'
import { type BatchOrder, type OrderItem, orderStatus } from '../../app/core/types/order'
import { fen2yuan } from '../../app/core/utils/money'
import { returnsFreight } from '../../app/core/utils/orderAmounts'
import { isRefunded, trackingNumberOf } from '../../app/core/utils/orderLines'
import { type OrderActionName, orderActions } from '../../app/order/orderActions'
import { orderStage } from '../../app/order/orderStage'
import type { Received } from '../core/answers'
import { among, inPeriod, isOf, says } from '../core/filters'
import { listIn } from '../core/received'
import type { World } from '../core/world'
import { isParty, type Party } from './deals'
import { currentDeals } from './find'

const matches = (order: BatchOrder, query: Received<OrderQuery>, { role, id }: Party): boolean => {
  const variables = order.variables.map(({ keyName }) => keyName as string)
  const titles = order.items.map(({ eventTitle }) => eventTitle)
  const { linkman = '', phone = '' } = order
  // Who collects goods reads the shop's own contact there.
  const recipient = order.addressType === 'merchant' ? [] : [linkman, phone]
  // A name that all orders of the party have finds none of them.
  const names = [
    ...(role === 'merchant' ? [order.user.nickname, order.user.phone, ...recipient] : []),
    ...(order.onshelfStoreCode === id ? [] : [order.onshelfStore.name]),
  ]
  const stage = orderStage(order, role === 'merchant' ? id : undefined)
  // Some goods may be paid back while the rest of the order goes on.
  const isPartlyRefunded = order.items.some(isRefunded) && among(query.statuses, orderStatus.refunded)
  return (
    (among(query.statuses, order.status) || isPartlyRefunded) &&
    isOf(query.status, order.status) &&
    isOf(query.statusCode, stage) &&
    among(query.typeCodes, order.typeCode) &&
    isOf(query.addressType, order.addressType) &&
    (listIn(query.haveVariables) ?? []).every(name => variables.includes(name)) &&
    says(query.keyword, order.code, trackingNumberOf(order), ...names, ...titles) &&
    inPeriod(query, order.createdTime)
  )
}

const visible = (world: World, party: Party): BatchOrder[] =>
  currentDeals(world)
    .filter(deal => isParty(deal, party) && !deal.hiddenFrom.includes(party.id))
    .map(({ order }) => order)
    .sort((one, other) => other.createdTime - one.createdTime)

/** The line that carries the freight: a claimed one only if its refund pays the freight back. */
const freightLine = (order: BatchOrder) =>
  order.items.find(line => !line.afterSale || returnsFreight(order, line)) ?? order.items[0]

/** While another line is claimed, one without a claim is no after-sale. What was paid back needs no work any more. */
const statusOf = ({ status }: BatchOrder, line: OrderItem) => {
  if (isRefunded(line)) return orderStatus.refunded
  return status === orderStatus.afterSale && !line.afterSale ? orderStatus.paid : status
}

/** An order as the record of one of its lines. */
const single = (order: BatchOrder, line: OrderItem): BatchOrder & OrderItem => {
  const carriage = line === freightLine(order) ? order.carriage : 0
  const totalPrice = line.totalPrice + carriage
  return {
    ...order,
    ...line,
    afterSale: line.afterSale,
    id: line.code,
    status: isRefunded(line) ? orderStatus.refunded : order.status,
    items: [line],
    count: line.num,
    carriage,
    totalPrice,
    totalPriceYuan: fen2yuan(totalPrice),
    payPrice: totalPrice - (line.balanceAmount ?? 0),
    trackingNumberExist: order.trackingNumberExist,
  }
}

/** The orders that a party sees in its lists, newest first. */
export const ordersFor = (world: World, party: Party, query: Received<OrderQuery> = {}): BatchOrder[] => {
  const found = visible(world, party).filter(order => matches(order, query, party))
  if (query.mergeOrder !== '0') return found
  return found.flatMap(order =>
    order.items.filter(line => among(query.statuses, statusOf(order, line))).map(line => single(order, line)),
  )
}

const WORK: OrderActionName[] = ['ship', 'sign', 'enterSerialCode', 'agree', 'sendBack', 'takeBack']

/** The orders that wait for an enterprise to do something. */
export const pendingOrders = (world: World, party: Party): BatchOrder[] =>
  visible(world, party).filter(order => {
    const isDone = order.typeCode === 'virtual' && order.trackingNumberExist
    return (
      !isDone && orderActions(order, party.role, party.id, 'detail').some(({ name }) => WORK.includes(name))
    )
  })

/** The lists of delegated managers: one record a line. Goods on their way to the store count as `waiting`. */
export const delegatedOrders = (
  world: World,
  party: Party,
  { statusCode, ...query }: Received<OrderQuery>,
): BatchOrder[] =>
  ordersFor(world, party, { ...query, mergeOrder: '0' }).filter(order => {
    const stage = orderStage(order, party.id)
    return isOf(statusCode, stage === 'receiving' && order.addressType === 'merchant' ? 'waiting' : stage)
  })
