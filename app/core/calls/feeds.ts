import { get, givesList, givesPage, IM_URL, ORDER_URL, params, REMOTE_URL } from '../call'
import type { GoodsEvent } from '../types/goods'
import type { LiveRoomEntry } from '../types/live'
import type { ShortVideoRecord } from '../types/shortVideo'

export interface AdvertRecord {
  url: string
  /** Colour behind the banner, and two colours for a gradient, joined by a comma. */
  color1: string
  color2: string
  pageType: 'app' | 'web'
  pageUrl: string
  /** What the target needs: a text or JSON text. */
  pageParam: string
  title: string
}

/** The feeds of the home beside the goods: live rooms, special offers, short videos, and its adverts. */
export const feedCalls = {
  merchantLiveListAsync: get(
    `${IM_URL}/merchant/live/list`,
    params<{
      type?: string
      tagCode?: string
      skip: number
      limit: number
      orderBy?: string
      lng?: number | null
      lat?: number | null
      firstTime?: number
    }>,
    givesList<LiveRoomEntry>,
  ),
  eventFastSpecialPageAsync: get(
    `${ORDER_URL}/fastevent/specialPage`,
    params<{ pageIndex: number; pageLimit: number }>,
    givesPage<GoodsEvent>,
  ),
  getVideoListAsync: get(
    `${REMOTE_URL}/biz/video/getVideoList`,
    params<{
      index?: number
      limit?: number
      pageIndex?: number
      pageLimit?: number
      merchantCode?: string
      sortType?: string
      sortOrder?: 'asc' | 'desc'
      statuses?: string
    }>,
    givesPage<ShortVideoRecord>,
  ),
  /** Adverts of one position, "product" or "product2". */
  advertMerchant: get(
    `${REMOTE_URL}/advert/list`,
    (cityId: number | null, position: string) => ({ cityId, position }),
    givesList<AdvertRecord>,
  ),
}
