/** Reads what callers send. What cannot be read is refused. */
import type { IncomingMessage } from 'node:http'
import { isRecord } from '../../app/core/utils/values'
import { refuse } from './refusal'

const unreadable = () => refuse('地址格式不正确', 'address.invalid')

export const addressIn = (text: string): URL =>
  URL.canParse(text, 'http://platform') ? new URL(text, 'http://platform') : unreadable()

/** Whoever doesn't say so, like curl, would show a packed answer as it is. */
export const takesGzip = ({ headers }: IncomingMessage): boolean =>
  /\bgzip\b/.test(String(headers['accept-encoding']))

/** A part of an address, or a header, without its escapes. */
export const decoded = (text: string): string => {
  try {
    return decodeURIComponent(text)
  } catch {
    return unreadable()
  }
}

const malformed = () => refuse('参数格式不正确', 'parameter.invalid')

/** Characters, and records inside each other. Nothing that the client sends comes near them. */
const LONGEST = 500_000
const DEEPEST = 50

const isTooDeep = (json: string) => {
  let depth = 0
  let inText = false
  for (let i = 0; i < json.length; i++) {
    const mark = json[i]
    if (inText && mark === '\\') i++
    else if (mark === '"') inText = !inText
    else if (inText) continue
    else if (mark === '[' || mark === '{') depth++
    else if (mark === ']' || mark === '}') depth--
    if (depth > DEEPEST) return true
  }
  return false
}

/** Refuses JSON that would hold up the platform while it is read. */
export const readableJson = (text: string): string =>
  text.length > LONGEST || isTooDeep(text) ? malformed() : text

/** A field named like one that every object has (`toString`, `__proto__`) breaks the code that meets it. */
const harmless = (name: string, value: unknown) => (name in Object.prototype ? malformed() : value)

export const jsonIn = (text = ''): any => {
  try {
    return JSON.parse(readableJson(text), harmless)
  } catch {
    return malformed()
  }
}

export const recordIn = (text: string | undefined): Record<string, any> => {
  const record: unknown = jsonIn(text)
  return isRecord(record) ? record : malformed()
}

/** A list of records inside a record that was read already. */
export const asRecords = <T extends object>(list: T[] | undefined): Partial<T>[] => {
  const all = list ?? []
  return Array.isArray(all) && all.every(isRecord) ? all : malformed()
}

/** A list of texts or numbers inside a record that was read already. */
export const asList = (list: unknown): string[] => {
  const all = list ?? []
  if (!Array.isArray(all) || all.some(one => one && typeof one === 'object')) return malformed()
  return all.filter(one => one !== null).map(String)
}

export const recordsIn = <T extends object>(text: string | undefined): Partial<T>[] =>
  asRecords<T>(jsonIn(text || '[]'))

/** A list of texts or numbers; null when none was sent. */
export const listIn = (text: string | undefined): string[] | null =>
  !text || text === 'null' ? null : asList(jsonIn(text))

/** What a table holds under a name that a caller sent. `table[name]` would also find `constructor`. */
export const entryOf = <T>(table: Partial<Record<string, T>>, name: string | undefined): T | undefined =>
  name !== undefined && Object.hasOwn(table, name) ? table[name] : undefined

/** A text that a peer has sent; nothing for a value of another type. */
export const textIn = (value: unknown): string | undefined => (typeof value === 'string' ? value : undefined)
