import { type ComponentProps, useState } from 'react'
import { StyleSheet, View } from 'react-native'
import { TextButton } from '../../component/buttons/TextButton'
import { w1 } from '../../component/screenScale'
import { EmptyView } from '../../component/states/EmptyView'
import { colors, type } from '../../component/theme'
import type { Answer, Page } from '../../core/call'
import { DefaultSkeleton } from '../../large_list/DefaultSkeleton'
import { EmptyArea } from '../../large_list/EmptyArea'
import { LongList } from '../../large_list/LongList'
import { Pager } from '../../large_list/Pager'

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

type ListProps<T> = Omit<ComponentProps<typeof LongList<T>>, 'items' | 'refreshing' | 'onRefresh'>

interface Props<T> extends ListProps<T> {
  pager: Pager<T>
  emptyText?: string
  /** Runs with every pull to refresh. */
  onPull?: () => void
}

/** The rows of a `Pager`, with pull to refresh and what stands in place of them and after them. */
export function PagedRows<T>({ pager, emptyText = EMPTY_LIST, onPull, ...list }: Props<T>) {
  const { paging } = pager
  const [isPulled, setPulled] = useState(false)
  const pull = async () => {
    setPulled(true)
    onPull?.()
    await pager.refresh()
    setPulled(false)
  }
  const hasMore = paging.items.length > 0 && !paging.ended && paging.running !== 'first'
  return (
    <LongList
      header={<View style={styles.gap} />}
      extraData={list}
      {...list}
      items={paging.items}
      refreshing={isPulled}
      onRefresh={pull}
      onEndNear={() => hasMore && !paging.failed && pager.more()}
      empty={
        <EmptyArea
          paging={paging}
          skeleton={() => <DefaultSkeleton type={list.columns ? '' : '商品管理'} />}
          renderEmpty={() => <EmptyView noticeString={emptyText} fontColor={colors.muted} />}
          onRetry={() => pager.refresh(true)}
        />
      }
      footer={
        <View style={styles.footer}>
          {hasMore && (
            <TextButton
              label={paging.running ? '正在加载' : '点击加载更多'}
              labelStyle={styles.more}
              onPress={() => pager.more()}
            />
          )}
        </View>
      }
    />
  )
}

const styles = StyleSheet.create({
  gap: { height: w1(12) },
  footer: { minHeight: w1(20), alignItems: 'center' },
  more: { ...type.note, color: colors.muted },
})
