/** Who may see which customers. Parameters only select; the session decides. */

import { validCardsAt } from '../cards/cards'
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
import { groupedBy } from '../team/figures'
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
  /** Whose sales and customers count: the partner's, and in his own lists also of those under him. */
  memberIds?: string[]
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

export const scopeOf = (
  world: World,
  merchantCode: string,
  partnerId?: string,
  memberIds = [partnerId ?? ''],
): Scope => {
  const sales = salesAt(world, merchantCode)
  const buyers = buyersOf(world, sales)
  if (!partnerId) return { merchantCode, sales, customers: buyers }
  const links = linksAt(world, merchantCode).filter(link => memberIds.includes(link.partnerId))
  const credited = (all: Sale[]) => all.filter(sale => memberIds.includes(sale.partnerId ?? ''))
  const customers = buyers.flatMap(({ person, sales: bought, since }) => {
    const linked = links.filter(link => link.customerId === person.id).map(link => link.createdTime)
    return linked.length
      ? { person, sales: credited(bought), since: Math.max(since, Math.min(...linked)) }
      : []
  })
  return { merchantCode, partnerId, memberIds, sales: credited(sales), customers }
}

/** A partner and those who stand under him. */
const teamOf = (world: World, merchantCode: string, partnerId: string): string[] =>
  staffOf(world, merchantCode)
    .filter(({ userId, parentUserId }) => userId === partnerId || parentUserId === partnerId)
    .map(({ userId }) => userId)

/** The whole enterprise for whoever has the right, and for a partner his part with that of those under him. */
export const ownScope = (
  { world, user }: Context,
  merchantCode = '',
  right: 'owner' | 'cards' = 'owner',
): Scope => {
  if (manages(world, user, merchantCode, right)) return scopeOf(world, merchantCode)
  if (roleIn(world, merchantCode, user.id) === STRANGER) denied()
  return scopeOf(world, merchantCode, user.id, teamOf(world, merchantCode, user.id))
}

/** The members whose customers the user may see: himself and those under him, or all if he manages the cards. */
export const visibleMemberIds = ({ world, user }: Context, merchantCode = ''): string[] => {
  if (manages(world, user, merchantCode, 'cards'))
    return staffOf(world, merchantCode).map(({ userId }) => userId)
  const ids = teamOf(world, merchantCode, user.id)
  return ids.includes(user.id) ? ids : denied()
}

export const memberScope = (context: Context, merchantCode = '', userId = ''): Scope =>
  visibleMemberIds(context, merchantCode).includes(userId)
    ? scopeOf(context.world, merchantCode, userId)
    : denied()

/** The visits of others to partners' cards at an enterprise. */
const cardVisitsTo = (world: World, merchantCode: string, partnerIds: string[]) => {
  const ids = validCardsAt(world, merchantCode)
    .filter(card => partnerIds.includes(card.userId))
    .map(card => card.id)
  return visits(world).filter(
    one => one.kind === 'clerk' && ids.includes(one.thingId) && !partnerIds.includes(one.visitorId),
  )
}

/** A partner's customers, and whoever else has looked at his card. */
export const withCardVisitors = (world: World, scope: Scope): Scope => {
  const customers = new Map(scope.customers.map(customer => [customer.person.id, customer]))
  for (const { visitorId, lastTime } of cardVisitsTo(world, scope.merchantCode, scope.memberIds ?? [])) {
    const person = people(world).get(visitorId)
    const { sales, since } = customers.get(visitorId) ?? { sales: [], since: 0 }
    if (person) customers.set(visitorId, { person, sales, since: Math.max(since, lastTime) })
  }
  return { ...scope, customers: [...customers.values()] }
}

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
  const hasSeenCard = cardVisitsTo(world, merchantCode, ids).some(one => one.visitorId === customerId)
  const isKnown = sales.length || links.length || leads.length || hasSeenCard || (seesAll && seen.length)
  return person && isKnown ? { merchantCode, person, sales, links, leads, seen } : denied()
}

export type VisibleCustomer = ReturnType<typeof visibleCustomer>
