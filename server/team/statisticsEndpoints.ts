import { startOfDay } from '../../app/core/utils/dates'
import { teamStatisticsCalls } from '../../app/team/calls'
import { type StoredCard, showCard, validCardsAt, validCardsOf } from '../cards/cards'
import { OWNER } from '../cards/staff'
import { answers } from '../core/answers'
import type { Context } from '../core/context'
import { inPeriod, sorted } from '../core/filters'
import { pageOf, sliceOf } from '../core/paging'
import { requireRight } from '../enterprises/roles'
import { goodsStore } from '../goods/store'
import { people } from '../people/people'
import { earnedBy, groupedBy, orderCountOf, soldBy, soldByTeam, sumOf, withGoods } from './figures'
import { rankedPartners, sharedPartnersOf, visiblePartner } from './partners'
import type { Sale } from './sales'
import { salesAt } from './salesAt'

type Query = Partial<Record<'merchantCode' | 'startTime' | 'endTime' | 'orderBy' | 'skip' | 'limit', string>>

const salesIn = ({ world }: Context, query: Query) =>
  salesAt(world, query.merchantCode ?? '').filter(sale => inPeriod(query, sale.time))

const recordOf = ({ world, user }: Context, card: StoredCard, sales: Sale[]) => ({
  clerk: showCard(world, card, user),
  orderCount: orderCountOf(soldBy(sales, card.userId)),
  bonusSum: earnedBy(sales, card.userId),
  employees: sharedPartnersOf(world, card).length,
})

const ranking = (context: Context, cards: StoredCard[], query: Query) => {
  const sales = salesIn(context, query)
  const records = cards.map(card => recordOf(context, card, sales))
  const measure = query.orderBy === 'price_desc' ? 'bonusSum' : 'orderCount'
  return sliceOf(
    sorted(records, record => record[measure], 'desc'),
    query,
  )
}

export const teamStatisticsEndpoints = answers(teamStatisticsCalls, {
  team_count_get_page_list_by_userId(query, context) {
    const { world, user } = context
    const month = startOfDay(new Date(world.now()).setDate(1))
    const team = validCardsOf(world, user.id).flatMap(own => [
      own,
      ...validCardsAt(world, own.merchantCode).filter(card => card.parentUserId === user.id),
    ])
    return sliceOf(team, query).map(card =>
      recordOf(
        context,
        card,
        salesAt(world, card.merchantCode).filter(sale => sale.time >= month),
      ),
    )
  },

  team_count_get_its_elist(query, context) {
    const leader = visiblePartner(context, query.merchantCode, query.userCode)
    return ranking(context, sharedPartnersOf(context.world, leader), query)
  },

  team_count_get_page_list: (query, context) =>
    ranking(context, rankedPartners(context, query.merchantCode), query),

  team_count_get_info(query, context) {
    const card = visiblePartner(context, query.merchantCode, query.userCode)
    const sales = salesIn(context, query)
    const record = recordOf(context, card, sales)
    const peers = validCardsAt(context.world, card.merchantCode).filter(
      one => one !== card && one.role === card.role && one.role !== OWNER,
    )
    const behind = peers.filter(one => earnedBy(sales, one.userId) < record.bonusSum)
    return { ...record, percentage: peers.length && (100 * behind.length) / peers.length }
  },

  team_count_get_event_info(query, context) {
    const { userId } = visiblePartner(context, query.merchantCode, query.userCode)
    const rows = groupedBy(withGoods(soldBy(salesIn(context, query), userId)), 'eventCode').map(sales => {
      const { title, description, fileJson, typeCode, playSkus } = goodsStore(context.world).events.get(
        sales[0].eventCode,
      )!
      return {
        orderEvent: { title, description, fileJson },
        orderCount: orderCountOf(sales),
        typeCode,
        inRewardEventProduct: typeCode === 'inreward' ? playSkus : undefined,
      }
    })
    return sliceOf(
      sorted(rows, row => row.orderCount, 'desc'),
      query,
    )
  },

  rebate_list_customer_rank_share_store(query, context) {
    const { storeCode: merchantCode, beginTime: startTime, endTime } = query
    requireRight(context.world, context.user, merchantCode, 'cards')
    const sales = soldByTeam(salesIn(context, { merchantCode, startTime, endTime }))
    const rows = groupedBy(sales, 'buyerId').flatMap(bought => {
      const buyer = people(context.world).get(bought[0].buyerId)?.user
      if (!buyer) return []
      const { code: userCode, nickname, headimg } = buyer
      return { userCode, nickname, headimg, num: sumOf(bought, 'num'), amount: sumOf(bought, 'amount') }
    })
    const measure = query.orderBy === 'price_desc' ? 'amount' : 'num'
    return pageOf(
      sorted(rows, row => row[measure], 'desc'),
      query,
    )
  },
})
