import { entryOf } from '../core/received'
import { piece, type World } from '../core/world'
import { type Report, THING_FIELDS, type VisitKind } from './visits'

export interface SentShare {
  kind: VisitKind
  userId: string
  thingId: string
  time: number
}

/** What signed-in people have shared, oldest first. */
export const sentShares = piece((): SentShare[] => [])

export const noteShare = (world: World, userId: string | undefined, record: Report): void => {
  const kind = (record.shareType ?? '') as VisitKind
  const field = entryOf(THING_FIELDS, kind)
  const thingId = field && record[field]
  if (userId && thingId) sentShares(world).push({ kind, userId, thingId, time: world.now() })
}
