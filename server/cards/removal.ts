import { ImGroupType } from '../../app/core/groups/groupRights'
import { DELETED } from '../../app/core/types/source'
import type { Control } from '../core/control'
import type { World } from '../core/world'
import { delegate } from '../enterprises/delegations'
import { findEnterprise } from '../enterprises/enterprises'
import { dropMember, handOver } from '../groups/membership'
import { groups } from '../groups/store'
import { tell } from '../push/tell'
import { leaveTeam, recordDemoSales } from '../team/partners'
import { findCard, type StoredCard, TEMPORARY, VALID } from './cards'
import { roleIn, STRANGER } from './staff'

/**
 * Deletes a card. Whoever no longer works in the enterprise loses his rights there and leaves its groups. The owner of
 * the enterprise takes over those that he has founded.
 */
export const removeCard = (world: World, card: StoredCard): void => {
  const { merchantCode, userId } = card
  recordDemoSales(world)
  card.status = DELETED
  if (merchantCode === TEMPORARY || roleIn(world, merchantCode, userId) !== STRANGER) return
  leaveTeam(world, card)
  delegate(world, userId, merchantCode, [])
  for (const group of groups(world).values()) {
    const isOfStaff = group.merchantCode === merchantCode && group.type !== ImGroupType.agents
    if (!isOfStaff) continue
    if (group.owner === userId) handOver(world, group, findEnterprise(world, merchantCode).userId)
    else dropMember(world, group, userId)
  }
}

/** Tells a partner that he is none any more. `how` follows the enterprise's name. */
export const tellOfDismissal = (world: World, userId: string, merchantCode: string, how: string): void => {
  const { name: merchantName } = findEnterprise(world, merchantCode)
  const options = { type: 'clerkRemoved', details: { how } }
  // On this push the client reads the user again.
  tell(world, userId, 'clerkApplyDisagree', { merchantCode, merchantName }, options)
}

/** Ends a card for its holder or for its enterprise, and tells the other side. */
export const endCard = (world: World, card: StoredCard, by: 'holder' | 'enterprise'): void => {
  const { merchantCode, userId, name, status } = card
  removeCard(world, card)
  if (merchantCode === TEMPORARY || roleIn(world, merchantCode, userId) !== STRANGER) return
  const merchant = findEnterprise(world, merchantCode)
  if (by === 'enterprise') tellOfDismissal(world, userId, merchantCode, '解除了您的合伙人身份')
  else if (status !== VALID || !merchant.status) {
    // A withdrawn application: the owner's client asks for its counters.
    tell(world, merchant.userId, 'msgTips', null)
  } else {
    const options = { type: 'clerkLeft', details: { name } }
    tell(world, merchant.userId, 'clerkApply', { merchantCode }, options)
  }
}

export const cardRemovalControls: Record<string, Control> = {
  /** {id} */
  removeCard: ({ id }, world) => removeCard(world, findCard(world, id)),
}
