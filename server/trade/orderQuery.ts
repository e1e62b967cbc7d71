import type { OrderQuery } from '../../app/core/calls/orders'
import { type BatchOrder, type OrderItem, orderStatus } from '../../app/core/types/order'
import { fen2yuan } from '../../app/core/utils/money'
import { trackingNumberOf } from '../../app/core/utils/orderLines'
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
  return (
    among(query.statuses, order.status) &&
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

/** An order as the record of one of its lines. The first line carries the freight. */
const single = (order: BatchOrder, line: OrderItem): BatchOrder & OrderItem => {
  const carriage = line === order.items[0] ? order.carriage : 0
  const totalPrice = line.totalPrice + carriage
  return {
    ...order,
    ...line,
    afterSale: line.afterSale,
    id: line.code,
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
  // While another line is claimed, one without a claim is no after-sale.
  const statusOf = (order: BatchOrder, { afterSale }: OrderItem) =>
    order.status === orderStatus.afterSale && !afterSale ? orderStatus.paid : order.status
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
