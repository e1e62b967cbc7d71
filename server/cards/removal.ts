import { ImGroupType } from '../../app/core/groups/groupRights'
import { DELETED } from '../../app/core/types/source'
import type { Control } from '../core/control'
import type { World } from '../core/world'
import { delegate } from '../enterprises/delegations'
import { dropMember } from '../groups/membership'
import { groups } from '../groups/store'
import { leaveTeam, recordDemoSales } from '../team/partners'
import { findCard, type StoredCard, TEMPORARY } from './cards'
import { roleIn, STRANGER } from './staff'

/** Deletes a card. Who no longer works in the enterprise loses his rights there and leaves its groups. */
export const removeCard = (world: World, card: StoredCard): void => {
  const { merchantCode, userId } = card
  recordDemoSales(world)
  card.status = DELETED
  if (merchantCode === TEMPORARY || roleIn(world, merchantCode, userId) !== STRANGER) return
  leaveTeam(world, card)
  delegate(world, userId, merchantCode, [])
  for (const group of groups(world).values()) {
    const isOfStaff = group.merchantCode === merchantCode && group.type !== ImGroupType.agents
    if (isOfStaff && group.owner !== userId) dropMember(world, group, userId)
  }
}

export const cardRemovalControls: Record<string, Control> = {
  /** {id} */
  removeCard: ({ id }, world) => removeCard(world, findCard(world, id)),
}
