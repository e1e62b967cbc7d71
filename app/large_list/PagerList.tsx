import { type ComponentProps, type ReactElement, useImperativeHandle, useRef, useState } from 'react'
import { View } from 'react-native'
import { LoadMoreFooter } from '../component/lists/LoadMoreFooter'
import { w1 } from '../component/screenScale'
import { EmptyView } from '../component/states/EmptyView'
import { colors } from '../component/theme'
import type { Answer, Page } from '../core/call'
import { useChange } from '../core/hooks/lifetime'
import { EmptyArea } from './EmptyArea'
import { LongList } from './LongList'
import type { ListHandle } from './listProps'
import type { Pager } from './Pager'
import { type FooterTexts, PagingFooter } from './PagingFooter'
import { type Loaded, NoPage, type Paging, quietOrEmpty } from './paging'

/** A page of a paged call for a `Pager`, which tells a failure with `failure`, else with its own message. */
export const loadedOf = <T,>(answer: Answer<Page<T> | null>, failure?: string): Loaded<T> => {
  const loaded = quietOrEmpty(answer)
  if (!loaded) throw new NoPage(failure ?? answer.message)
  return loaded
}

/** The same for a call that answers bare rows: another page follows only one with exactly `limit` rows. */
export const loadedRows = <T,>(
  answer: Answer<readonly T[] | null>,
  limit: number,
  failure?: string,
): Loaded<T> => {
  if (!answer.success) throw new NoPage(failure ?? answer.message)
  const rows = answer.data ?? []
  return { rows, last: rows.length !== limit }
}

type ListProps<T> = Pick<
  ComponentProps<typeof LongList<T>>,
  | 'columns'
  | 'sides'
  | 'heightOf'
  | 'keyExtractor'
  | 'onScroll'
  | 'extraData'
  | 'nearness'
  | 'showsVerticalScrollIndicator'
  | 'RefreshHeader'
  | 'ref'
  | 'contentStyle'
>

interface Props<T> extends ListProps<T> {
  pager: Pick<Pager<unknown>, 'refresh' | 'more'>
  /** What `usePager` answers beside the pager. */
  paging: Paging<T>
  renderItem: (item: T, index: number) => ReactElement | null
  header?: ReactElement
  /** Without a header: the space between the first row and what stands above the list. */
  roomAbove?: number
  emptyText?: string
  /** In place of the usual empty view. */
  renderEmpty?: () => ReactElement | null
  /** A tap on the empty view. */
  onEmptyPress?: () => void
  /** In place of the usual footer's texts. */
  footerTexts?: FooterTexts
  skeleton?: () => ReactElement
  /** In place of loading the first page alone, where the screen reloads more. */
  onRefresh?: () => unknown
}

/** The list of a screen's `Pager`: placeholders, empty and error views, pull to refresh, and the footer. */
export function PagerList<T>({
  ref,
  pager,
  onEmptyPress,
  footerTexts,
  paging,
  renderItem,
  header,
  roomAbove = 0,
  emptyText,
  renderEmpty = () => <EmptyView noticeString={emptyText} callBack={onEmptyPress} />,
  skeleton,
  onRefresh,
  ...list
}: Props<T>) {
  const [isPulled, setPulled] = useState(false)
  const hasRows = paging.items.length > 0
  const rows = useRef<ListHandle>(null)
  useImperativeHandle(ref, () => ({ scrollToOffset: to => rows.current?.scrollToOffset(to) }), [])
  // Another query begins with its first row. A header may hold the chips of the query, which stay under the finger.
  const isCleared = !hasRows && !paging.answered && paging.running !== 'again'
  useChange(isCleared, () => {
    if (isCleared && !header) rows.current?.scrollToOffset({ offset: 0, animated: false })
  })
  const reload = onRefresh ?? (() => pager.refresh())
  const pull = async () => {
    setPulled(true)
    await reload()
    setPulled(false)
  }
  const more = () => {
    if (hasRows && !paging.ended) pager.more()
  }
  const footer = footerTexts ? (
    <PagingFooter paging={paging} texts={footerTexts} onMore={more} />
  ) : (
    <LoadMoreFooter
      isLoad={paging.running !== null}
      isEnd={paging.ended}
      callback={more}
      color={colors.hint}
    />
  )
  return (
    <LongList
      {...list}
      ref={rows}
      items={paging.items}
      renderItem={renderItem}
      header={header ?? <View style={{ height: w1(roomAbove) }} />}
      empty={
        <EmptyArea
          paging={paging}
          skeleton={skeleton}
          renderEmpty={renderEmpty}
          columns={list.columns}
          sides={list.sides}
          onRetry={reload}
        />
      }
      footer={hasRows ? footer : null}
      refreshing={isPulled}
      onRefresh={pull}
      onEndNear={more}
    />
  )
}
