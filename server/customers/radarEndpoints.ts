import { SHARED_PARTNER } from '../../app/core/types/card'
import { DELETED } from '../../app/core/types/source'
import { goodsCover } from '../../app/core/utils/goodsMedia'
import { customerRadarCalls } from '../../app/customerData/calls'
import { validCardsAt } from '../cards/cards'
import { OWNER, roleIn, STRANGER } from '../cards/staff'
import { answers } from '../core/answers'
import type { Context } from '../core/context'
import { isOf, says, sorted } from '../core/filters'
import { pageOf } from '../core/paging'
import { listIn } from '../core/received'
import { enterprises, isLiving, shortNameOf } from '../enterprises/enterprises'
import { requireRight } from '../enterprises/roles'
import { people } from '../people/people'
import { chainOf, sourcesAt } from '../radar/leads'
import { visits } from '../radar/visits'
import { orderCountOf } from '../team/figures'
import { salesAt } from '../team/salesAt'
import { totalOf } from '../wallet/ledger'
import { type Agent, agentEntry, agentsOf, ownAgent, ownAgents, placeOfAgent } from './agents'
import { daily, startOfDay } from './days'
import { amountOf, customerEntries, orderChart, profileOf, sharesAt } from './figures'
import { countOf, customerCounts, incomes, memberEntry, partnerDetail } from './members'
import {
  buyersOf,
  denied,
  lastTimeOf,
  memberScope,
  ownScope,
  type Scope,
  visibleCustomer,
  visibleMemberIds,
  withCardVisitors,
} from './scope'
import { visitRecords } from './visitRecords'

type Query = Partial<Record<'index' | 'limit' | 'orderValue', string>>

const byAmount = <T extends { amount?: number }>(rows: T[], query: Query) =>
  pageOf(
    sorted(rows, row => row.amount ?? 0, 'desc'),
    query,
  )

const customerPage = ({ world }: Context, scope: Scope, query: Query) => {
  const ordered = sorted(
    scope.customers,
    ({ sales, since }) =>
      query.orderValue === 'time' ? Math.max(since, lastTimeOf(sales)) : amountOf(sales),
    'desc',
  )
  return pageOf(ordered, query, customerEntries(world, scope))
}

const agentShares = ({ world }: Context, { store, codes }: Agent) =>
  sharesAt(world, store.code).filter(share => share.kind === 'goods' && codes.has(share.thingId))

