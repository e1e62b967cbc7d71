import { useEffect, useRef } from 'react'
import type { EventName } from '../core/events'
import { useListen } from '../core/hooks/lifetime'
import type { LoadPage, Pager } from './Pager'
import type { Paging } from './paging'
import { type Options, usePager } from './usePager'

/**
 * Pages that follow a query: another `query` empties the list and starts over, so keep it in the state.
 * An event of `reloadOn` tells that the rows have changed. The old ones stay while they load again.
 */
export const useQueryPager = <Query, T>(
  query: Query,
  load: (query: Query, ...asked: Parameters<LoadPage<T>>) => ReturnType<LoadPage<T>>,
  reloadOn?: EventName | readonly EventName[],
  { reloadsOnReturn }: Pick<Options, 'reloadsOnReturn'> = {},
): { paging: Paging<T>; pager: Pager<T> } => {
  const asked = useRef(query)
  const pages = usePager<T>((...page) => load(asked.current, ...page), { autoLoad: false, reloadsOnReturn })
  const { pager } = pages
  useEffect(() => {
    asked.current = query
    pager.refresh(true)
  }, [pager, query])
  useListen(reloadOn, () => pager.renew())
  return pages
}
