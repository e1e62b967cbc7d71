import { FlashList, type FlashListProps, type FlashListRef } from '@shopify/flash-list'
import { type ReactElement, type Ref, useCallback } from 'react'
import {
  type NativeScrollEvent,
  type NativeSyntheticEvent,
  StyleSheet,
  View,
  type ViewStyle,
} from 'react-native'
import { PullArea, type PullProps } from './PullArea'
import type { LargeListRefreshHeader } from './RefreshHeader'
import { type PullUp, usePullUp } from './usePullUp'

export type ListHandle<T> = FlashListRef<T>

/** What every named list hands through to the list underneath. */
const HANDED = [
  'keyExtractor',
  'onScroll',
  'onMomentumScrollEnd',
  'onTouchEnd',
  'viewabilityConfig',
  'onViewableItemsChanged',
  'scrollEnabled',
  'showsVerticalScrollIndicator',
  'keyboardShouldPersistTaps',
  'ItemSeparatorComponent',
  'extraData',
] as const

export type Handed<T> = Pick<FlashListProps<T>, (typeof HANDED)[number]>

export const handed = <T,>(props: Handed<T>): Handed<T> =>
  Object.fromEntries(HANDED.filter(name => name in props).map(name => [name, props[name]]))

interface Props<T> extends PullProps, Handed<T> {
  ref?: Ref<ListHandle<T>>
  items: readonly T[]
  drawItem: (item: T, index: number) => ReactElement | null
  columns?: number
  /** Places cells of different heights where the shortest column ends. */
  waterfall?: boolean
  /** Points. Rows without one take the height of what they draw. */
  heightOf?: (item: T) => number | undefined
  header?: ReactElement | null
  footer?: ReactElement | null
  empty?: ReactElement | null
  /** The end comes near; told once until the list changes or the end has been left. */
  onEndNear?: () => void
  /** The part of the visible length from which the end counts as near. */
  nearness?: number
  /** The finger has pulled the list up at its end. */
  onPullUp?: () => void
  onPullUpChange?: (state: PullUp) => void
  RefreshHeader?: typeof LargeListRefreshHeader
  style?: ViewStyle
  contentStyle?: ViewStyle
  /** Free space beside the columns; header and footer take the full width. */
  sides?: number
}

/**
 * The list under all lists of the client: rows or columns, recycled, with pull to refresh.
 * A row is drawn again with another item: what it remembers in a state of its own must not outlive that.
 */
export function LongList<T>({
  items,
  drawItem,
  columns = 1,
  waterfall = false,
  heightOf,
  header,
  footer,
  empty,
  refreshing,
  onRefresh,
  onEndNear,
  nearness = 0.5,
  onPullUp,
  onPullUpChange,
  RefreshHeader,
  style,
  contentStyle,
  sides = 0,
  onScroll,
  ...rest
}: Props<T>) {
  const { touches, scrolling } = usePullUp(onPullUp, onPullUpChange)
  const renderItem = useCallback(
    ({ item, index }: { item: T; index: number }) => {
      const height = heightOf?.(item)
      const row = drawItem(item, index)
      return height === undefined ? row : <View style={{ height }}>{row}</View>
    },
    [drawItem, heightOf],
  )
  const outer = { marginHorizontal: -sides }
  return (
    <PullArea refreshing={refreshing} onRefresh={onRefresh} Header={RefreshHeader} style={style}>
      {control => (
        <View style={styles.fill} {...touches}>
          <FlashList
            {...rest}
            {...scrolling}
            data={items}
            renderItem={renderItem}
            numColumns={columns}
            masonry={waterfall}
            ListHeaderComponent={header}
            ListHeaderComponentStyle={outer}
            ListFooterComponent={footer}
            ListFooterComponentStyle={outer}
            ListEmptyComponent={empty}
            onEndReached={onEndNear}
            onEndReachedThreshold={nearness}
            onScroll={(event: NativeSyntheticEvent<NativeScrollEvent>) => {
              scrolling.onScroll(event)
              onScroll?.(event)
            }}
            refreshControl={control}
            contentContainerStyle={{ paddingHorizontal: sides, ...contentStyle }}
            // After a refresh the new first rows are what the user wants to see.
            maintainVisibleContentPosition={{ disabled: true }}
          />
        </View>
      )}
    </PullArea>
  )
}

const styles = StyleSheet.create({ fill: { flex: 1 } })
