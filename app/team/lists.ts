import type { Answer, Page } from '../core/call'
import { d } from '../core/state'
import { format } from '../core/utils/dates'
import type { Loaded } from '../large_list/paging'
import { isLastPage } from '../large_list/paging'
import type { Bounds, Days } from './calls'

export const EMPTY_LIST = '努力加载完成，但列表空空如也'
export const NO_DAYS: Days = { beginDate: null, endDate: null }
export const NO_BOUNDS: Bounds = { startTime: null, endTime: null }

/** The enterprise that the user works in. */
export const ownStoreCode = (): string => d.user?.merchantCode ?? ''

/** From the two values of a `DateRangeBar`. */
export const boundsOf = (start: number | null, end: number | null): Bounds =>
  start && end ? { startTime: `${format(start)} 00:00:00`, endTime: `${format(end)} 23:59:59` } : NO_BOUNDS

/** A page for a `Pager`; an empty one is the last. The team's lists say nothing of a failure. */
export const quietPage = <T>({ success, data }: Answer<Page<T> | null>): Loaded<T> | null =>
  success && data ? { rows: data.list, last: isLastPage(data) } : null

/** Like `quietPage`, where an answer without data is an empty list. */
export const quietOrEmpty = <T>(answer: Answer<Page<T> | null>): Loaded<T> | null =>
  answer.success && !answer.data ? { rows: [], last: true } : quietPage(answer)

const LIMIT = 20

/** For the calls that count rows; `page` counts from 1. */
export const sliceAt = (page: number) => ({ skip: (page - 1) * LIMIT, limit: LIMIT })

/** The answer to `sliceAt`. Rows that are not kept still count towards a full page. */
export const quietSlice = <T>(
  answer: Answer<T[]>,
  keep: (row: T) => unknown = () => true,
): Loaded<T> | null =>
  answer.success ? { rows: answer.data.filter(keep), last: answer.data.length !== LIMIT } : null
