import type { CustomerEntry, OrderChart } from '../../app/customerData/types'
import type { RadarData } from '../../app/pages/mainMine/calls'
import type { World } from '../core/world'
import { enterprises } from '../enterprises/enterprises'
import type { Person } from '../people/people'
import { sourcesAt } from '../radar/leads'
import { leadersOf } from '../radar/sharers'
import { sentShares } from '../radar/shares'
import { ofEnterprise } from '../radar/things'
import { visits } from '../radar/visits'
import { boundPartnerOf } from '../team/customerLinks'
import { earnedBy, orderCountOf, sumOf } from '../team/figures'
import { referrerOf, type Sale } from '../team/sales'
import { salesAt } from '../team/salesAt'
import { deals } from '../trade/deals'
import { totalOf } from '../wallet/ledger'
import { daily, startOfDay } from './days'
import { earningsAt } from './earnings'
import { buyersOf, type Customer, type Scope } from './scope'

export const amountOf = (sales: Sale[]): number => sumOf(sales, 'amount')

export const countSince = (customers: Customer[], time: number): number =>
  customers.filter(({ since }) => since >= time).length

export const sharesAt = (world: World, merchantCode: string, userId?: string) =>
  ofEnterprise(
    world,
    sentShares(world).filter(share => !userId || share.userId === userId),
    merchantCode,
  )

export const customerFigures = (
  world: World,
  { merchantCode, partnerId, memberIds, customers }: Scope,
): RadarData => {
  const today = startOfDay(world)
  const isOfToday = ({ time }: { time: number }) => time >= today
  const ownerId = enterprises(world).get(merchantCode)?.userId
  // An owner who looks at his own things is no visitor.
  const seen = ofEnterprise(world, visits(world), merchantCode).filter(
    ({ visitorId }) => visitorId !== ownerId,
  )
  return {
    sum_customerCount: customers.length,
    customerCount_30: countSince(customers, startOfDay(world, 29)),
    customerCount_7: countSince(customers, startOfDay(world, 6)),
    customerNum_today: countSince(customers, today),
    todayIncome: partnerId
      ? earnedBy(salesAt(world, merchantCode).filter(isOfToday), partnerId)
      : totalOf(earningsAt(world, merchantCode).filter(isOfToday)),
    views: seen.filter(visit => !memberIds || leadersOf(world, visit).some(id => memberIds.includes(id)))
      .length,
  }
}

/** Who has ordered when, paid or not. An unpaid order is a partner's if it came through him or its buyer is bound to him. */
const orderings = (world: World, { merchantCode, memberIds, sales }: Scope) =>
  [...deals(world).values()]
    .filter(({ order }) => order.onshelfStoreCode === merchantCode)
    .filter(
      ({ order, bought }) =>
        !memberIds ||
        sales.some(sale => sale.orderCode === order.code) ||
        (!order.payPrice &&
          bought.some(line =>
            memberIds.includes(
              referrerOf(world, order, line) ?? boundPartnerOf(world, merchantCode, order.user.id) ?? '',
            ),
          )),
    )
    .map(({ order }) => ({ buyerId: order.user.id, time: order.createdTime }))

const headCount = (all: { buyerId: string }[]) => new Set(all.map(one => one.buyerId)).size

export const orderChart = (world: World, scope: Scope): OrderChart => {
  const firstTimes = new Map(buyersOf(world, scope.sales).map(({ person, since }) => [person.id, since]))
  const ordered = daily(world, 7, orderings(world, scope), (_, ofDay) => headCount(ofDay))
  return {
    order: daily(world, 7, scope.sales, (date, paid) => ({ date, pay_count: headCount(paid) })).map(
      (day, place) => ({
        ...day,
        down_count: ordered[place],
      }),
    ),
    firstAndRepeatStatus: 1,
    attract: daily(world, 7, scope.sales, (date, paid) => {
      const first = headCount(paid.filter(sale => firstTimes.get(sale.buyerId) === sale.time))
      return { date, firstBuy_count: first, repeatBuy_count: headCount(paid) - first }
    }),
  }
}

export const profileOf = ({ user }: Person) => ({
  customer: user.nickname,
  customerHeadimg: user.headimg,
  phone: user.phone,
  addr: (user.locationName ?? '') + (user.locationAddr ?? ''),
})

/** Makes the entries of a scope's customers. */
export const customerEntries = (world: World, { merchantCode, partnerId, sales: all }: Scope) => {
  const sources = sourcesAt(world, merchantCode)
  const leaders = buyersOf(world, partnerId ? salesAt(world, merchantCode) : all).map(
    ({ person }) => sources.get(person.id)?.leaderId,
  )
  const shares = sharesAt(world, merchantCode)
  const earnings = earningsAt(world, merchantCode)
  return ({ person, sales }: Customer): CustomerEntry => {
    const userId = partnerId ?? boundPartnerOf(world, merchantCode, person.id)
    const orderCodes = new Set(sales.map(sale => sale.orderCode))
    return {
      ...profileOf(person),
      customerId: person.id,
      merchantCode,
      userId,
      amount: amountOf(sales),
      merchant_income: totalOf(earnings.filter(({ orderCode }) => orderCodes.has(orderCode))),
      clerk_income: earnedBy(sales, userId ?? ''),
      userCount: leaders.filter(id => id === person.id).length,
      orderCount: orderCountOf(sales),
      shares: shares.filter(share => share.userId === person.id).length,
    }
  }
}
