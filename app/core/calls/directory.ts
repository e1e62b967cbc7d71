import { get, givesList, givesOrNull, givesPage, ORDER_URL, params, REMOTE_URL } from '../call'
import type { Tag } from '../types/basics'
import type { MerchantListRecord, MerchantOrder, Scope } from '../types/directory'
import type { GoodsEvent } from '../types/goods'
import type { GoodsQuery } from './goods'

export interface MerchantQuery {
  /** `country` and `county` both mean the whole country. */
  type?: Scope | 'country'
  skip?: number
  limit?: number
  orderBy?: MerchantOrder
  /** A text in the name, or in that of the industry. */
  filter?: string | null
  tagCodeType?: 'isOfficial' | 'nonOfficial'
  /** An industry, with all below it. */
  tagCode?: string
  /** When the first page of this listing was asked for. */
  firstTime?: number
  provinceId?: number
  /** Without it, or with 1, the city is where the user is. */
  merchantCityId?: number
  lng?: number | null
  lat?: number | null
  recommendType?: 'benchmarking'
}

type Coordinate = number | null | undefined

const around = (
  type: Scope,
  tagCode: string | undefined,
  skip: number,
  limit: number,
  orderBy: MerchantOrder,
  merchantCityId: number | undefined,
  lng: Coordinate,
  lat: Coordinate,
  firstTime: number,
): MerchantQuery => ({ type, tagCode, skip, limit, orderBy, merchantCityId, lng, lat, firstTime })

const ROOT = `${REMOTE_URL}/biz/user/merchant`
const page = givesOrNull<MerchantListRecord[]>

/** Lists of the enterprises that are open to visitors. */
export const directoryCalls = {
  merchantList: get(`${ROOT}/list`, params<MerchantQuery>, page),
  biz_recommend_merchant_list_filter: get(`${ROOT}/recommend/list`, params<MerchantQuery>, page),
  /** The first places of a ranking by heat. */
  merchantHotTypeList: get(
    `${ROOT}/hot/list`,
    (type: Scope, merchantCityId?: number): MerchantQuery => ({ type, merchantCityId }),
    page,
  ),
  merchantLatLngList: get(`${ROOT}/latLng/list`, around, page),
  merchantLatLngSearchList: get(
    `${ROOT}/latLng/search`,
    (
      type: Scope,
      tagCode: string | undefined,
      skip: number,
      limit: number,
      orderBy: MerchantOrder,
      merchantCityId: number | undefined,
      lng: Coordinate,
      lat: Coordinate,
      firstTime: number,
      filter: string,
    ): MerchantQuery => ({
      ...around(type, tagCode, skip, limit, orderBy, merchantCityId, lng, lat, firstTime),
      filter,
    }),
    page,
  ),
  merchantFilterList: get(
    `${ROOT}/filter/list`,
    (
      type: Scope | 'country',
      tagCode: string,
      skip: number,
      limit: number,
      filter: string | null,
      merchantCityId: number,
    ): MerchantQuery => ({ type, tagCode, skip, limit, filter, merchantCityId }),
    page,
  ),
  /** The industries that the platform puts forward. */
  taskTagMerchantHomeList: get(`${REMOTE_URL}/task/tag/merchant/home`, () => ({}), givesList<Tag>),
  /** The first goods that a search finds. */
  eventFastPageBefore: get(`${ORDER_URL}/fastevent/before`, params<GoodsQuery>, givesPage<GoodsEvent>),
}
