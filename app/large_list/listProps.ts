import type { FlashListProps } from '@shopify/flash-list'
import type { ReactElement, Ref } from 'react'
import type { ScrollViewProps, ViewStyle } from 'react-native'

export interface ListHandle {
  scrollToOffset: (to: { offset: number; animated?: boolean }) => void
}

/** What every named list hands through to the list underneath. */
const HANDED = [
  'onScroll',
  'onMomentumScrollEnd',
  'onTouchEnd',
  'viewabilityConfig',
  'onViewableItemsChanged',
  'scrollEnabled',
  'showsVerticalScrollIndicator',
  'keyboardShouldPersistTaps',
  'extraData',
] as const

export type Handed<T> = Pick<FlashListProps<T>, (typeof HANDED)[number]>

export const handed = <T>(props: Handed<T>): Handed<T> =>
  Object.fromEntries(HANDED.filter(name => name in props).map(name => [name, props[name]]))

/** What the two kinds of list have in common: the one that knows its heights and the one that measures. */
export interface ListProps<T>
  extends Handed<T>,
    Pick<
      ScrollViewProps,
      'testID' | 'onLayout' | 'onContentSizeChange' | 'onScrollBeginDrag' | 'onScrollEndDrag'
    > {
  ref?: Ref<ListHandle>
  items: readonly T[]
  renderItem: (item: T, index: number) => ReactElement | null
  columns: number
  header?: ReactElement | null
  footer?: ReactElement | null
  /** In place of the rows when there are none. */
  empty?: ReactElement | null
  /** The style of header and footer. */
  outerStyle?: ViewStyle
  /** The end comes near; told once until the list changes or the end has been left. */
  onEndNear?: () => void
  /** The part of the visible length from which the end counts as near. */
  nearness: number
  refreshControl?: ScrollViewProps['refreshControl']
  contentContainerStyle?: ViewStyle
}
