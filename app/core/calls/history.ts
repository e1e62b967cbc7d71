import { get, givesNothing, givesOrNull, ORDER_URL, type Page, params, post, REMOTE_URL } from '../call'
import type { MerchantListRecord } from '../types/directory'
import type { GoodsEvent } from '../types/goods'

export interface GoodsEntry {
  orderEvent: GoodsEvent
}

export interface Follow {
  id: string
  bizUserMerchant?: MerchantListRecord
}

export interface FollowQuery {
  index: number
  orderBy: 'distanceNearest' | 'latestTime'
  lng?: number | null
  lat?: number | null
  locationCityId?: number
}

interface EntryQuery {
  /** An industry, or "all". */
  catalog: string
  index: number
}

/** What the user has looked at, collected and followed. Pages count from 1; the platform sets their size. */
export const historyCalls = {
  getBrowseRecordLists: get(
    `${ORDER_URL}/browseRecord/page`,
    params<EntryQuery & { userId?: string; recordType: 1 }>,
    givesOrNull<Page<GoodsEntry>>,
  ),
  /** `recordType` 0 clears what 1 lists. */
  clearBrowRecord: post(
    `${ORDER_URL}/browseRecord/clear`,
    params<{ userId?: string; recordType: 0 }>,
    givesNothing,
  ),
  getFavoritesList: get(`${ORDER_URL}/favorites/page`, params<EntryQuery>, givesOrNull<Page<GoodsEntry>>),
  getStoreFavoritesList: get(
    `${REMOTE_URL}/storeFavorites/page`,
    params<FollowQuery>,
    givesOrNull<Page<Follow>>,
  ),
}
