import {
  memo,
  startTransition,
  useEffect,
  useImperativeHandle,
  useLayoutEffect,
  useMemo,
  useReducer,
  useRef,
  useState,
} from 'react'
import { Dimensions, ScrollView, StyleSheet, View } from 'react-native'
import { NearView } from '../component/media/nearView'
import { useEffectEvent } from '../core/hooks/useEffectEvent'
import type { Cell } from './CellPool'
import { CellWindow } from './CellWindow'
import { type CellPlaces, placeCells } from './cellPlaces'
import type { ListProps } from './listProps'
import { ownLayer } from './ownLayer'
import { useVisibleItems } from './useVisibleItems'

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
  renderItem,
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
  const [view] = useState(() => new CellWindow(Dimensions.get('window').height, places))
  const wasNear = useRef(false)
  const [, redraw] = useReducer((count: number) => count + 1, 0)
  const report = useVisibleItems(items, { viewabilityConfig, onViewableItemsChanged })

  useImperativeHandle(ref, () => ({
    scrollToOffset: ({ offset, animated }) => scroll.current?.scrollTo({ y: offset, animated }),
  }))

  const draw = (cells: Cell[]) => {
    if (cells.some(cell => cell.drawn < 0)) redraw()
    for (const cell of cells) cell.redraw()
  }

  const move = () => {
    draw(view.late())
    const coming = view.coming()
    if (coming.length) startTransition(() => draw(coming))

    const { from, to } = view.seen
    const isNear = to + view.visible * nearness >= places.end
    if (isNear && !wasNear.current && items.length) onEndNear?.()
    wasNear.current = isNear
    report(places, from, view.visible)
  }

  view.places = places
  view.late()
  const shown = useRef(items)
  const placesChanged = useEffectEvent((changed: CellPlaces) => {
    view.places = changed
    // Heights that are only counted again bring no new end, and ask no failed page again.
    if (shown.current !== items) wasNear.current = false
    shown.current = items
    move()
  })
  useEffect(() => placesChanged(places), [places])

  return (
    <ScrollView
      {...rest}
      ref={scroll}
      scrollEventThrottle={8}
      onLayout={event => {
        view.visible = event.nativeEvent.layout.height
        onLayout?.(event)
        move()
      }}
      onScroll={event => {
        view.offset = event.nativeEvent.contentOffset.y
        move()
        onScroll?.(event)
      }}
    >
      <View
        style={outerStyle}
        onLayout={event => {
          view.top = event.nativeEvent.layout.height
          move()
        }}
      >
        {header}
      </View>
      {items.length ? (
        <NearView.Provider value={true}>
          <View style={{ height: places.end }}>
            {view.pool.cells.map((cell, place) => (
              <CellBox
                key={place}
                cell={cell}
                index={cell.index}
                items={items}
                places={places}
                share={100 / columns}
                renderItem={renderItem as Props<unknown>['renderItem']}
                extraData={extraData}
              />
            ))}
          </View>
        </NearView.Provider>
      ) : (
        empty
      )}
      <View style={outerStyle}>{footer}</View>
    </ScrollView>
  )
}

interface BoxProps extends Pick<Props<unknown>, 'items' | 'renderItem' | 'extraData'> {
  cell: Cell
  /** The cell's index when the list was rendered: with another one the memoised box renders again. */
  index: number
  places: CellPlaces
  /** The width of a column in percent. */
  share: number
}

const CellBox = memo(function CellBox({ cell, items, places, share, renderItem, extraData }: BoxProps) {
  const [, redraw] = useReducer((count: number) => count + 1, 0)
  cell.redraw = redraw
  const { index } = cell
  const item = items[index]
  useLayoutEffect(() => {
    cell.drawn = index
    // The list has moved on while this was being rendered, and may need the item that the box showed before.
    if (cell.index !== index) redraw()
  }, [cell, index])
  const place = {
    top: places.tops[index],
    height: places.heights[index],
    left: `${share * places.columns[index]}%`,
    width: `${share}%`,
  } as const
  return (
    <View testID="cell" style={[styles.cell, place]}>
      {index < items.length && (
        <CellContent item={item} index={index} renderItem={renderItem} extraData={extraData} />
      )}
    </View>
  )
})

interface ContentProps extends Pick<BoxProps, 'index' | 'renderItem' | 'extraData'> {
  item: unknown
}

/** Rendered again only for another item, and when `renderItem` or `extraData` change. */
const CellContent = memo(function CellContent({ item, index, renderItem }: ContentProps) {
  return renderItem(item, index)
})

const styles = StyleSheet.create({ cell: { position: 'absolute', ...ownLayer } })
