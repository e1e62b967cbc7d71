import type { Page } from '../../app/core/call'
import { Refusal, refuse } from './refusal'

const LARGEST = 1000

const whole = (text: string | undefined, usual: number, name: string): number => {
  if (!text) return usual
  const number = Number(text)
  return Number.isInteger(number) && number >= 0 ? number : refuse(`${name}不正确`, 'page.invalid')
}

interface Paging {
  pageIndex?: string
  index?: string
  pageLimit?: string
  limit?: string
}

/** Shows rows one by one. A row that names something unknown is left out, and does not fail its list. */
export const showRows = <T, Shown>(rows: T[], show: (row: T) => Shown): Shown[] =>
  rows.flatMap(row => {
    try {
      return [show(row)]
    } catch (error) {
      if (error instanceof Refusal && error.resultCode.endsWith('.unknown')) return []
      throw error
    }
  })

/** One page of a list. Pages 0 and 1 are both the first; past the end the list is empty. */
export const pageOf = <T, Shown = T>(
  all: T[],
  { pageIndex, index, pageLimit, limit }: Paging,
  show: (one: T) => Shown = one => one as unknown as Shown,
): Page<Shown> => {
  const number = Math.max(1, whole(pageIndex ?? index, 1, '页码'))
  const size = Math.min(LARGEST, Math.max(1, whole(pageLimit ?? limit, 20, '每页数量')))
  return {
    list: showRows(all.slice((number - 1) * size, number * size), show),
    index: number,
    limit: size,
    page: Math.ceil(all.length / size),
    count: all.length,
  }
}

/** One page for the calls that count from 0: page 1 is the second. */
export const pageFromZero = <T, Shown = T>(
  all: T[],
  paging: Paging,
  show?: (one: T) => Shown,
): Page<Shown> => {
  const index = whole(paging.pageIndex ?? paging.index, 0, '页码')
  return { ...pageOf(all, { ...paging, pageIndex: String(index + 1) }, show), index }
}

/** A stretch of a list, for the older services that count rows instead of pages. */
export const sliceOf = <T>(all: T[], { skip, limit }: { skip?: string; limit?: string }): T[] => {
  const from = whole(skip, 0, '起始位置')
  return all.slice(from, from + whole(limit, 20, '每页数量'))
}

export const emptyPage = (): Page<never> => pageOf([], {})
