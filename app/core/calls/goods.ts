import { get, gives, givesList, givesNothing, givesPage, ORDER_URL, params, post } from '../call'
import type { FreightTemplate, ProductFreight } from '../types/freight'
import type { GoodsEvent } from '../types/goods'
import type { ProductSpecGroup } from '../types/sku'
import type { SourceRecord } from '../types/source'

/** Lists travel as JSON text. `pageIndex` and `index` mean the same, so do `pageLimit` and `limit`. */
interface Paging {
  pageIndex?: number
  pageLimit?: number
  index?: number
  limit?: number
}

export interface GoodsQuery extends Paging {
  keyword?: string | null
  storeCode?: string
  merchantCode?: string
  /** Play types. */
  typeCodes?: string | null
  excludedTypeCodes?: string
  /** Goods kinds. */
  productTypeCode?: string
  productTypeCodes?: string
  excludedProductTypeCodes?: string
  /** A list of industries; a parent stands for all below it, and `merchant` for all. */
  tagCodes?: string | null
  /** One of the store's own categories; 0 for goods without one. */
  categoryCode?: string | number | null
  addressType?: 'user' | 'merchant'
  sortType?: string
  sortOrder?: 'asc' | 'desc'
  lng?: number | null
  lat?: number | null
  locationCityId?: number | string | null
}

export interface StoreGoodsQuery extends GoodsQuery {
  statuses?: string
  draft?: number
  productCode?: string
  /** One status, or the JSON text of a list. */
  productStatus?: number | string
  productStatuses?: string
  productStoreCode?: string
  productStoreCodeExc?: string
  userId?: string
  sourceType?: string
  /** 1: goods whose source has changed its price. */
  priceChanged?: number
  /** 1: goods whose source has changed its stock. */
  stockChanged?: number
}

export interface SourceQuery extends Paging {
  keyword?: string | null
  storeCode?: string
  merchantCode?: string
  statuses?: string
  typeCodes?: string
  sourceTypes?: string
  tagCodes?: string | null
  categoryCode?: string | number | null
  draft?: number
  hidden?: number
  /** Only the sources that use this freight template. */
  logistictempCode?: string
  /** 1: offered to agents. */
  isChannel?: number
  agentCode?: string
  sortType?: string
  sortOrder?: 'asc' | 'desc'
}

/** An enterprise's own categories, with how many of the goods asked for each holds. */
export interface CategoryList {
  typeList?: { code: string; name: string; count: number }[]
  allCount: number
  /** Goods without a category. */
  otherCount: number
}

const attend = (path: string) => post(path, (eventCode: string) => ({ eventCode }), givesNothing)

export const goodsCalls = {
  /** Goods of all enterprises. */
  eventFastPage: get(`${ORDER_URL}/fastevent/homePage`, params<GoodsQuery>, givesPage<GoodsEvent>),
  /** Goods that the platform recommends. */
  recommend_event_page: get(
    `${ORDER_URL}/fastevent/recommendPage`,
    params<GoodsQuery & { recommendType?: string }>,
    givesPage<GoodsEvent>,
  ),
  /** Goods on sale of one store, as its visitors see them. */
  eventFastHomePage: get(`${ORDER_URL}/fastevent/storePage`, params<GoodsQuery>, givesPage<GoodsEvent>),
  /** Goods of a store in every state, for those who manage them. */
  eventStorePage: get(`${ORDER_URL}/event/storePage`, params<StoreGoodsQuery>, givesPage<GoodsEvent>),
  internalRewardEventPage: get(
    `${ORDER_URL}/event/inrewardPage`,
    params<StoreGoodsQuery>,
    givesPage<GoodsEvent>,
  ),
  eventType_eventTypeListget: get(
    `${ORDER_URL}/eventType/eventTypeList`,
    params<StoreGoodsQuery & { countEvent?: number; excludeEmpty?: number }>,
    gives<CategoryList>,
  ),
  getEventProductInfo: get(
    `${ORDER_URL}/event/info`,
    (eventCode: string) => ({ eventCode }),
    gives<GoodsEvent>,
  ),
  originalEvent_attend: attend(`${ORDER_URL}/originalEvent/attend`),
  rebateEvent_attend: attend(`${ORDER_URL}/rebateEvent/attend`),
  inRewardEvent_attend: attend(`${ORDER_URL}/inRewardEvent/attend`),
  productPage: get(`${ORDER_URL}/product/page`, params<SourceQuery>, givesPage<SourceRecord>),
  productSpecList: get(
    `${ORDER_URL}/product/specList`,
    (productCode: string) => ({ productCode }),
    givesList<ProductSpecGroup>,
  ),
  /** Ends every agency between an agent and a store. */
  productAgentCancelAll: post(
    `${ORDER_URL}/productAgent/cancelAll`,
    params<{ agentCode: string; storeCode: string }>,
    givesNothing,
  ),
  logisics_detail_info: get(
    `${ORDER_URL}/logistics/template/info`,
    (code: string) => ({ code }),
    gives<FreightTemplate & ProductFreight>,
  ),
}
