import { w1 } from '../../component/screenScale'
import { ROOT_TAG } from '../../core/appConstants'
import type { Answer } from '../../core/call'
import { d } from '../../core/state'
import { toast } from '../../core/toast'
import type { GoodsEvent } from '../../core/types/goods'
import { getDragonListItemHeight } from '../goodsCard'
import { homeEventApi } from '../homeEventApi'
import { SHORT_VIDEO_HEIGHT } from './ShortVideoItem'

export const PAGE = 20
export const CARD_WIDTH = 171
const GAP = 10

/** Items with the height that the waterfall gives them. */
const measured = <T extends object>(list: readonly T[], heightOf: (item: T) => number) =>
  list.map(item => ({ ...item, height: w1(heightOf(item)) }))

export const measuredGoods = (
  list: readonly GoodsEvent[],
  width = CARD_WIDTH,
  isWaterfall = true,
  gap = GAP,
) => measured(list, goods => getDragonListItemHeight(goods, isWaterfall, width) + gap)

/** The data of an answer; a failure is told to the user and answers nothing. */
export const dataOf = <T>({ success, message, data }: Answer<T>): T | null => {
  if (!success) toast(message)
  return success ? data : null
}

export const loadSpecialOffers = async (pageIndex: number) => {
  const page = dataOf(await homeEventApi.eventFastSpecialPageAsync({ pageIndex, pageLimit: PAGE }))
  return page?.list && measuredGoods(page.list)
}

export const loadLiveRooms = async (pageIndex: number) => {
  const rooms = dataOf(
    await homeEventApi.merchantLiveListAsync({
      type: 'local',
      tagCode: ROOT_TAG,
      skip: (pageIndex - 1) * PAGE,
      limit: PAGE,
      orderBy: 'hot',
      lng: d.lng,
      lat: d.lat,
      firstTime: Date.now(),
    }),
  )
  return rooms && measured(rooms, () => 224 + GAP)
}

export const loadShortVideos = async (index: number) => {
  const page = dataOf(
    await homeEventApi.getVideoListAsync({
      index,
      limit: PAGE,
      sortType: 'hot',
      sortOrder: 'desc',
      statuses: '[1]',
    }),
  )
  return page?.list && measured(page.list, () => SHORT_VIDEO_HEIGHT + 13)
}
