import type { ClerkRole } from '../../app/core/types/card'
import type { World } from '../core/world'
import { enterprises } from '../enterprises/enterprises'
import { cards, VALID } from './cards'

export const OWNER = 2
/** Not of the enterprise. */
export const STRANGER = -1

export interface StaffMember {
  userId: string
  role: ClerkRole
  /** Who recruited the member. */
  parentUserId?: string
}

/** Who works in an enterprise now: its owner, with or without a card, then the holders of its valid cards. */
export const staffOf = (world: World, merchantCode = ''): StaffMember[] => {
  const ownerId = enterprises(world).get(merchantCode)?.userId
  if (!ownerId) return []
  const staff = new Map<string, StaffMember>([[ownerId, { userId: ownerId, role: OWNER }]])
  for (const card of cards(world).values()) {
    if (card.merchantCode !== merchantCode || card.status !== VALID) continue
    const { userId, role, parentUserId } = card
    if (!staff.has(userId)) staff.set(userId, { userId, role, parentUserId })
  }
  return [...staff.values()]
}

/** What a person is in an enterprise. */
export const roleIn = (world: World, merchantCode = '', userId = ''): ClerkRole | typeof STRANGER =>
  staffOf(world, merchantCode).find(member => member.userId === userId)?.role ?? STRANGER
