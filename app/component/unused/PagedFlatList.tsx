import type { FlashListProps } from '@shopify/flash-list'
import { memo, type ReactElement, type Ref, useCallback, useMemo, useState } from 'react'
import { ActivityIndicator, type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native'
import { LongList } from '../../large_list/LongList'
import type { ListHandle } from '../../large_list/listProps'
import { drawn, drawnAsType, type Slot } from '../../large_list/slots'
import { w1 } from '../screenScale'
import { EmptyView } from '../states/EmptyView'
import { emptyTypes } from '../states/emptyTypes'
import { AppText } from '../text/AppText'
import { colors } from '../theme'

export const FlatListState = { IDLE: 0, LoadMore: 1, Refreshing: 2 } as const

/** A pull starts no reload meanwhile, nor in a list that is not told of its state. */
const BUSY: unknown[] = [FlatListState.LoadMore, FlatListState.Refreshing, true, undefined]

interface OwnProps<T> {
  data: readonly T[]
  /** Rows of a full page. */
  pageSize?: number
  /** One of `FlatListState`; a list that is only told whether it refreshes asks for no further pages. */
  refreshing?: number | boolean
  onRefresh?: () => void
  onEndReached?: () => void
  keyExtractor?: (item: T, index: number) => string
  renderItem: (row: { item: T; index: number }) => ReactElement | null
  onEndReachedThreshold?: number
  ListHeaderComponent?: Slot
  ListEmptyComponent?: Slot
  ListEmptyComponentStyles?: StyleProp<ViewStyle>
  ItemSeparatorComponent?: Slot
  /** Separates the rows by a gap when no separator is given. */
  defaultItemSeparatorComponent?: boolean
  /** Free space under the footer. */
  offsetBottom?: number
  isShowFooterInNoMore?: boolean
  FlatRef?: Ref<ListHandle>
  style?: ViewStyle
  contentContainerStyle?: ViewStyle
}

/** All else that the list underneath takes goes through to it. */
type Props<T> = OwnProps<T> & Omit<FlashListProps<T>, keyof OwnProps<T> | 'ListFooterComponent'>

/** What the end of the list means: a page that is not full was the last one. */
export const atEnd = (
  rows: number,
  pageSize: number,
  refreshing?: number | boolean,
): 'none' | 'last' | 'more' => {
  if (typeof refreshing === 'boolean' || !rows) return 'none'
  if (pageSize !== 0 && rows % pageSize !== 0) return 'last'
  return refreshing === FlatListState.IDLE ? 'more' : 'none'
}

const keyOf = (_: unknown, index: number) => `live${index}`
const Gap = () => <View style={{ height: w1(16) }} />

/** A list that its screen pages: it tells when the next page is due. */
export const PagedFlatList = memo(function PagedFlatList<T>({
  data,
  pageSize,
  refreshing,
  onRefresh,
  onEndReached,
  renderItem,
  keyExtractor = keyOf,
  onEndReachedThreshold,
  numColumns,
  ListHeaderComponent,
  ListEmptyComponent = <EmptyView emptyType={emptyTypes.EMPTY_CLERK} />,
  ListEmptyComponentStyles,
  ItemSeparatorComponent,
  defaultItemSeparatorComponent = false,
  offsetBottom = 0,
  isShowFooterInNoMore = true,
  FlatRef,
  contentContainerStyle,
  ...rest
}: Props<T>) {
  const [noMore, setNoMore] = useState(false)
  const [height, setHeight] = useState(0)
  const renderRow = useCallback((item: T, index: number) => renderItem({ item, index }), [renderItem])
  const separator = useMemo(() => drawnAsType(ItemSeparatorComponent), [ItemSeparatorComponent])

  const end = () => {
    if (typeof refreshing === 'boolean' || !data.length) return
    if (pageSize === undefined) return console.warn('pageSize must be set')
    const meaning = atEnd(data.length, pageSize, refreshing)
    if (meaning === 'last') setNoMore(true)
    if (meaning !== 'more') return
    try {
      onEndReached?.()
    } catch (error) {
      console.warn(error)
    }
  }

  const refresh = () => {
    setNoMore(false)
    if (!BUSY.includes(refreshing)) onRefresh?.()
  }

  const footer = () => {
    if (refreshing === FlatListState.LoadMore) return <ActivityIndicator size="small" color={colors.muted} />
    if (!noMore || !isShowFooterInNoMore) return null
    return (
      <AppText trim={false} style={styles.end}>
        {' ———— 已经到底了 ———— '}
      </AppText>
    )
  }

  return (
    <View
      style={styles.list}
      onLayout={({ nativeEvent }) => setHeight(before => Math.max(before, nativeEvent.layout.height))}
    >
      <LongList
        {...rest}
        ref={FlatRef}
        items={data}
        renderItem={renderRow}
        keyExtractor={keyExtractor}
        columns={numColumns}
        refreshing={refreshing === true || refreshing === FlatListState.Refreshing}
        onRefresh={onRefresh && refresh}
        onEndNear={end}
        onPullUp={end}
        nearness={onEndReachedThreshold || 0.5}
        header={drawn(ListHeaderComponent)}
        footer={<View style={[styles.footer, { marginBottom: offsetBottom }]}>{footer()}</View>}
        empty={
          <View style={[styles.empty, { height }, ListEmptyComponentStyles]}>
            {drawn(ListEmptyComponent)}
          </View>
        }
        ItemSeparatorComponent={separator ?? (defaultItemSeparatorComponent ? Gap : undefined)}
        contentStyle={contentContainerStyle}
      />
    </View>
  )
}) as <T>(props: Props<T>) => ReactElement

const styles = StyleSheet.create({
  list: { flex: 1 },
  footer: { height: 44, padding: 10, alignItems: 'center', justifyContent: 'center' },
  end: { color: colors.hint },
  empty: { width: '100%', alignItems: 'center', justifyContent: 'center' },
})
