import { useEffect, useState } from 'react'
import { useLatest } from '../core/hooks/useLatest'
import { type LoadPage, Pager } from './Pager'
import { begin, type Paging } from './paging'

interface Options {
  /** The first page loads at once unless this is false. */
  autoLoad?: boolean
}

/** The pages of a list. `load` sees the state of the last render; a list that follows it takes `useQueryPager`. */
export const usePager = <T>(
  load: LoadPage<T>,
  { autoLoad = true }: Options = {},
): { paging: Paging<T>; pager: Pager<T> } => {
  const latest = useLatest(load)
  const [paging, setPaging] = useState(begin<T>())
  const [pager] = useState(() => new Pager<T>((page, isFirst) => latest.current(page, isFirst), setPaging))
  useEffect(() => {
    if (autoLoad) pager.refresh()
  }, [pager, autoLoad])
  return { paging, pager }
}
