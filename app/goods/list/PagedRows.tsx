import type { ComponentProps } from 'react'
import type { Answer, Page } from '../../core/call'
import { PagerList } from '../../large_list/PagerList'
import { quietPage } from '../../large_list/paging'
import { usePager } from '../../large_list/usePager'
import { useQueryPager } from '../../large_list/useQueryPager'

export const EMPTY_LIST = '努力加载完成，但列表空空如也'

/** The pages of a call that answers page records. Some calls take 0 as the number of their first page. */
export const usePages = <T,>(
  request: (pageIndex: number) => Promise<Answer<Page<T>> | null>,
  { firstIndex = 1, autoLoad }: { firstIndex?: 0 | 1; autoLoad?: boolean } = {},
) => usePager<T>(async (page, isFirst) => quietPage(await request(isFirst ? firstIndex : page)), { autoLoad })

/** The same for a list that starts over with another `query`, which is kept in the state. */
export const useQueryPages = <Query, T>(
  query: Query,
  request: (query: Query, pageIndex: number, isAsked: boolean) => Promise<Answer<Page<T>> | null>,
  firstIndex: 0 | 1 = 1,
) =>
  useQueryPager<Query, T>(query, async (asked, page, isFirst, isAsked) =>
    quietPage(await request(asked, isFirst ? firstIndex : page, isAsked)),
  )

interface Props<T> extends Omit<ComponentProps<typeof PagerList<T>>, 'onRefresh'> {
  /** Runs with every pull to refresh. */
  onPull?: () => void
}

/**
 * A `PagerList` with the texts and placeholders of the goods screens. Its rows may show the screen's state.
 */
export function PagedRows<T>({ onPull, ...list }: Props<T>) {
  return (
    <PagerList
      roomAbove={12}
      emptyText={EMPTY_LIST}
      extraData={list}
      onRefresh={() => {
        onPull?.()
        return list.pager.refresh()
      }}
      {...list}
    />
  )
}
