import { DELETED } from '../../app/core/types/source'
import { MINUTE } from '../../app/core/utils/dates'
import type { Received } from './answers'
import type { Context } from './context'
import { piece, type World } from './world'

/** What a request has created, and how it was answered. */
interface Made<Out> {
  time: number
  /** The created records, each with its fields that the request had set. */
  records: Map<object, string>
  answer: Out
  resultCode: string
  message: string
}

const isKept = (record: { status?: unknown }) => record.status !== DELETED

/**
 * A handler that creates something. Somebody who has lost the answer sends the same request again: within a minute
 * he gets the same answer, and nothing is created twice. Once the first thing has been changed or removed, or fails
 * `isOpen`, he means another one.
 *
 *   addOccasion: once(world => occasions(world).values(), (params, context) => …)
 *
 * The first argument lists the records among which the new one will be.
 */
export const once = <In, Out, Thing extends object>(
  recordsOf: (world: World) => Iterable<Thing>,
  create: (params: Received<In>, context: Context) => Out,
  isOpen: (record: Thing, world: World) => boolean = isKept,
) => {
  /** By person and request. */
  const recent = piece(() => new Map<string, Made<Out>>())

  return (params: Received<In>, context: Context): Out => {
    const { world, visitor } = context
    if (!visitor) return create(params, context)
    const request = JSON.stringify([visitor.id, params])
    const all = recent(world)
    for (const [key, { time }] of all) if (world.now() - time >= MINUTE) all.delete(key)
    const fieldsOf = (record: object) =>
      JSON.stringify(Object.keys(params).map(name => record[name as keyof typeof record]))

    const former = all.get(request)
    if (former) {
      const present = new Set<object>(recordsOf(world))
      const isAsMade = ([record, fields]: [object, string]) =>
        present.has(record) && isOpen(record as Thing, world) && fieldsOf(record) === fields
      if ([...former.records].every(isAsMade)) {
        former.time = world.now()
        context.resultCode = former.resultCode
        context.message = former.message
        return former.answer
      }
    }

    const before = new Set<object>(recordsOf(world))
    const answer = create(params, context)
    const made = [...recordsOf(world)].filter(record => !before.has(record))
    if (made.length) {
      const { resultCode, message } = context
      const records = new Map(made.map(record => [record, fieldsOf(record)]))
      all.set(request, { time: world.now(), records, answer, resultCode, message })
    }
    return answer
  }
}
