import { FlashList, type FlashListProps, type FlashListRef } from '@shopify/flash-list'
import { type Ref, useCallback } from 'react'
import type { ListProps } from './listProps'

export interface MeasuredProps<T>
  extends ListProps<T>,
    Pick<FlashListProps<T>, 'keyExtractor' | 'ItemSeparatorComponent'> {}

/** A list of rows that are as high as what they draw. */
export function MeasuredList<T>({
  ref,
  items,
  drawItem,
  columns,
  header,
  footer,
  empty,
  outerStyle,
  onEndNear,
  nearness,
  ...rest
}: MeasuredProps<T>) {
  const renderItem = useCallback(
    ({ item, index }: { item: T; index: number }) => drawItem(item, index),
    [drawItem],
  )
  return (
    <FlashList
      {...rest}
      ref={ref as Ref<FlashListRef<T>>}
      data={items}
      renderItem={renderItem}
      numColumns={columns}
      ListHeaderComponent={header}
      ListHeaderComponentStyle={outerStyle}
      ListFooterComponent={footer}
      ListFooterComponentStyle={outerStyle}
      ListEmptyComponent={empty}
      onEndReached={onEndNear}
      onEndReachedThreshold={nearness}
      // After a refresh the new first rows are what the user wants to see.
      maintainVisibleContentPosition={{ disabled: true }}
    />
  )
}
