import { memo, useEffect, useImperativeHandle, useMemo, useReducer, useRef, useState } from 'react'
import { Dimensions, ScrollView, StyleSheet, View } from 'react-native'
import { type Cell, CellPool } from './CellPool'
import { type CellPlaces, cellsWithin, placeCells } from './cellPlaces'
import type { ListProps } from './listProps'
import { useVisibleItems } from './useVisibleItems'

/** Points drawn beyond the visible part, once the list stands. */
const AHEAD = 900
const BEHIND = 300

interface Props<T> extends ListProps<T> {
  heights: readonly number[]
}

/**
 * A list of cells whose heights are known: nothing is measured, and a scroll draws only the cells that
 * come in. That keeps a frame short where lists that measure their rows take twice as long.
 */
export function CellList<T>({
  ref,
  items,
  heights,
  drawItem,
  columns,
  header,
  footer,
  empty,
  outerStyle,
  onEndNear,
  nearness,
  extraData,
  viewabilityConfig,
  onViewableItemsChanged,
  onScroll,
  onLayout,
  ...rest
}: Props<T>) {
  const places = useMemo(() => placeCells(heights, columns), [heights, columns])
  const scroll = useRef<ScrollView>(null)
  const view = useRef({ offset: 0, visible: Dimensions.get('window').height, top: 0, nearEnd: false })
  const [pool] = useState(() => new CellPool())
  const [, redraw] = useReducer((count: number) => count + 1, 0)
  const report = useVisibleItems(items, { viewabilityConfig, onViewableItemsChanged })

  useImperativeHandle(ref, () => ({
    scrollToOffset: ({ offset, animated }) => scroll.current?.scrollTo({ y: offset, animated }),
  }))

  const show = () => {
    const { offset, visible, top } = view.current
    const from = offset - top
    // What the eye sees comes first, the rest right after it.
    const ahead = pool.cells.length ? AHEAD : 0
    return pool.show(...cellsWithin(places, from - BEHIND, from + visible + ahead))
  }

  const move = () => {
    const count = pool.cells.length
    for (const cell of show()) cell.redraw()
    if (pool.cells.length > count) redraw()

    const { offset, visible, top, nearEnd } = view.current
    const isNear = offset + visible * (1 + nearness) >= top + places.end
    view.current.nearEnd = isNear
    if (isNear && !nearEnd && items.length) onEndNear?.()
    report(places, offset - top, visible)
  }

  show()
  useEffect(() => {
    view.current.nearEnd = false
    move()
  }, [places])

  return (
    <ScrollView
      {...rest}
      ref={scroll}
      scrollEventThrottle={8}
      onLayout={event => {
        view.current.visible = event.nativeEvent.layout.height
        onLayout?.(event)
        move()
      }}
      onScroll={event => {
        view.current.offset = event.nativeEvent.contentOffset.y
        move()
        onScroll?.(event)
      }}
    >
      <View
        style={outerStyle}
        onLayout={event => {
          view.current.top = event.nativeEvent.layout.height
          move()
        }}
      >
        {header}
      </View>
      {items.length ? (
        <View style={{ height: places.end }}>
          {pool.cells.map((cell, place) => (
            <CellBox
              key={place}
              cell={cell}
              index={cell.index}
              items={items}
              places={places}
              share={100 / columns}
              drawItem={drawItem as Props<unknown>['drawItem']}
              extraData={extraData}
            />
          ))}
        </View>
      ) : (
        empty
      )}
      <View style={outerStyle}>{footer}</View>
    </ScrollView>
  )
}

interface BoxProps extends Pick<Props<unknown>, 'items' | 'drawItem' | 'extraData'> {
  cell: Cell
  /** Of the item that it showed when the list was drawn. */
  index: number
  places: CellPlaces
  /** Width in percent. */
  share: number
}

const CellBox = memo(function CellBox({ cell, items, places, share, drawItem, extraData }: BoxProps) {
  const [, redraw] = useReducer((count: number) => count + 1, 0)
  cell.redraw = redraw
  const { index } = cell
  const item = items[index]
  const content = useMemo(
    () => (index < items.length ? drawItem(item, index) : null),
    [item, index, drawItem, extraData],
  )
  const place = {
    transform: [{ translateY: places.tops[index] }],
    height: places.heights[index],
    left: `${share * places.columns[index]}%`,
    width: `${share}%`,
  } as const
  return <View style={[styles.cell, place]}>{content}</View>
})

const styles = StyleSheet.create({ cell: { position: 'absolute', top: 0 } })
