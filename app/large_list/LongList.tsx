import { type ComponentProps, useMemo, useState } from 'react'
import { StyleSheet, View, type ViewStyle } from 'react-native'
import { CellList } from './CellList'
import { MeasuredList, type MeasuredProps } from './MeasuredList'
import { PullArea, type PullProps } from './PullArea'
import { type PullUp, usePullUp } from './usePullUp'

interface Props<T>
  extends PullProps,
    Omit<MeasuredProps<T>, 'columns' | 'nearness' | 'outerStyle' | 'contentContainerStyle'> {
  /** Cells go into the column that ends first. */
  columns?: number
  /** Points. A list whose items all have one draws faster than one that has to measure. */
  heightOf?: (item: T) => number | undefined
  nearness?: number
  /** The finger has pulled the list up at its end. */
  onPullUp?: () => void
  onPullUpChange?: (state: PullUp) => void
  RefreshHeader?: ComponentProps<typeof PullArea>['Header']
  style?: ViewStyle
  contentStyle?: ViewStyle
  /** Free space beside the columns; header and footer take the full width. */
  sides?: number
}

/** A handler that calls the list's own, then the given one. */
const both =
  <Said extends unknown[]>(own: (...said: NoInfer<Said>) => void, given?: ((...said: Said) => void) | null) =>
  (...said: Said) => {
    own(...said)
    given?.(...said)
  }

/**
 * The list under all lists of the client: rows or columns, recycled, with pull to refresh.
 * A row is drawn again with another item: what it remembers in a state of its own must not outlive that.
 */
export function LongList<T>({
  items,
  columns = 1,
  heightOf,
  refreshing,
  onRefresh,
  nearness = 0.5,
  onPullUp,
  onPullUpChange,
  RefreshHeader,
  style,
  contentStyle,
  sides = 0,
  ...rest
}: Props<T>) {
  const { touches, scrolling } = usePullUp(onPullUp, onPullUpChange)
  const heights = useMemo(() => items.map(item => heightOf?.(item)), [items, heightOf])
  // An empty list stays of its kind: another component would lose the scroll offset.
  const [wasKnown, setKnown] = useState(Boolean(heightOf))
  const isKnown = items.length ? !heights.includes(undefined) : wasKnown
  if (isKnown !== wasKnown) setKnown(isKnown)

  const list = {
    // Of a list that follows what is typed, the first tap is meant for a row.
    keyboardShouldPersistTaps: 'handled' as const,
    ...rest,
    onLayout: both(scrolling.onLayout, rest.onLayout),
    onContentSizeChange: both(scrolling.onContentSizeChange, rest.onContentSizeChange),
    onScroll: both(scrolling.onScroll, rest.onScroll),
    onScrollBeginDrag: both(scrolling.onScrollBeginDrag, rest.onScrollBeginDrag),
    onScrollEndDrag: both(scrolling.onScrollEndDrag, rest.onScrollEndDrag),
    items,
    columns,
    nearness,
    outerStyle: { marginHorizontal: -sides },
    contentContainerStyle: { paddingHorizontal: sides, ...contentStyle },
  }
  return (
    <PullArea refreshing={refreshing} onRefresh={onRefresh} Header={RefreshHeader} style={style}>
      {control => (
        <View style={styles.fill} {...touches}>
          {isKnown ? (
            <CellList {...list} heights={heights as number[]} refreshControl={control} />
          ) : (
            <MeasuredList {...list} refreshControl={control} />
          )}
        </View>
      )}
    </PullArea>
  )
}

const styles = StyleSheet.create({ fill: { flex: 1 } })
