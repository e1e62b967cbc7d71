import { BUSINESS_PARTNER } from '../../app/core/types/card'
import { companyCustomerCalls, personalTeamCalls } from '../../app/team/customers/calls'
import { validCardsAt, validCardsOf } from '../cards/cards'
import { OWNER } from '../cards/staff'
import { answers } from '../core/answers'
import type { Context } from '../core/context'
import { isOf, says, sorted } from '../core/filters'
import { emptyPage, pageOf } from '../core/paging'
import { findEnterprise, isLiving, shortNameOf } from '../enterprises/enterprises'
import { boundPartnerOf } from '../team/customerLinks'
import { earnedBy, inDays, orderCountOf, sumOf } from '../team/figures'
import { sharedPartnersOf } from '../team/partners'
import { salesAt } from '../team/salesAt'
import { daysOrLast } from './days'
import { amountOf } from './figures'
import { byGoods, customerByCode, linkedPartners, userIdOf } from './relations'
import { type Customer, denied, lastTimeOf, memberScope, ownScope, scopeOf } from './scope'

/** The user's cards as a partner of enterprises that have not closed, each with its enterprise. */
const partnerships = ({ world, user }: Context) =>
  validCardsOf(world, user.id)
    .filter(card => card.role !== OWNER)
    .map(card => ({ card, store: findEnterprise(world, card.merchantCode) }))
    .filter(({ store }) => isLiving(store))

const found = (customers: Customer[], searchKey?: string) =>
  sorted(
    customers.filter(({ person: { user } }) => says(searchKey, user.nickname, user.phone ?? '')),
    ({ since }) => since,
    'desc',
  )

const clientOf = ({ person: { user }, sales, since }: Customer) => ({
  code: user.code,
  nickname: user.nickname,
  headimg: user.headimg,
  createdTime: since,
  orderAmount: amountOf(sales),
})

const partnerScope = (context: Context, { storeCode, userCode }: { storeCode?: string; userCode?: string }) =>
  memberScope(context, storeCode, userIdOf(context.world, userCode))

export const personalTeamEndpoints = answers(personalTeamCalls, {
  getRelatedCompany(query, context) {
    const { world } = context
    const wanted = partnerships(context).filter(
      ({ store }) => isOf(query.tagCode, store.tagCode) && says(query.searchKey, store.shortName, store.name),
    )
    return pageOf(wanted, query, ({ card, store }) => {
      const { id, userId, role, headimg } = card
      const { code, tagCode, tagName } = store
      const { sales, customers } = scopeOf(world, code, userId)
      const above = validCardsAt(world, code).find(one => one.userId === card.parentUserId)
      return {
        id,
        code,
        tagCode,
        tagName,
        role,
        userId,
        headimg,
        clerkId: id,
        clerkName: card.name,
        name: shortNameOf(store),
        companyName: store.name,
        bg: store.bgUrls,
        shareNum: customers.length,
        orderCount: sumOf(sales, 'num'),
        brokerage: earnedBy(salesAt(world, code), userId),
        subNum: sharedPartnersOf(world, card).length,
        superior: above?.role === BUSINESS_PARTNER ? above.name : undefined,
      }
    })
  },

  getRelatedCompanyTag(_, context) {
    const names = new Map(partnerships(context).map(({ store }) => [store.tagCode, store.tagName]))
    return [...names].map(([tagCode, tagName]) => ({ id: tagCode, tagCode, tagName }))
  },

  getRelatedCompanyCustomer(query, context) {
    const { merchantCode, partnerId = '', customers } = partnerScope(context, query)
    return pageOf(found(customers, query.searchKey), query, customer => ({
      ...clientOf(customer),
      id: customer.person.id,
      isBind: Number(boundPartnerOf(context.world, merchantCode, customer.person.id) === partnerId),
      orderCount: sumOf(customer.sales, 'num'),
      brokerage: earnedBy(customer.sales, partnerId),
    }))
  },

  getRelatedCustomerProduct(query, context) {
    const { partnerId = '', customers } = partnerScope(context, query)
    const customer = customers.find(({ person }) => person.user.code === query.customerCode) ?? denied()
    const days = daysOrLast(context.world, query, 30)
    const bought = customer.sales.filter(sale => inDays(days, sale.time))
    return pageOf(byGoods(context.world, bought), query, ({ code: id, title, url, sales }) => ({
      id,
      title,
      url,
      orderCount: sumOf(sales, 'num'),
      orderAmount: amountOf(sales),
      brokerage: earnedBy(sales, partnerId),
      beginTime: lastTimeOf(sales),
    }))
  },

  getCompanyList: emptyPage,
  getCustomerByCompany: emptyPage,
  getClientList: emptyPage,
  getBussinessCLientList: emptyPage,
})

export const companyCustomerEndpoints = answers(companyCustomerCalls, {
  getCustomers(query, context) {
    const { world } = context
    const { merchantCode, customers } = ownScope(context, query.storeCode, 'cards')
    const days = daysOrLast(world, query, 7)
    // The day beside a buyer is that of his latest purchase, or of his link to the partner.
    const buyers = customers.flatMap(customer => {
      const sales = customer.sales.filter(sale => inDays(days, sale.time))
      return sales.length ? { ...customer, sales, since: Math.max(customer.since, lastTimeOf(sales)) } : []
    })
    const cards = validCardsAt(world, merchantCode)
    return pageOf(found(buyers, query.searchKey), query, customer => {
      const partnerId = boundPartnerOf(world, merchantCode, customer.person.id)
      const bandName = cards.find(card => card.userId === partnerId)?.name ?? ''
      return {
        ...clientOf(customer),
        orderCount: sumOf(customer.sales, 'num'),
        isBind: partnerId ? 1 : 0,
        bandName,
      }
    })
  },

  getPartnerByCustomer: (query, context) =>
    pageOf(
      linkedPartners(context.world, customerByCode(context, query.storeCode, query.customerCode)),
      query,
    ),

  getProductByCustomer(query, context) {
    const customer = customerByCode(context, query.storeCode, query.customerCode)
    return pageOf(byGoods(context.world, customer.sales), query, ({ sales, ...goods }) => ({
      ...goods,
      orderCount: orderCountOf(sales),
      orderAmount: amountOf(sales),
      partners: linkedPartners(context.world, customer, goods.code),
    }))
  },

  getProductByCustomerMore(query, context) {
    const customer = customerByCode(context, query.storeCode, query.customerCode)
    return pageOf(linkedPartners(context.world, customer, query.eventCode), query)
  },
})
