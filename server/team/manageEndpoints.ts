import { BUSINESS_PARTNER, type ClerkRole, SHARED_PARTNER } from '../../app/core/types/card'
import { orderStatus } from '../../app/core/types/order'
import { teamCountCalls, teamManageCalls } from '../../app/team/calls'
import { findCard, VALID } from '../cards/cards'
import { endCard } from '../cards/removal'
import { OWNER } from '../cards/staff'
import { answers } from '../core/answers'
import type { Context } from '../core/context'
import { says, sorted } from '../core/filters'
import { emptyPage, pageOf } from '../core/paging'
import { refuse } from '../core/refusal'
import { customerByCode } from '../customers/relations'
import { lastTimeOf } from '../customers/scope'
import { requireRight } from '../enterprises/roles'
import { goodsStore } from '../goods/store'
import { people } from '../people/people'
import { deals } from '../trade/deals'
import { bindCustomer, boundPartnerOf, customerLinks, releaseCustomer } from './customerLinks'
import {
  earnedBy,
  figuresOf,
  groupedBy,
  inDays,
  orderCountOf,
  soldBy,
  soldByTeam,
  soldUnder,
  sumOf,
  withGoods,
} from './figures'
import {
  changeRole,
  partnerByCode,
  personByCode,
  rankedPartners,
  recordDemoSales,
  requireRightOver,
  seesTeam,
  sharedPartnersOf,
  visiblePartner,
} from './partners'
import { salesAt } from './salesAt'

const WEEK = 7 * 86_400_000

const partnerSales = (
  context: Context,
  { storeCode = '', userCode }: { storeCode?: string; userCode?: string },
) => {
  const { userId } = visiblePartner(context, storeCode, userCode)
  return { userId, sales: soldBy(salesAt(context.world, storeCode), userId) }
}

