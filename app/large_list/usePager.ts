import { useEffect, useState } from 'react'
import { type LoadPage, Pager } from './Pager'
import type { Paging } from './paging'

/** Pages for a function component: loads the first one at once. `load` is taken when the component appears. */
export const usePager = <T>(load: LoadPage<T>): { paging: Paging<T>; pager: Pager<T> } => {
  const [, draw] = useState<Paging<T>>()
  const [pager] = useState(() => new Pager(load, draw))
  useEffect(() => {
    pager.refresh()
  }, [pager])
  return { paging: pager.paging, pager }
}
