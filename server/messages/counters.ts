import type { MessageCounters } from '../../app/core/types/counters'
import { piece, type World } from '../core/world'

const waiting = piece(() => new Map<string, Partial<MessageCounters>>())

/** What waits for a person. Features raise and lower their counters in this record. */
export const countersOf = (world: World, userId: string): Partial<MessageCounters> => {
  const all = waiting(world)
  const own = all.get(userId) ?? {}
  all.set(userId, own)
  return own
}