export const customerRadarEndpoints = answers(customerRadarCalls, {
  getOrderChartLine: ({ merchantCode }, context) =>
    orderChart(context.world, ownScope(context, merchantCode)),

  getMerchantCustomerList: (query, context) =>
    customerPage(context, ownScope(context, query.merchantCode), query),

  getClerkCustomerList(query, context) {
    const { merchantCode = '', userId } = query
    const agent = ownAgents(context).find(
      ({ store }) => store.code === merchantCode && store.userId === userId,
    )
    if (agent) {
      const customers = buyersOf(context.world, agent.sales)
      return customerPage(context, { merchantCode, sales: agent.sales, customers }, query)
    }
    if (roleIn(context.world, merchantCode, userId) === OWNER) {
      // An owner also reads here who has looked at his card.
      const scope = memberScope(context, merchantCode, userId)
      return customerPage(context, withCardVisitors(context.world, scope), query)
    }
    const isOwn = userId === context.user.id
    const scope = isOwn ? ownScope(context, merchantCode) : memberScope(context, merchantCode, userId)
    return customerPage(context, scope, query)
  },

  getClerkList(query, context) {
    const ids = visibleMemberIds(context, query.merchantCode)
    const partners = validCardsAt(context.world, query.merchantCode)
      .filter(card => card.role !== OWNER && ids.includes(card.userId))
      .filter(
        card =>
          isOf(query.parentUserId, card.parentUserId) &&
          (query.role === 'all' || isOf(query.role, card.role)),
      )
    return byAmount(
      partners.map(card => memberEntry(context.world, card)),
      query,
    )
  },

  getAgentList({ merchantCode = '', ...query }, { world, user }) {
    requireRight(world, user, merchantCode, 'owner')
    return byAmount(agentsOf(world, merchantCode).map(agentEntry), query)
  },

  getClerkManagerDetail({ merchantCode = '', userId = '' }, context) {
    const { world } = context
    if (!visibleMemberIds(context, merchantCode).includes(userId)) denied()
    const joined = validCardsAt(world, merchantCode)
      .filter(card => card.role === SHARED_PARTNER && card.parentUserId === userId)
      .map(card => ({ time: card.joinedTime ?? 0 }))
    return {
      ...partnerDetail(world, merchantCode, userId),
      sum_shareNum: joined.length,
      today_shareNum: joined.filter(({ time }) => time >= startOfDay(world)).length,
      addShare_list_7: daily(world, 7, joined, (data, ofDay) => ({ data, num: ofDay.length })),
    }
  },

  getClerkShareDetail({ merchantCode = '', userId = '' }, context) {
    const { world } = context
    if (roleIn(world, merchantCode, userId) !== STRANGER) {
      const { customers } = memberScope(context, merchantCode, userId)
      return { ...partnerDetail(world, merchantCode, userId), ...customerCounts(world, customers) }
    }
    const agent =
      ownAgents(context).find(one => one.brandCode === merchantCode && one.store.userId === userId) ??
      denied()
    return {
      ...placeOfAgent(agent),
      ...customerCounts(world, buyersOf(world, agent.sales)),
      sum_income: totalOf(agent.earnings),
      productAndMerchant_shareNum: agentShares(context, agent).length,
      live_shareNum: 0,
      incomeList: incomes(world, 30, agent.earnings, totalOf),
    }
  },

  getDataOverView({ merchantCode }, context) {
    const { world } = context
    const agent = ownAgent(context, merchantCode)
    const seen = visits(world).filter(visit => visit.kind === 'goods' && agent.codes.has(visit.thingId))
    return {
      ...placeOfAgent(agent),
      incomeList_7: incomes(world, 7, agent.earnings, totalOf),
      count_list_7: daily(world, 7, seen, (dayTime, ofDay) => ({
        dayTime,
        count: new Set(ofDay.map(visit => visit.visitorId)).size,
      })),
    }
  },

  getEventListForAgent(query, context) {
    const agent = ownAgent(context, query.merchantCode)
    const shares = agentShares(context, agent)
    const rows = agent.offers.flatMap(({ code, title, fileJson, status }) => {
      const sales = agent.sales.filter(sale => sale.eventCode === code)
      if (status === DELETED && !sales.length) return []
      const sums = { orderCount: orderCountOf(sales), amount: amountOf(sales) }
      return {
        title,
        headImg: goodsCover(fileJson),
        ...sums,
        shares: shares.filter(one => one.thingId === code).length,
      }
    })
    return byAmount(rows, query)
  },

  getBranchesList(query, { world, user }) {
    requireRight(world, user, query.merchantCode, 'owner')
    // The end comes in whole seconds, and its second counts whole.
    const [start, end] = [Number(query.startTime) || 0, (Number(query.endTime) || Infinity) + 999]
    const rows = [...enterprises(world).values()]
      .filter(
        one =>
          one.mainStoreCode === query.merchantCode &&
          says(query.searchValue, one.shortName, one.name, one.addr),
      )
      // A closed branch still shows what it has sold.
      .filter(one => isLiving(one) || salesAt(world, one.code).length)
      .map(one => {
        const { code, headimg: headImg, phone, addr: address } = one
        const merchantName = shortNameOf(one) + (isLiving(one) ? '' : '（已注销）')
        const sales = salesAt(world, code).filter(({ time }) => time >= start && time <= end)
        const sums = { amount: amountOf(sales), orderCount: orderCountOf(sales) }
        return { merchantName, headImg, phone, address, ...sums, userCount: buyersOf(world, sales).length }
      })
    const measure = query.orderValue === 'userCount' ? 'userCount' : 'amount'
    return pageOf(
      sorted(rows, row => row[measure], 'desc'),
      query,
    )
  },

  getMyCustomerDetail({ merchantCode = '', customerId }, context) {
    const { person, seen, sales } = visibleCustomer(context, merchantCode, customerId)
    const [first] = sorted(
      [...seen, ...sales.map(({ time }) => ({ time, type: 'order' as const }))],
      one => one.time,
    )
    const batch = chainOf(sourcesAt(context.world, merchantCode), person.id)
    const loginTime = Math.max(0, ...seen.map(visit => visit.lastTime))
    return { user: { ...profileOf(person), batch, loginTime, type: first?.type } }
  },

  /** Only the last id of the batch is believed: the chain above it is read again. */
  getCustomerSources({ merchantCode = '', batch }, context) {
    const { world } = context
    const { person } = visibleCustomer(context, merchantCode, listIn(batch)?.at(-1))
    const sources = sourcesAt(world, merchantCode)
    return chainOf(sources, person.id).map((id, place, chain) => {
      const role = roleIn(world, merchantCode, id)
      // The origin shows the share that it sent, the others the one that they followed.
      const { client, type } = sources.get(chain[place || 1])!
      const customer = people(world).get(id)?.user.nickname ?? ''
      return { customer, client, type, role: role === STRANGER ? undefined : String(role) }
    })
  },

  getCustomerChartLine({ merchantCode = '', customerId }, context) {
    const { world } = context
    const { person, sales } = visibleCustomer(context, merchantCode, customerId)
    return {
      customerPayList: daily(world, 30, sales, (dayTime, paid) => ({ dayTime, amount: amountOf(paid) })),
      shareList: daily(world, 30, sharesAt(world, merchantCode, person.id), (data, sent) => ({
        data,
        share: sent.length,
      })),
    }
  },

  getCustomerOtp({ merchantCode = '', customerId }, context) {
    const { person, seen } = visibleCustomer(context, merchantCode, customerId)
    const shares = sharesAt(context.world, merchantCode, person.id)
    return {
      order_views: countOf(seen, 'goods'),
      live_views: countOf(seen, 'live'),
      order_shares: countOf(shares, 'goods'),
      clerk_shares: countOf(shares, 'clerk'),
    }
  },

  getCustomerOtpList: (query, context) =>
    pageOf(
      visitRecords(context.world, visibleCustomer(context, query.merchantCode, query.customerId)),
      query,
    ),

  getICListPage: () => pageOf([], {}),
})
