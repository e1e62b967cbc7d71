import { BUSINESS_PARTNER, SHARED_PARTNER } from '../../app/core/types/card'
import { livingCards, type StoredCard, validCardsAt } from '../cards/cards'
import { OWNER, roleIn, STRANGER } from '../cards/staff'
import type { Context } from '../core/context'
import { refuse } from '../core/refusal'
import type { World } from '../core/world'
import { findEnterprise } from '../enterprises/enterprises'
import { manages, requireRight } from '../enterprises/roles'
import { type Person, people } from '../people/people'
import { tell } from '../push/tell'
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

/** A promoted or demoted partner stands directly under the owner, and so do those who stood under him. He is told. */
export const changeRole = (world: World, card: StoredCard, role: StoredCard['role']): void => {
  if (card.role === role) return
  recordDemoSales(world)
  handPartnersToOwner(world, card)
  const { merchantCode, userId } = card
  const { name: merchantName, userId: parentUserId } = findEnterprise(world, merchantCode)
  Object.assign(card, { role, parentUserId })
  const how = role === BUSINESS_PARTNER ? '已将您升为事业合伙人' : '已将您降级为共享合伙人'
  const options = { type: 'clerkRole', details: { how } }
  // On this push the client reads the user again.
  tell(world, userId, 'clerkApplyAgree', { merchantCode, merchantName }, options)
}

/**
 * Refuses whoever may not give a partner's card that role, or end it with that role: all but those who manage the
 * cards, and a delegate who stands below the role.
 */
export const requireRightOver = (
  world: World,
  user: Person,
  merchantCode: string,
  role: StoredCard['role'],
): void => {
  requireRight(world, user, merchantCode, 'cards')
  const own = roleIn(world, merchantCode, user.id)
  const isBelow = own !== STRANGER && own < role && !manages(world, user, merchantCode, 'owner')
  if (isBelow) refuse('没有权限操作级别比您高的合伙人', 'permission.denied')
}

/** What a partner who leaves hands back: his shared partners and his customers. His sales stay. */
export const leaveTeam = (world: World, card: StoredCard): void => {
  handPartnersToOwner(world, card)
  for (const link of customerLinks(world))
    if (link.merchantCode === card.merchantCode && link.partnerId === card.userId) link.isBound = false
}