export const teamManageEndpoints = answers(teamManageCalls, {
  getOrderSale({ storeCode = '' }, context) {
    const all = salesAt(context.world, storeCode)
    const sales = seesTeam(context, storeCode) ? soldByTeam(all) : soldBy(all, context.user.id)
    return { orderCount: orderCountOf(sales), orderAmount: sumOf(sales, 'amount') }
  },

  getClientsListByMerchantId(query, context) {
    const { storeCode = '', searchKey, orderBy, rank = 'desc' } = query
    const sales = salesAt(context.world, storeCode).filter(sale => inDays(query, sale.time))
    const rows = rankedPartners(context, storeCode)
      .filter(card => says(searchKey, card.name))
      .map(card => {
        const { name, headimg, role, userCode, userId } = card
        const { orderCount, orderAmount } = figuresOf(soldBy(sales, userId), userId)
        const subNum = sharedPartnersOf(context.world, card).length
        return { name, headimg, role, userCode, orderCount, orderAmount, subNum, companyCode: storeCode }
      })
    const measure = orderBy === 'orderAmount' ? orderBy : 'orderCount'
    return pageOf(
      sorted(rows, row => row[measure], rank),
      query,
    )
  },

  getPartnerInfo({ storeCode = '', userCode }, context) {
    const card = visiblePartner(context, storeCode, userCode)
    const { name, headimg: headImg, role, userId, id: clerkId } = card
    const sales = salesAt(context.world, storeCode)
    return {
      name,
      headImg,
      role,
      userId,
      clerkId,
      subNum: sharedPartnersOf(context.world, card).length,
      selfData: figuresOf(soldBy(sales, userId), userId),
      subData: figuresOf(soldUnder(sales, card), userId),
    }
  },

  getGoodsByPartner(query, context) {
    const { userId, sales: sold } = partnerSales(context, query)
    const rows = groupedBy(withGoods(sold), 'eventCode').map(sales => {
      const { title, fileJson: url } = goodsStore(context.world).events.get(sales[0].eventCode)!
      return { title, url, num: sumOf(sales, 'num'), orderAmount: earnedBy(sales, userId) }
    })
    return pageOf(
      sorted(rows, row => row.orderAmount, 'desc'),
      query,
    )
  },

  getOrdersByPartner(query, context) {
    const { world } = context
    const { userId, sales } = partnerSales(context, query)
    const isFinished = (code: string) => deals(world).get(code)?.order.status === orderStatus.completed
    const wanted = withGoods(sales).filter(
      sale => inDays(query, sale.time) && isFinished(sale.orderCode) === (query.isFinish === '1'),
    )
    const rows = groupedBy(wanted, 'orderCode').map(lines => {
      const { title: productName, fileJson: url } = goodsStore(world).events.get(lines[0].eventCode)!
      const sums = { totalPrice: sumOf(lines, 'amount'), num: sumOf(lines, 'num') }
      return { productName, url, beginTime: lines[0].time, ...sums, brokerage: earnedBy(lines, userId) }
    })
    return pageOf(
      sorted(rows, row => row.beginTime, 'desc'),
      query,
    )
  },

  getClientsByPartner(query, context) {
    const { world } = context
    const { userId, sales } = partnerSales(context, query)
    const days = Number(query.beginDate) ? query : { beginDate: String(world.now() - WEEK) }
    const buyerIds = new Set(salesAt(world, query.storeCode ?? '').map(sale => sale.buyerId))
    const rows = customerLinks(world)
      .filter(link => buyerIds.has(link.customerId))
      .filter(link => link.merchantCode === query.storeCode && link.partnerId === userId)
      .flatMap(({ customerId, createdTime, isBound }) => {
        const customer = people(world).get(customerId)?.user
        const bought = sales.filter(sale => sale.buyerId === customerId && inDays(days, sale.time))
        if (!customer || !(bought.length || inDays(days, createdTime))) return []
        const { code, nickname, headimg } = customer
        const sums = { orderCount: sumOf(bought, 'num'), orderAmount: sumOf(bought, 'amount') }
        // The day beside the purchases is that of the latest one, or of the link.
        const latest = Math.max(createdTime, lastTimeOf(bought))
        return { code, nickname, headimg, ...sums, createdTime: latest, isBind: Number(isBound) }
      })
      .filter(row => says(query.searchKey, row.nickname))
    return pageOf(
      sorted(rows, row => row.createdTime, 'desc'),
      query,
    )
  },

  UpdateBindCustomerRelation({ storeCode: merchantCode = '', partnerCode, customerCode }, context) {
    const { world, user } = context
    requireRight(world, user, merchantCode, 'cards')
    recordDemoSales(world)
    const partnerId = partnerByCode(world, merchantCode, partnerCode).userId
    const customerId = customerByCode(context, merchantCode, customerCode).person.id
    bindCustomer(world, { merchantCode, customerId, partnerId, createdTime: world.now() })
    return null
  },

  UpdateUnBindCustomerRelation({ storeCode = '', partnerCode, customerCode }, { world, user }) {
    requireRight(world, user, storeCode, 'cards')
    recordDemoSales(world)
    const customerId = personByCode(world, customerCode).id
    // The list that was tapped may be older than a binding to another partner, which then stays.
    const isMeant =
      !partnerCode || boundPartnerOf(world, storeCode, customerId) === personByCode(world, partnerCode).id
    if (isMeant) releaseCustomer(world, storeCode, customerId)
    return null
  },

  UpdateUpClerkRole({ clerkId, role }, { world, user }) {
    const card = findCard(world, clerkId)
    requireRight(world, user, card.merchantCode, 'cards')
    if (card.role === OWNER || card.status !== VALID) refuse('该名片的角色不能修改')
    if (role !== '0' && role !== '1') refuse('角色不正确')
    const wanted: ClerkRole = role === '1' ? BUSINESS_PARTNER : SHARED_PARTNER
    for (const one of [card.role, wanted]) requireRightOver(world, user, card.merchantCode, one)
    changeRole(world, card, wanted)
    return null
  },
})

export const teamCountEndpoints = answers(teamCountCalls, {
  delectClerk({ id }, { world, user }) {
    const card = findCard(world, id)
    if (card.role === OWNER) refuse('企业管理的名片不能删除')
    if (card.userId !== user.id) requireRightOver(world, user, card.merchantCode, card.role)
    endCard(world, card, card.userId === user.id ? 'holder' : 'enterprise')
    return null
  },
  getCountInfo: emptyPage,
  getOrdersByclerk: emptyPage,
  getTteamCount: emptyPage,
  getClientBuyBuStore: emptyPage,
  getCopartnerListByTagCode: emptyPage,
})
