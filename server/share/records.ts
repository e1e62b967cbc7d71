import { token } from '../core/token'
import { piece, type World } from '../core/world'

/** What shares open, by batch id. */
const records = piece(() => new Map<string, Record<string, string | undefined>>())

export const keepRecord = (world: World, record: Record<string, string | undefined>): string => {
  const id = token(6)
  records(world).set(id, record)
  return id
}

export const recordOf = (world: World, id = ''): Record<string, string | undefined> | null =>
  records(world).get(id) ?? null
