import { FlashList, type FlashListProps, type FlashListRef } from '@shopify/flash-list'
import { type Ref, useCallback, useLayoutEffect, useRef } from 'react'
import { View, type ViewProps } from 'react-native'
import type { ListHandle, ListProps } from './listProps'

export interface MeasuredProps<T>
  extends ListProps<T>,
    Pick<FlashListProps<T>, 'keyExtractor' | 'getItemType' | 'ItemSeparatorComponent'> {
  /** As in a chat: opens at its end, follows new rows while it is there, and holds its place when older ones come. */
  fromEnd?: boolean
  onStartNear?: () => void
}

export interface MeasuredHandle extends ListHandle {
  scrollToEnd: (options?: { animated?: boolean }) => void
}

/** After a refresh the new first rows are what the user wants to see. */
const FROM_START = { disabled: true }
const FROM_END = {
  startRenderingFromBottom: true,
  autoscrollToBottomThreshold: 0.2,
  animateAutoScrollToBottom: false,
}

/**
 * The browser reports a cell's size a moment late. By then its row may have moved or gone, and FlashList
 * throws on an index that it no longer has: so the report goes to the present handler, or to none.
 */
function Cell({ onLayout, ...rest }: ViewProps) {
  const handler = useRef(onLayout)
  useLayoutEffect(() => {
    handler.current = onLayout
    return () => {
      handler.current = undefined
    }
  }, [onLayout])
  return <View {...rest} onLayout={event => handler.current?.(event)} />
}

/** A list of rows that are as high as what they draw. */
export function MeasuredList<T>({
  ref,
  items,
  renderItem,
  columns,
  header,
  footer,
  empty,
  outerStyle,
  onEndNear,
  nearness,
  fromEnd,
  onStartNear,
  ...rest
}: MeasuredProps<T>) {
  const renderRow = useCallback(
    ({ item, index }: { item: T; index: number }) => renderItem(item, index),
    [renderItem],
  )
  return (
    <FlashList
      {...rest}
      ref={ref as Ref<FlashListRef<T>>}
      data={items}
      renderItem={renderRow}
      CellRendererComponent={Cell}
      numColumns={columns}
      ListHeaderComponent={header}
      ListHeaderComponentStyle={outerStyle}
      ListFooterComponent={footer}
      ListFooterComponentStyle={outerStyle}
      ListEmptyComponent={empty}
      onEndReached={onEndNear}
      onEndReachedThreshold={nearness}
      onStartReached={onStartNear}
      onStartReachedThreshold={nearness}
      maintainVisibleContentPosition={fromEnd ? FROM_END : FROM_START}
    />
  )
}
