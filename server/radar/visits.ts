import { piece, type World } from '../core/world'

/** What the client reported, as texts. */
export type Report = Record<string, string | undefined>

/** The field of a report that names the thing looked at. An enterprise has one live room. */
export const THING_FIELDS = {
  clerk: 'clerkId',
  goods: 'eventCode',
  live: 'merchantCode',
  merchant: 'merchantCode',
  news: 'newsId',
}

export type VisitKind = keyof typeof THING_FIELDS

/** One opening of a page, however long the visitor stays. */
export interface Visit {
  kind: VisitKind
  visitorId: string
  thingId: string
  /** The first report of the visit. */
  record: Report
  /** When the first and the latest report came. */
  time: number
  lastTime: number
}

/** All visits, oldest first. */
export const visits = piece((): Visit[] => [])

/** An open page reports every five seconds; reports with the same `h5Once` belong to one visit. Answers a new visit. */
export const noteVisit = (world: World, kind: VisitKind, visitorId: string, record: Report): Visit | null => {
  const thingId = record[THING_FIELDS[kind]] ?? ''
  const now = world.now()
  const known = visits(world).findLast(
    one =>
      one.kind === kind &&
      one.visitorId === visitorId &&
      one.thingId === thingId &&
      one.record.h5Once === record.h5Once,
  )
  if (known) {
    known.lastTime = now
    return null
  }
  const visit = { kind, visitorId, thingId, record, time: now, lastTime: now }
  visits(world).push(visit)
  return visit
}
