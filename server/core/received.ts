/** Reads what callers send. What cannot be read is refused. */
import { refuse } from './refusal'

const unreadable = () => refuse('地址格式不正确', 'address.invalid')

export const addressIn = (text: string): URL =>
  URL.canParse(text, 'http://platform') ? new URL(text, 'http://platform') : unreadable()

/** A part of an address, or a header, without its escapes. */
export const decoded = (text: string): string => {
  try {
    return decodeURIComponent(text)
  } catch {
    return unreadable()
  }
}

const malformed = () => refuse('参数格式不正确', 'parameter.invalid')

export const jsonIn = (text = ''): any => {
  try {
    return JSON.parse(text)
  } catch {
    return malformed()
  }
}

const isRecord = (value: unknown): value is Record<string, any> =>
  typeof value === 'object' && value !== null && !Array.isArray(value)

export const recordIn = (text: string | undefined): Record<string, any> => {
  const record: unknown = jsonIn(text)
  return isRecord(record) ? record : malformed()
}

export const recordsIn = <T extends object>(text: string | undefined): Partial<T>[] => {
  const list: unknown = jsonIn(text || '[]')
  return Array.isArray(list) && list.every(isRecord) ? (list as Partial<T>[]) : malformed()
}

/** A list of texts or numbers; null when none was sent. */
export const listIn = (text: string | undefined): string[] | null => {
  if (!text || text === 'null') return null
  const list: unknown = jsonIn(text)
  return Array.isArray(list) ? list.filter(one => one !== null).map(String) : malformed()
}
