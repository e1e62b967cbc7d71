import type { MemberEntry, PartnerDetail } from '../../app/customerData/types'
import type { StoredCard } from '../cards/cards'
import type { World } from '../core/world'
import { people } from '../people/people'
import { ofEnterprise } from '../radar/things'
import { type VisitKind, visits } from '../radar/visits'
import { earnedBy, orderCountOf } from '../team/figures'
import { salesAt } from '../team/salesAt'
import { daily, startOfDay } from './days'
import { amountOf, countSince, profileOf, sharesAt } from './figures'
import { type Customer, scopeOf } from './scope'

export const countOf = (all: { kind: VisitKind }[], ...kinds: VisitKind[]): number =>
  all.filter(one => kinds.includes(one.kind)).length

const addressOf = (world: World, userId: string) => {
  const person = people(world).get(userId)
  return person && profileOf(person).addr
}

export const memberEntry = (world: World, card: StoredCard): MemberEntry => {
  const { userId, merchantCode, name, headimg: headImg, phone } = card
  const { sales, customers } = scopeOf(world, merchantCode, userId)
  const shares = sharesAt(world, merchantCode, userId)
  return {
    userId,
    merchantCode,
    name,
    headImg,
    phone,
    role: String(card.role),
    addr: addressOf(world, userId),
    customerNum: customers.length,
    orderCount: orderCountOf(sales),
    amount: amountOf(sales),
    orderShares: countOf(shares, 'goods'),
    liveShares: countOf(shares, 'live'),
  }
}

export const customerCounts = (world: World, customers: Customer[]): PartnerDetail => ({
  sum_customerCount: customers.length,
  today_customerCount: countSince(customers, startOfDay(world)),
  customer_count_list_7: daily(
    world,
    7,
    customers.map(({ since }) => ({ time: since })),
    (dayTime, added) => ({
      dayTime,
      count: added.length,
    }),
  ),
})

export const incomes = <T extends { time: number }>(
  world: World,
  days: number,
  all: T[],
  incomeOf: (ofDay: T[]) => number,
) => daily(world, days, all, (dayTime, ofDay) => ({ dayTime, income: incomeOf(ofDay) }))

/** What the overviews of both kinds of partner show. */
export const partnerDetail = (world: World, merchantCode: string, userId: string): PartnerDetail => {
  const sales = salesAt(world, merchantCode)
  const shares = sharesAt(world, merchantCode, userId)
  const seen = ofEnterprise(
    world,
    visits(world).filter(visit => visit.visitorId === userId),
    merchantCode,
  )
  return {
    addr: addressOf(world, userId),
    loginTime: Math.max(0, ...seen.map(visit => visit.lastTime)),
    sum_income: earnedBy(sales, userId),
    productAndMerchant_shareNum: countOf(shares, 'goods', 'merchant'),
    live_shareNum: countOf(shares, 'live'),
    incomeList: incomes(world, 30, sales, ofDay => earnedBy(ofDay, userId)),
  }
}
