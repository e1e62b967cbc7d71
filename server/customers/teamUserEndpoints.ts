import { teamUserCalls } from '../../app/team/customers/calls'
import { validCardsOf } from '../cards/cards'
import { roleIn, STRANGER } from '../cards/staff'
import { answers } from '../core/answers'
import type { Context } from '../core/context'
import { inPeriod, says, sorted } from '../core/filters'
import { pageFromZero, pageOf } from '../core/paging'
import { listIn } from '../core/received'
import { refuse } from '../core/refusal'
import { enterpriseOwnedBy, findEnterprise, shortNameOf } from '../enterprises/enterprises'
import { requireRight } from '../enterprises/roles'
import { people } from '../people/people'
import { leadsAt } from '../radar/leads'
import { bindCustomer } from '../team/customerLinks'
import { earnedBy, orderCountOf, soldBy, sumOf } from '../team/figures'
import { partnerByCode } from '../team/partners'
import type { Sale } from '../team/sales'
import { salesAt } from '../team/salesAt'
import { amountOf } from './figures'
import { byGoods, customerByCode, linkedPartners, relatedUser, relationsOf, userIdOf } from './relations'
import { denied, firstTimeOf, ownScope, visibleCustomer, visibleMemberIds } from './scope'

type Period = { beginTime?: string; endTime?: string }

const isWithin = ({ beginTime: startTime, endTime }: Period, time: number) =>
  inPeriod({ startTime, endTime }, time)
const within = (period: Period, sales: Sale[]) => sales.filter(sale => isWithin(period, sale.time))

const figuresOf = ({ title, sales }: { title: string; sales: Sale[] }) => ({
  productName: title,
  orderNum: orderCountOf(sales),
  orderAmount: amountOf(sales),
})

/** The enterprises in which sales were credited to the user. */
const creditedTo = ({ world, user }: Context, period: Period) =>
  validCardsOf(world, user.id)
    .map(card => ({
      card,
      store: findEnterprise(world, card.merchantCode),
      sales: within(period, soldBy(salesAt(world, card.merchantCode), user.id)),
    }))
    .filter(({ sales }) => sales.length)

export const teamUserEndpoints = answers(teamUserCalls, {
  rebate_list_customer_buy_store(query, context) {
    const { world } = context
    const all = customerByCode(context, query.storeCode, query.userCode)
    const customer = { ...all, sales: within(query, all.sales) }
    return pageOf(byGoods(world, customer.sales), query, goods => {
      const partners = linkedPartners(world, customer, goods.code)
      // The bound partner shows under all goods, also those that he had no part in.
      const bound = linkedPartners(world, customer)
        .filter(one => one.isBind)
        .map(one => ({ ...one, orderCount: 0 }))
      return { ...figuresOf(goods), productImg: goods.url, ...relationsOf([...partners, ...bound]) }
    })
  },

  rebate_list_relevance_by_store(query, context) {
    const { world } = context
    const customer = customerByCode(context, query.storeCode, query.userCode)
    const rows = linkedPartners(world, customer).flatMap(partner => {
      const sales = within(query, soldBy(customer.sales, userIdOf(world, partner.code) ?? ''))
      if (!sales.length && !isWithin(query, partner.createdTime ?? 0)) return []
      return { ...relatedUser(partner), products: byGoods(world, sales).map(figuresOf) }
    })
    return pageOf(rows, query)
  },

  user_upadte_share({ storeCode: merchantCode = '', shareUserCode, targetUserCode }, context) {
    const { world, user } = context
    requireRight(world, user, merchantCode, 'cards')
    const partnerId = partnerByCode(world, merchantCode, shareUserCode).userId
    const ids = (listIn(targetUserCode) ?? []).map(
      code => customerByCode(context, merchantCode, code).person.id,
    )
    if (!ids.length) refuse('请选择客户')
    for (const customerId of ids)
      bindCustomer(world, { merchantCode, customerId, partnerId, createdTime: world.now() })
    return null
  },

  rebate_search_customer(query, context) {
    const { world } = context
    const { merchantCode, customers } = ownScope(context, query.storeCode, 'cards')
    const found = customers.filter(({ person: { id, user } }) =>
      says(query.searchKey, user.nickname, user.phone ?? '', enterpriseOwnedBy(world, id)?.name ?? ''),
    )
    return pageOf(found, query, ({ person: { id, user } }) => {
      const role = roleIn(world, merchantCode, id)
      return {
        userCode: user.code,
        headimg: user.headimg,
        nickname: user.nickname,
        role: role === STRANGER ? undefined : role,
        ...relationsOf(linkedPartners(world, visibleCustomer(context, merchantCode, id))),
      }
    })
  },

  user_share_list_by_user({ storeCode = '', searchKey, page }, context) {
    const { world, user } = context
    visibleMemberIds(context, storeCode)
    const led = leadsAt(world, storeCode).filter(lead => lead.leaderId === user.id)
    const targets = [...new Set(led.map(lead => lead.visitorId))]
      .flatMap(id => people(world).get(id)?.user ?? [])
      .filter(one => says(searchKey, one.nickname, one.phone ?? ''))
    return pageFromZero(targets, { index: page }, one => ({
      shareTargetHeadImg: one.headimg,
      shareTargetName: one.nickname,
    }))
  },

  rebate_list_store_rank_by_share_user(query, context) {
    if (query.shareUserId !== context.user.id) denied()
    const rows = creditedTo(context, query).map(({ card, store, sales }) => ({
      onshelfStoreFileUrl: store.bgUrls,
      onshelfStoreName: shortNameOf(store),
      createdTime: card.joinedTime,
      productNum: sumOf(sales, 'num'),
      totalPrice: amountOf(sales),
      bonus: earnedBy(sales, card.userId),
    }))
    return pageOf(
      sorted(rows, row => row.totalPrice, 'desc'),
      query,
    )
  },

  rebate_list_customer_buy_user(query, context) {
    if (query.userCode !== context.user.user.code) denied()
    const rows = creditedTo(context, query).flatMap(({ store, sales: all }) =>
      byGoods(context.world, all).map(({ title, url, sales }) => ({
        productFileUrl: url,
        productName: title,
        onshelfStoreName: shortNameOf(store),
        beginTime: firstTimeOf(sales),
        num: sumOf(sales, 'num'),
        totalPrice: amountOf(sales),
      })),
    )
    return pageOf(
      sorted(rows, row => row.beginTime, 'desc'),
      query,
    )
  },
})
