import { BUSINESS_PARTNER, SHARED_PARTNER } from '../../app/core/types/card'
import { livingCards, type StoredCard, validCardsAt } from '../cards/cards'
import { OWNER, roleIn, STRANGER } from '../cards/staff'
import type { Context } from '../core/context'
import { refuse } from '../core/refusal'
import type { World } from '../core/world'
import { findEnterprise } from '../enterprises/enterprises'
import { manages } from '../enterprises/roles'
import { type Person, people } from '../people/people'
import { deals } from '../trade/deals'
import { customerLinks } from './customerLinks'
import { soldBy } from './figures'
import { salesAt } from './salesAt'

const denied = () => refuse('没有权限查看该团队', 'permission.denied')

export const sharedPartnersOf = (world: World, { merchantCode, userId }: StoredCard): StoredCard[] =>
  validCardsAt(world, merchantCode).filter(
    card => card.role === SHARED_PARTNER && card.parentUserId === userId,
  )

export const personByCode = (world: World, userCode = ''): Person =>
  [...people(world).values()].find(({ user }) => user.code === userCode) ??
  refuse('用户不存在', 'user.unknown')

export const partnerByCode = (world: World, merchantCode = '', userCode = ''): StoredCard =>
  validCardsAt(world, merchantCode).find(card => card.userCode === userCode) ??
  refuse('合伙人不存在', 'clerk.unknown')

/** A partner whose figures the user may see: himself, one under him, or any for whoever manages the cards. */
export const visiblePartner = ({ world, user }: Context, merchantCode = '', userCode = ''): StoredCard => {
  const card = partnerByCode(world, merchantCode, userCode)
  const isNear = card.userId === user.id || card.parentUserId === user.id
  return isNear || manages(world, user, merchantCode, 'cards') ? card : denied()
}

/** Whether the user sees the whole team's ranking; a shared partner sees himself only, a stranger is refused. */
export const seesTeam = ({ world, user }: Context, merchantCode = ''): boolean => {
  if (manages(world, user, merchantCode, 'cards')) return true
  const role = roleIn(world, merchantCode, user.id)
  return role === STRANGER ? denied() : role === BUSINESS_PARTNER
}

/** Who stands in the ranking that the user sees. The owner does only once a sale was credited to him. */
export const rankedPartners = (context: Context, merchantCode = ''): StoredCard[] => {
  const { world, user } = context
  const seesAll = seesTeam(context, merchantCode)
  const sales = salesAt(world, merchantCode)
  return validCardsAt(world, merchantCode)
    .filter(card => seesAll || card.userId === user.id)
    .filter(card => card.role !== OWNER || soldBy(sales, card.userId).length)
}

const handPartnersToOwner = (world: World, { merchantCode, userId }: StoredCard) => {
  const ownerId = findEnterprise(world, merchantCode).userId
  for (const card of livingCards(world))
    if (card.merchantCode === merchantCode && card.parentUserId === userId) card.parentUserId = ownerId
}

/** The demo orders record their sales when they are first read, which has to be before the team changes. */
export const recordDemoSales = (world: World): void => void deals(world)

/** A promoted or demoted partner stands directly under the owner, and so do those who stood under him. */
export const changeRole = (world: World, card: StoredCard, role: StoredCard['role']): void => {
  if (card.role === role) return
  recordDemoSales(world)
  handPartnersToOwner(world, card)
  Object.assign(card, { role, parentUserId: findEnterprise(world, card.merchantCode).userId })
}

/** What a partner who leaves hands back: his shared partners and his customers. His sales stay. */
export const leaveTeam = (world: World, card: StoredCard): void => {
  handPartnersToOwner(world, card)
  for (const link of customerLinks(world))
    if (link.merchantCode === card.merchantCode && link.partnerId === card.userId) link.isBound = false
}
