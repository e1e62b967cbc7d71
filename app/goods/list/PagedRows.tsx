import type { ComponentProps } from 'react'
import { View } from 'react-native'
import { w1 } from '../../component/screenScale'
import type { Answer, Page } from '../../core/call'
import { DefaultSkeleton } from '../../large_list/DefaultSkeleton'
import { Pager } from '../../large_list/Pager'
import { PagerList } from '../../large_list/PagerList'

export const EMPTY_LIST = '努力加载完成，但列表空空如也'

/**
 * The pager of a call that answers page records. Some calls are asked for their first page as 0; they
 * answer it as 1 all the same, so that 2 follows.
 */
export const pagerOf = <T,>(
  request: (pageIndex: number) => Promise<Answer<Page<T>> | null>,
  onChange: () => void,
  firstIndex: 0 | 1 = 1,
): Pager<T> =>
  new Pager<T>(async (page, isFirst) => {
    const answer = await request(isFirst ? firstIndex : page)
    if (!answer?.success || !answer.data) return null
    const { list, index, page: pages } = answer.data
    return { rows: list ?? [], last: index >= pages }
  }, onChange)

interface Props<T> extends Omit<ComponentProps<typeof PagerList<T>>, 'paging' | 'onRefresh'> {
  pager: Pager<T>
  /** Runs with every pull to refresh. */
  onPull?: () => void
}

/** A `PagerList` with the texts and placeholders of the goods screens. Its rows may show the screen's state. */
export function PagedRows<T>({ pager, onPull, ...list }: Props<T>) {
  return (
    <PagerList
      pager={pager}
      paging={pager.paging}
      header={<View style={{ height: w1(12) }} />}
      emptyText={EMPTY_LIST}
      skeleton={() => <DefaultSkeleton type={list.columns ? '' : '商品管理'} />}
      extraData={list}
      onRefresh={() => {
        onPull?.()
        return pager.refresh()
      }}
      {...list}
    />
  )
}
