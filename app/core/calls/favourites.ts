import { get, givesNothing, givesPage, params, post, REMOTE_URL } from '../call'
import type { Flag } from '../types/basics'
import type { GoodsEvent } from '../types/goods'
import type { GoodsKind } from '../types/source'

export type FavouriteType = 'event' | 'company' | 'news'

export interface FavouriteKey {
  /** The code of goods or an enterprise, the id of a news item. */
  contentCode: string
  type: FavouriteType
}

/** The collected thing as the list of favourites shows it; what it has depends on its kind. */
export interface FavouriteInfo {
  id?: string
  code?: string
  name?: string
  title?: string
  description?: string
  fileJson?: string
  json?: string
  fileUrls?: string[]
  /** Pictures of an enterprise. */
  bgs?: string[]
  headimg?: string
  hot?: number
  addr?: string
  isLive?: Flag
  productTypeCode?: GoodsKind
  status: number
  productStatus?: number
  merchantStatus?: number
  hidden?: Flag
  eventInfo?: GoodsEvent
}

export interface Favourite {
  id: string
  /** Code of the favourite, by which it is deleted. */
  code: string
  typeName: FavouriteType
  /** The enterprise that it belongs to. */
  storeCode?: string
  storeName?: string
  storeImg?: string
  /** Absent when the collected thing is gone. */
  info?: FavouriteInfo
}

export const favouriteCalls = {
  addToMyCollect: post(`${REMOTE_URL}/userCollect/collect`, params<FavouriteKey>, givesNothing),
  cancelCollect: post(`${REMOTE_URL}/userCollect/cancelCollect`, params<FavouriteKey>, givesNothing),
  getMyCollectList: get(
    `${REMOTE_URL}/userCollect/page`,
    params<{ type?: FavouriteType; keyword?: string; pageIndex: number; pageLimit: number }>,
    givesPage<Favourite>,
  ),
  /** `codes` is the JSON text of a list. */
  delMyCollect: post(`${REMOTE_URL}/userCollect/del`, params<{ codes: string }>, givesNothing),
}
