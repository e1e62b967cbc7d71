import { type ReactElement, useCallback } from 'react'
import { ActivityIndicator, StyleSheet } from 'react-native'
import { w1 } from '../../component/screenScale'
import { EmptyView } from '../../component/states/EmptyView'
import { emptyTypes } from '../../component/states/emptyTypes'
import { colors } from '../../component/theme'
import { LongList } from '../../large_list/LongList'
import { MoreLink } from '../../large_list/MoreLink'
import type { Pager } from '../../large_list/Pager'
import type { Paging } from '../../large_list/paging'

interface Props<T> {
  pager: Pager<T>
  paging: Paging<T>
  /** The height of every row. */
  height: number
  columns?: number
  emptyText: string
  renderItem: (item: T) => ReactElement
  /** In place of loading the first page alone, where the panel reloads more. */
  onRefresh?: () => void
}

/** The paged list of a room's panel. Unlike `PagerList` it has no ground of its own, since panels can be dark. */
export function RoomList<T>({
  pager,
  paging,
  height,
  columns,
  emptyText,
  renderItem,
  onRefresh = () => void pager.refresh(),
}: Props<T>) {
  const { items, running, failed, answered } = paging
  const heightOf = useCallback(() => height, [height])
  const more = () => {
    if (items.length) pager.more()
  }
  const empty = failed ? (
    <EmptyView height={w1(240)} emptyType={emptyTypes.ERROR_NETWORK} callBack={onRefresh} />
  ) : answered ? (
    <EmptyView height={w1(240)} noticeString={emptyText} fontColor={colors.hint} />
  ) : (
    <ActivityIndicator color={colors.hint} style={styles.spinner} />
  )
  return (
    <LongList
      items={items}
      columns={columns}
      heightOf={heightOf}
      renderItem={renderItem}
      empty={empty}
      footer={<MoreLink paging={paging} labelStyle={styles.more} onMore={more} />}
      refreshing={running === 'first' && items.length > 0}
      onRefresh={onRefresh}
      onEndNear={more}
    />
  )
}

const styles = StyleSheet.create({
  spinner: { margin: w1(60) },
  more: { color: colors.hint, textAlign: 'center' },
})
