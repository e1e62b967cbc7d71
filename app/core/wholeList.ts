import type { Answer } from './call'

/**
 * All rows of a call that takes a number of rows to skip. The platform may answer fewer than it has, so this asks on
 * until an answer brings nothing new.
 */
export const wholeList = async <T extends { id: string }>(
  ask: (skip: number) => Promise<Answer<T[] | null>>,
): Promise<Answer<T[]>> => {
  const rows = new Map<string, T>()
  for (let skip = 0; ; ) {
    const answer = await ask(skip)
    if (!answer.success) return answer
    const found = answer.data ?? []
    const before = rows.size
    for (const row of found) rows.set(row.id, row)
    if (rows.size === before) return { ...answer, data: [...rows.values()] }
    skip += found.length
  }
}
