import type { Page } from '../../app/core/call'
import { refuse } from './refusal'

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

/** One page of a list. Pages 0 and 1 are both the first; past the end the list is empty. */
export const pageOf = <T, Shown = T>(
  all: T[],
  { pageIndex, index, pageLimit, limit }: Paging,
  show: (one: T) => Shown = one => one as unknown as Shown,
): Page<Shown> => {
  const number = Math.max(1, whole(pageIndex ?? index, 1, '页码'))
  const size = Math.min(LARGEST, Math.max(1, whole(pageLimit ?? limit, 20, '每页数量')))
  return {
    list: all.slice((number - 1) * size, number * size).map(show),
    index: number,
    limit: size,
    page: Math.ceil(all.length / size),
    count: all.length,
  }
}

/** A stretch of a list, for the older services that count rows instead of pages. */
export const sliceOf = <T>(all: T[], { skip, limit }: { skip?: string; limit?: string }): T[] => {
  const from = whole(skip, 0, '起始位置')
  return all.slice(from, from + whole(limit, 20, '每页数量'))
}
