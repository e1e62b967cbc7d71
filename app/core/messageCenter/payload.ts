import { jsonParse } from '../utils/json'
import { isRecord } from '../utils/values'

/** The fields of a payload as texts. What was empty, zero or false is missing. */
export type Fields = Partial<Record<string, string>>

const fieldsOf = (record: Record<string, unknown>): Fields =>
  Object.fromEntries(
    Object.entries(record).flatMap(([name, given]) => {
      const value = Array.isArray(given) ? given[0] : given
      return value && typeof value !== 'object' ? [[name, String(value)]] : []
    }),
  )

/**
 * The one place where what others wrote is read: a payload, or the record `inner` inside it. A list gives
 * its first entry. Answers null for anything that is no record.
 */
export const readPayload = (json: string | undefined, inner?: string): Fields | null => {
  const outer: unknown = jsonParse(json)
  const record = inner && isRecord(outer) ? outer[inner] : outer
  return isRecord(record) ? fieldsOf(record) : null
}
