import type { Answer } from '../core/call'
import { d } from '../core/state'
import { format } from '../core/utils/dates'
import type { Loaded } from '../large_list/paging'
import type { Bounds, Days } from './calls'

export const EMPTY_LIST = '努力加载完成，但列表空空如也'
export const NO_DAYS: Days = { beginDate: null, endDate: null }
export const NO_BOUNDS: Bounds = { startTime: null, endTime: null }

/** The enterprise that the user works in. */
export const ownStoreCode = (): string => d.user?.merchantCode ?? ''

/** The first and the last second of a range of days, from the two values of a `DateRangeBar`. */
export const boundsOf = (start: number | null, end: number | null): Bounds =>
  start && end ? { startTime: `${format(start)} 00:00:00`, endTime: `${format(end)} 23:59:59` } : NO_BOUNDS

const LIMIT = 20

/** The paging parameters of calls that take a number of rows to skip. `page` counts from 1. */
export const sliceAt = (page: number) => ({ skip: (page - 1) * LIMIT, limit: LIMIT })

/** A page of the answer to such a call. Rows that `keep` drops still count towards a full page. */
export const quietSlice = <T>(
  answer: Answer<T[]>,
  keep: (row: T) => unknown = () => true,
): Loaded<T> | null =>
  answer.success ? { rows: answer.data.filter(keep), last: answer.data.length !== LIMIT } : null
