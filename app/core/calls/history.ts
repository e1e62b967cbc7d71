import { get, givesNothing, givesOrNull, type Page, params, post } from '../call'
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
    '/order/browseRecord/page',
    params<EntryQuery & { userId?: string; recordType: 1 }>,
    givesOrNull<Page<GoodsEntry>>,
  ),
  /** `recordType` 0 clears what 1 lists. */
  clearBrowRecord: post(
    '/order/browseRecord/clear',
    params<{ userId?: string; recordType: 0 }>,
    givesNothing,
  ),
  getFavoritesList: get('/order/favorites/page', params<EntryQuery>, givesOrNull<Page<GoodsEntry>>),
  getStoreFavoritesList: get('/remote/storeFavorites/page', params<FollowQuery>, givesOrNull<Page<Follow>>),
}
