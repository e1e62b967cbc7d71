import { w1 } from '../../component/screenScale'

/** The height of the footer, and the farthest that the list can be pulled to load more or to refresh. */
export const FOOTER = w1(70)
export const LONGEST_PULL = w1(160)
/** A finger that moves fewer points than this counts as resting. */
const TREMBLE = 2

/** The position in the list of videos. */
export interface Place {
  page: number
  count: number
  height: number
  moreData: boolean
  /** More videos are loading after a pull at the last one. */
  loadingMore: boolean
}

/** What a drag by `dy` points does. Without an `offset` the pages do not move. */
export const onDrag = (dy: number, place: Place): { offset?: number; loads?: boolean } => {
  const { page, count, moreData, loadingMore } = place
  if (dy > 0) return page > 0 ? { offset: dy } : {}
  if (page < count - 1) return { offset: dy }
  if (loadingMore && moreData) return {}
  return { offset: -dy <= LONGEST_PULL ? dy : undefined, loads: moreData && -dy > FOOTER }
}

export interface Release {
  /** Turns to the next video (1) or the previous one (-1). */
  turn?: { by: 1 | -1; duration: number }
  /** The offset from which the pages spring back. */
  springFrom?: number
  refreshes?: boolean
  togglesPause?: boolean
}

/** What lifting the finger does, `time` milliseconds after it touched. */
export const onRelease = (dy: number, time: number, place: Place): Release => {
  const { page, count, height, moreData, loadingMore } = place
  const distance = Math.abs(dy)
  if (distance <= TREMBLE) return { springFrom: 0, togglesPause: true }
  const togglesPause = distance < 15 && time < 200
  const isFarOrFast = distance > height / 2 || (time < 300 && distance > 20)
  const duration = time <= 300 ? 200 : 400
  if (dy > 0) {
    if (page === 0) return { springFrom: 0, refreshes: dy > FOOTER, togglesPause }
    return isFarOrFast ? { turn: { by: -1, duration } } : { springFrom: dy, togglesPause }
  }
  const hasNext = page < count - 1
  if (hasNext && isFarOrFast) return { turn: { by: 1, duration } }
  if (!hasNext && loadingMore && moreData) return { togglesPause }
  return { springFrom: hasNext || moreData ? -LONGEST_PULL : Math.max(dy, -LONGEST_PULL), togglesPause }
}

/** Whether so few videos are left that the next page should load. */
export const runsLow = (count: number, page: number): boolean => count - page < 5
