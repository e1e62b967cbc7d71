import { succeeded } from './answer'
import type { Answer, Page } from './call'

/** What tells rows apart. People may come without an id of their own record, and one person with several cards. */
interface Row {
  id?: string
  userId?: string
  code?: string
  file_id?: string
}

/**
 * All rows of a call that takes a number of rows to skip. The platform may answer fewer than it has, so this asks on
 * until an answer brings nothing new, or the one that is `sought`.
 */
export const wholeList = async <T extends Row>(
  ask: (skip: number) => Promise<Answer<T[] | null>>,
  sought?: (row: T) => boolean,
): Promise<Answer<T[]>> => {
  const rows = new Map<string | undefined, T>()
  for (let skip = 0; ; ) {
    const answer = await ask(skip)
    if (!answer.success) return answer
    const found = answer.data ?? []
    const before = rows.size
    for (const row of found) rows.set(row.id || row.userId || row.code || row.file_id, row)
    if (rows.size === before || (sought && found.some(sought))) return { ...answer, data: [...rows.values()] }
    skip += found.length
  }
}

/** The same for a call that numbers its pages from 1. */
export const wholePages = async <T extends Row>(
  ask: (index: number) => Promise<Answer<Page<T> | null>>,
  sought?: (row: T) => boolean,
): Promise<Answer<T[]>> => {
  let index = 0
  let pages: number | undefined
  return wholeList(async () => {
    if (pages && index >= pages) return succeeded([], '', '')
    const answer = await ask(++index)
    pages = answer.data?.page
    return answer.success ? { ...answer, data: answer.data?.list ?? [] } : answer
  }, sought)
}

/** One record of such a call, where no call answers it alone. Undefined if there is none. */
export const findInPages = async <T extends Row>(
  ask: (index: number) => Promise<Answer<Page<T> | null>>,
  isSought: (row: T) => boolean,
): Promise<Answer<T | undefined>> => {
  const rows = await wholePages(ask, isSought)
  return rows.success ? { ...rows, data: rows.data.find(isSought) } : rows
}
