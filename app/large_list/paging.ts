import type { Answer, Page } from '../core/call'

/**
 * What a list knows of its pages. Only the latest load counts: what an older one brings is dropped, so an
 * answer to an earlier query never lands among the rows of the present one. The page number moves when a
 * page has arrived, so a failed page is asked for again.
 */
export interface Paging<T> {
  items: readonly T[]
  /** The page that the next load asks for. */
  page: number
  first: number
  /** The next load asks for the first page. */
  isFirst: boolean
  /** Number of the latest load. */
  load: number
  /** `again` is a load of all rows after a change, so no pull header shows it. */
  running: 'first' | 'again' | 'more' | null
  /** The latest load failed. */
  failed: boolean
  /** No more pages exist. */
  ended: boolean
  /** The first page of this query has been answered. */
  answered: boolean
}

/** A page as it arrived; `last` tells that none follows. */
export interface Loaded<T> {
  rows: readonly T[]
  last: boolean
  /** The page that follows, where it need not be the number after the one that was asked for. */
  next?: number
  /** The answer had no data at all, so the rows that are shown stay. */
  isSilent?: boolean
}

/** Thrown by a load to tell in a toast why there is no page. */
export class NoPage extends Error {}

export const begin = <T>(first = 1, items: readonly T[] = []): Paging<T> => ({
  items,
  page: first,
  first,
  isFirst: true,
  load: 0,
  running: null,
  failed: false,
  ended: false,
  answered: false,
})

/** Starts over from the first page. The rows stay until it arrives, unless the list changes its kind. */
export const loadFirst = <T>(paging: Paging<T>, clear = false): Paging<T> => ({
  ...paging,
  items: clear ? [] : paging.items,
  page: paging.first,
  isFirst: true,
  load: paging.load + 1,
  running: 'first',
  failed: false,
  ended: false,
  answered: clear ? false : paging.answered,
})

/** Asks for the next page; answers the same record when there is nothing to ask for. */
export const loadMore = <T>(paging: Paging<T>, beyondEnd = false): Paging<T> =>
  paging.running || (paging.ended && !beyondEnd)
    ? paging
    : { ...paging, load: paging.load + 1, running: 'more', failed: false }

/** What tells one record from all others. One without a number is known by all that it says. */
const identityOf = (row: unknown): string => {
  const { id, code, createdTime } = (row ?? {}) as Record<string, unknown>
  return JSON.stringify(id || code ? [id, code, createdTime] : row)
}

/**
 * The rows with those of the next page. Records that have come up meanwhile push others over to it, so it may bring
 * some that are there already.
 */
export const addPage = <T>(rows: readonly T[], page: readonly T[]): readonly T[] => {
  const known = new Set(rows.map(identityOf))
  return [...rows, ...page.filter(row => !known.has(identityOf(row)))]
}

export const arrive = <T>(
  paging: Paging<T>,
  load: number,
  { rows, last, next = paging.page + 1, isSilent }: Loaded<T>,
): Paging<T> => {
  if (load !== paging.load || !paging.running) return paging
  const items = paging.isFirst && !isSilent ? rows : addPage(paging.items, rows)
  return {
    ...paging,
    items,
    // A platform that always answers the same number must not send the list round in circles.
    page: paging.isFirst ? next : Math.max(next, paging.page + 1),
    isFirst: false,
    running: null,
    // Nothing follows an empty page whose number is not the one that was asked for.
    ended: (last || (!paging.isFirst && !rows.length && next <= paging.page)) && items.length > 0,
    answered: true,
  }
}

export const fail = <T>(paging: Paging<T>, load: number): Paging<T> =>
  load !== paging.load || !paging.running
    ? paging
    : // The footer offers to load a failed first page again, also at the end of the list.
      { ...paging, running: null, failed: true, ended: paging.ended && !paging.isFirst }

/** A page function answers bare rows: a later page that is not full is the last one. */
export const byLength = <T>(rows: readonly T[], isFirst: boolean, limit: number): Loaded<T> => ({
  rows,
  last: !isFirst && rows.length < limit,
})

/** An answer need not say how many pages there are. Only then an empty one comes after the last. */
export const isLastPage = ({ list, index, page }: Partial<Page<unknown>>): boolean =>
  page && Number(index) >= 0 ? Number(index) >= Number(page) : !list?.length

/**
 * A page of a paged call for a `Pager`; null after a failure, which only the list itself shows. `loadedOf` also
 * tells it in a toast. An answer without data leaves the list as it is. The next page follows from the answered
 * number: some platforms count from 0, others take 0 for page 1.
 */
export const quietPage = <T>(answer: Answer<Page<T> | null> | null): Loaded<T> | null => {
  if (!answer?.success) return null
  const { data } = answer
  if (!data) return { rows: [], last: true, isSilent: true }
  const next = Number.isInteger(data.index) ? data.index + 1 : undefined
  return { rows: data.list ?? [], last: isLastPage(data), next }
}

/** Like `quietPage`, but an answer without data is an empty list. */
export const quietOrEmpty = <T>(answer: Answer<Page<T> | null>): Loaded<T> | null =>
  answer.success && !answer.data ? { rows: [], last: true } : quietPage(answer)
