import { format } from '../../core/utils/dates'

/** What the filter panel has chosen. */
export interface Filters {
  startTime?: Date
  endTime?: Date
  cityId?: string
  tagCode?: string
}

export type ListQuery = Record<'startDay' | 'endDay' | 'cityId' | 'tagCode', string | null>

/** A day as the programme's services take it. */
export const wireDay = (day?: Date): string | null => (day ? format(day, 'YYYYMMDD') : null)

/** Applies a change. If the first day is then after the last, the two are swapped. */
export const changeFilters = (filters: Filters, change: Filters): Filters => {
  const changed = { ...filters, ...change }
  const { startTime, endTime } = changed
  return startTime && endTime && startTime > endTime
    ? { ...changed, startTime: endTime, endTime: startTime }
    : changed
}

export const listQuery = ({ startTime, endTime, cityId, tagCode }: Filters): ListQuery => ({
  startDay: wireDay(startTime),
  endDay: wireDay(endTime),
  cityId: cityId ?? null,
  tagCode: tagCode ?? null,
})

export const isFiltered = (filters: Filters): boolean => Object.values(listQuery(filters)).some(Boolean)

export const dayLabels = ({ startTime, endTime }: Filters): [string, string] => [
  startTime ? format(startTime) : '起始日期',
  endTime ? format(endTime) : '结束日期',
]
