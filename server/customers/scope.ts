/** Who may see which customers. Parameters only select; the session decides. */

import { roleIn, STRANGER, staffOf } from '../cards/staff'
import type { Context } from '../core/context'
import { refuse } from '../core/refusal'
import type { World } from '../core/world'
import { manages } from '../enterprises/roles'
import { type Person, people } from '../people/people'
import { leadsAt } from '../radar/leads'
import { ofEnterprise } from '../radar/things'
import { visits } from '../radar/visits'
import { type CustomerLink, customerLinks } from '../team/customerLinks'
import { groupedBy, soldBy } from '../team/figures'
import { recordDemoSales } from '../team/partners'
import type { Sale } from '../team/sales'
import { salesAt } from '../team/salesAt'

export interface Customer {
  person: Person
  /** What he bought within the scope, which for a partner may be nothing. */
  sales: Sale[]
  /** When he became a customer of the enterprise, or of the partner. */
  since: number
}

/** The sales and customers of an enterprise, or of one of its partners. */
export interface Scope {
  merchantCode: string
  partnerId?: string
  sales: Sale[]
  customers: Customer[]
}

export const denied = (): never => refuse('没有权限查看该客户数据', 'permission.denied')

export const firstTimeOf = (sales: Sale[]): number => Math.min(...sales.map(sale => sale.time))
export const lastTimeOf = (all: { time: number }[]): number => Math.max(0, ...all.map(one => one.time))

export const linksAt = (world: World, merchantCode: string): CustomerLink[] => {
  recordDemoSales(world)
  return customerLinks(world).filter(link => link.merchantCode === merchantCode)
}

export const buyersOf = (world: World, sales: Sale[]): Customer[] =>
  groupedBy(sales, 'buyerId').flatMap(bought => {
    const person = people(world).get(bought[0].buyerId)
    return person ? { person, sales: bought, since: firstTimeOf(bought) } : []
  })

export const scopeOf = (world: World, merchantCode: string, partnerId?: string): Scope => {
  const sales = salesAt(world, merchantCode)
  const buyers = buyersOf(world, sales)
  if (!partnerId) return { merchantCode, sales, customers: buyers }
  const links = linksAt(world, merchantCode).filter(link => link.partnerId === partnerId)
  const customers = buyers.flatMap(({ person, sales: bought, since }) => {
    const link = links.find(one => one.customerId === person.id)
    return link ? { person, sales: soldBy(bought, partnerId), since: Math.max(since, link.createdTime) } : []
  })
  return { merchantCode, partnerId, sales: soldBy(sales, partnerId), customers }
}

/** The whole enterprise for who has the right, his own part for a partner. */
export const ownScope = (
  { world, user }: Context,
  merchantCode = '',
  right: 'owner' | 'cards' = 'owner',
): Scope => {
  if (manages(world, user, merchantCode, right)) return scopeOf(world, merchantCode)
  return roleIn(world, merchantCode, user.id) === STRANGER ? denied() : scopeOf(world, merchantCode, user.id)
}

/** The members whose customers the user may see: himself and those under him, or all for who manages the cards. */
export const visibleMemberIds = ({ world, user }: Context, merchantCode = ''): string[] => {
  const seesAll = manages(world, user, merchantCode, 'cards')
  const ids = staffOf(world, merchantCode)
    .filter(({ userId, parentUserId }) => seesAll || userId === user.id || parentUserId === user.id)
    .map(({ userId }) => userId)
  return seesAll || ids.includes(user.id) ? ids : denied()
}

export const memberScope = (context: Context, merchantCode = '', userId = ''): Scope =>
  visibleMemberIds(context, merchantCode).includes(userId)
    ? scopeOf(context.world, merchantCode, userId)
    : denied()

/** One customer or visitor, with the sales and links of his that the user may see. */
export const visibleCustomer = (context: Context, merchantCode = '', customerId = '') => {
  const { world, user } = context
  const ids = visibleMemberIds(context, merchantCode)
  const seesAll = manages(world, user, merchantCode, 'cards')
  const isVisible = (partnerId: string | null) => seesAll || ids.includes(partnerId ?? '')
  const sales = salesAt(world, merchantCode).filter(
    one => one.buyerId === customerId && isVisible(one.partnerId),
  )
  const links = linksAt(world, merchantCode).filter(
    one => one.customerId === customerId && isVisible(one.partnerId),
  )
  const leads = leadsAt(world, merchantCode).filter(
    one => one.visitorId === customerId && isVisible(one.leaderId),
  )
  const seen = ofEnterprise(
    world,
    visits(world).filter(visit => visit.visitorId === customerId),
    merchantCode,
  )
  const person = people(world).get(customerId)
  const isKnown = sales.length || links.length || leads.length || (seesAll && seen.length)
  return person && isKnown ? { merchantCode, person, sales, links, leads, seen } : denied()
}

export type VisibleCustomer = ReturnType<typeof visibleCustomer>
