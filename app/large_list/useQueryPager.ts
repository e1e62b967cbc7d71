import { useEffect, useRef, useState } from 'react'
import { type EventName, listen } from '../core/events'
import { Pager } from './Pager'
import type { Loaded, Paging } from './paging'

/**
 * Pages that follow a query: another `query` empties the list and starts over, so keep it in the state.
 * The event `reloadOn` asks for the first page again while the rows stay.
 */
export const useQueryPager = <Query, T>(
  query: Query,
  load: (query: Query, page: number) => Promise<Loaded<T> | null>,
  reloadOn?: EventName,
): { paging: Paging<T>; pager: Pager<T> } => {
  const asked = useRef({ query, load })
  asked.current.load = load
  const [, draw] = useState<Paging<T>>()
  const [pager] = useState(() => new Pager<T>(page => asked.current.load(asked.current.query, page), draw))
  useEffect(() => {
    asked.current.query = query
    pager.refresh(true)
  }, [pager, query])
  useEffect(() => reloadOn && listen(reloadOn, () => pager.refresh()), [pager, reloadOn])
  return { paging: pager.paging, pager }
}
