import { format } from '../../app/core/utils/dates'
import type { LinkedPartner, RelatedUser, Relations } from '../../app/team/customers/types'
import { validCardsAt } from '../cards/cards'
import type { Context } from '../core/context'
import { sorted } from '../core/filters'
import type { World } from '../core/world'
import { goodsStore } from '../goods/store'
import { people } from '../people/people'
import { groupedBy, orderCountOf, soldBy } from '../team/figures'
import type { Sale } from '../team/sales'
import { amountOf } from './figures'
import { lastTimeOf, type VisibleCustomer, visibleCustomer } from './scope'

export const userIdOf = (world: World, userCode?: string): string | undefined =>
  [...people(world).values()].find(({ user }) => user.code === userCode)?.id

export const customerByCode = (context: Context, storeCode?: string, userCode?: string): VisibleCustomer =>
  visibleCustomer(context, storeCode, userIdOf(context.world, userCode))

/** The sales of each of the goods, the latest bought first. */
export const byGoods = (world: World, all: Sale[]) =>
  sorted(groupedBy(all, 'eventCode'), lastTimeOf, 'desc').map(sales => {
    const { code, title, fileJson: url } = goodsStore(world).events.get(sales[0].eventCode)!
    return { code, title, url, sales }
  })

type Linked = LinkedPartner & { boundTime?: number }

/**
 * The partners to whom a customer is linked and who still hold a card, the bound one first. With `eventCode`,
 * those who led him to these goods or were credited with them.
 */
export const linkedPartners = (world: World, customer: VisibleCustomer, eventCode?: string): Linked[] => {
  const cards = validCardsAt(world, customer.merchantCode)
  const rows = customer.links.flatMap(({ partnerId, isBound, createdTime, boundTime }) => {
    const card = cards.find(one => one.userId === partnerId)
    const sales = soldBy(customer.sales, partnerId).filter(sale => !eventCode || sale.eventCode === eventCode)
    const hasLed = customer.leads.some(lead => lead.leaderId === partnerId && lead.thingId === eventCode)
    if (!card || (eventCode && !sales.length && !hasLed)) return []
    const { userCode: code, name: nickname, headimg, role } = card
    const sums = { orderCount: orderCountOf(sales), orderAmount: amountOf(sales) }
    return { code, nickname, headimg, role, createdTime, boundTime, isBind: Number(isBound), ...sums }
  })
  return sorted(rows, row => row.isBind, 'desc')
}

export const relatedUser = (partner: LinkedPartner, since = partner.createdTime): RelatedUser => ({
  userCode: partner.code,
  headimg: partner.headimg,
  name: partner.nickname,
  orderNum: partner.orderCount,
  createdTime: format(since, 'YYYY-MM-DD HH:mm:ss'),
  isBound: partner.isBind,
})

/** The bound partner has the time of the binding, the others that of their link. */
export const relationsOf = (partners: Linked[]): Relations => {
  const bound = partners.find(one => one.isBind)
  return {
    boundUser: bound && relatedUser(bound, bound.boundTime),
    relevanceUsers: partners.filter(one => !one.isBind).map(one => relatedUser(one)),
  }
}
