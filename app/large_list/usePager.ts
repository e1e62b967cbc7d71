import { useEffect, useRef, useState } from 'react'
import { useLatest } from '../core/hooks/useLatest'
import { useReturn } from '../core/hooks/useReturn'
import { writesSoFar } from '../core/writes'
import { type LoadPage, Pager } from './Pager'
import { begin, type Paging } from './paging'

export interface Options {
  /** The first page loads at once unless this is false. */
  autoLoad?: boolean
  /** False for a list in which nothing can have changed, or in which other rows would come. */
  reloadsOnReturn?: boolean
}

/**
 * The pages of a list. `load` sees the state of the last render; a list that follows it takes `useQueryPager`. When the
 * user has changed something on other screens, the rows load again as he comes back, and the list keeps its place.
 */
export const usePager = <T>(
  load: LoadPage<T>,
  { autoLoad = true, reloadsOnReturn = true }: Options = {},
): { paging: Paging<T>; pager: Pager<T> } => {
  const latest = useLatest(load)
  const [paging, setPaging] = useState(begin<T>())
  /** The changes that the rows know of. */
  const known = useRef(0)
  const [pager] = useState(
    () =>
      new Pager<T>((page, isFirst, isAsked) => {
        const rows = latest.current(page, isFirst, isAsked)
        if (isFirst) known.current = writesSoFar()
        return rows
      }, setPaging),
  )
  useEffect(() => {
    if (autoLoad) pager.refresh()
  }, [pager, autoLoad])
  useReturn(() => {
    const { load, failed } = pager.paging
    if (reloadsOnReturn && load && (failed || known.current !== writesSoFar())) pager.follow()
  })
  return { paging, pager }
}
