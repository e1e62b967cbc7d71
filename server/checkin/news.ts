import type { World } from '../core/world'
import { tell } from '../push/tell'

/** Kinds of messages whose push is not that of a check-in. */
const PUSHES: Record<string, string> = {
  merchantPayRenew: 'pastDuePay',
  merchantPayUpgrade: 'merchantUpgrade',
  merchantDisagree: 'merchantDisagree',
  merchantChangeAuditDisagree: 'merchantDisagree',
}

/**
 * Tells an owner how his enterprise stands. `type` is the kind of the message. On each of the pushes the client
 * reads the user and his enterprise again.
 */
export const tellOwner = (world: World, userId: string, type: string, content?: string): void =>
  tell(world, userId, PUSHES[type] ?? 'merchantCheckIn', {}, { type, content })
