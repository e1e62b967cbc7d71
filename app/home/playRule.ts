import type { GoodsEvent } from '../core/types/goods'
import { goodsMedia } from '../core/utils/goodsMedia'

/** The places in the list whose preview moves. */
export type PlayMap = Readonly<Record<number, true>>

const AT_ONCE = 2

/** Of the visible goods with a video the first two play. */
export const playingGoods = (
  visible: readonly { item?: GoodsEvent | null; index?: number | null }[],
): PlayMap => {
  const places = visible.flatMap(({ item, index }) =>
    item && index !== null && index !== undefined && goodsMedia(item.fileJson).video ? [index] : [],
  )
  return Object.fromEntries(places.slice(0, AT_ONCE).map(place => [place, true]))
}

export const isSamePlay = (one: PlayMap, other: PlayMap): boolean =>
  Object.keys(one).join() === Object.keys(other).join()
