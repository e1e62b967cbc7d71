import type { World } from '../core/world'
import { inviterWithCode } from '../people/people'
import { type Visit, visits } from './visits'

/** Who shared what the visitor opened. Nobody leads himself. */
export const sharerOf = (
  world: World,
  { visitorId, record }: Pick<Visit, 'visitorId' | 'record'>,
): string | undefined => {
  const sharer = inviterWithCode(world, record.higherLevelCode)
  return sharer && sharer.id !== visitorId ? sharer.id : undefined
}

/** Of all who shared goods with a buyer, the one whose link she followed last before a time. */
export const lastSharerOf = (
  world: World,
  { buyerId, eventCode, before }: { buyerId: string; eventCode: string; before: number },
): string | undefined =>
  visits(world)
    .filter(
      one =>
        one.kind === 'goods' && one.visitorId === buyerId && one.thingId === eventCode && one.time <= before,
    )
    .map(visit => sharerOf(world, visit))
    .findLast(Boolean)
