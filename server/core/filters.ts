import { DELETED } from '../../app/core/types/source'
import { isWithin } from '../catalogue/industries'
import { listIn } from './received'

/** Tests of list queries. What was not asked for lets everything pass. */
export const isOf = (wanted: string | undefined, value: unknown): boolean =>
  !wanted || wanted === 'null' || wanted === String(value)

/** `wanted` is the JSON text of a list. */
export const among = (wanted: string | undefined, value: unknown): boolean => {
  const list = listIn(wanted)
  return !list?.length || list.includes(String(value))
}

/** Like `among`, for statuses: deleted records pass only when they are asked for. */
export const inStatuses = (wanted: string | undefined, status: number): boolean =>
  listIn(wanted)?.length ? among(wanted, status) : status !== DELETED

export const noneOf = (unwanted: string | undefined, value: unknown): boolean =>
  !listIn(unwanted)?.includes(String(value))

export const inIndustry = (wanted: string | undefined, code: string): boolean => {
  const list = listIn(wanted)
  return !list?.length || list.some(one => !one || isWithin(code, one))
}

/** 0 stands for what has no category. */
export const inCategory = (wanted: string | undefined, categories: { typeCode: string }[]): boolean =>
  wanted === '0'
    ? !categories.length
    : categories.some(one => isOf(wanted, one.typeCode)) || isOf(wanted, null)

/** Whether one of the texts has the keyword; of several words each may stand in another one. */
export const says = (keyword: string | undefined, ...texts: string[]): boolean => {
  const words = keyword?.toLowerCase().split(/\s+/).filter(Boolean) ?? []
  return words.every(word => texts.some(text => text.toLowerCase().includes(word)))
}

/** Sorts by a number; what has the same one keeps its order. */
export const sorted = <T>(all: T[], measure: ((one: T) => number) | undefined, order = 'asc'): T[] => {
  if (!measure) return all
  const sign = order === 'desc' ? -1 : 1
  return all
    .map(one => ({ one, value: measure(one) }))
    .sort((a, b) => (a.value - b.value) * sign)
    .map(({ one }) => one)
}

/** Both ends are local times, `2026-01-31 23:59:59`; the last second counts whole. */
export const inPeriod = (
  { startTime, endTime }: { startTime?: string; endTime?: string },
  time: number,
): boolean => !(startTime && time < Date.parse(startTime)) && !(endTime && time > Date.parse(endTime) + 999)
