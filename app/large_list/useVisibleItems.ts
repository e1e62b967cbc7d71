import type { FlashListProps, ViewToken } from '@shopify/flash-list'
import { useRef } from 'react'
import { useChange, useUnmount } from '../core/hooks/lifetime'
import { useLatest } from '../core/hooks/useLatest'
import { type CellPlaces, cellsWithin } from './cellPlaces'

export type VisibleItems<T> = Pick<FlashListProps<T>, 'viewabilityConfig' | 'onViewableItemsChanged'>

/** Answers a function to call at every scroll, which reports the items in view once they have stayed there. */
export const useVisibleItems = <T>(
  data: readonly T[],
  { viewabilityConfig, onViewableItemsChanged }: VisibleItems<T>,
) => {
  const now = useLatest({ data, onViewableItemsChanged })
  const seen = useRef('')
  const told = useRef<ViewToken<T>[]>([])
  const timer = useRef<ReturnType<typeof setTimeout>>(undefined)
  const stop = () => clearTimeout(timer.current)
  useUnmount(stop)
  useChange(data, () => {
    seen.current = ''
    stop()
  })

  const share = (viewabilityConfig?.itemVisiblePercentThreshold ?? 50) / 100
  const patience = viewabilityConfig?.minimumViewTime ?? 250

  const tell = (indexes: number[]) => {
    const { data, onViewableItemsChanged } = now.current
    const before = told.current
    const token = (index: number) => ({ item: data[index], index, key: `${index}`, timestamp: Date.now() })
    const viewableItems = indexes.map(index => ({ ...token(index), isViewable: true }))
    told.current = viewableItems
    const isIn = (list: ViewToken<T>[], item: T) => list.some(one => one.item === item)
    const came = viewableItems.filter(({ item }) => !isIn(before, item))
    const left = before.filter(({ item }) => !isIn(viewableItems, item))
    if (!came.length && !left.length) return
    onViewableItemsChanged?.({
      viewableItems,
      changed: [...came, ...left.map(one => ({ ...one, isViewable: false }))],
    })
  }

  return (places: CellPlaces, offset: number, visible: number) => {
    if (!now.current.onViewableItemsChanged) return
    const indexes: number[] = []
    const [first, last] = cellsWithin(places, offset, offset + visible)
    for (let index = first; index <= last; index++) {
      const top = places.tops[index]
      const height = places.heights[index]
      const inView = Math.min(top + height, offset + visible) - Math.max(top, offset)
      if (inView > 0 && inView >= height * share) indexes.push(index)
    }
    if (indexes.join() === seen.current) return
    seen.current = indexes.join()
    clearTimeout(timer.current)
    timer.current = setTimeout(() => tell(indexes), patience)
  }
}
