import type { World } from '../core/world'
import { tell } from '../push/tell'

/**
 * Tells an owner how his enterprise stands. `type` is the kind of the message. Whatever it is, the push is one
 * on which the client reads the user and his enterprise again.
 */
export const tellOwner = (world: World, userId: string, type: string, content?: string): void =>
  tell(world, userId, 'merchantCheckIn', {}, { type, content })
