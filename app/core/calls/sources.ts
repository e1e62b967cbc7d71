import { get, gives, givesNothing, givesOrNull, givesPage, ORDER_URL, params, post } from '../call'
import type { SourceRecord } from '../types/source'
import type { CategoryList, SourceQuery } from './goods'

export interface SourceCategoryQuery extends SourceQuery {
  countProduct?: number
  excludeEmpty?: number
  /** 1 counts only the sources that are offered to agents. */
  agency?: number
}

/** Pieces sold and agents won in the last 30 days; days until sending, and from there until delivery. */
export interface SourceSalesData {
  orderNum: number
  agentNum: number
  trackingTime: number
  receiveTime: number
}

const byCode = (productCode: string) => ({ productCode })

/** The sources of a warehouse. */
export const sourceCalls = {
  /** The sources of a store in every state, for those who manage them. */
  productStorePage: get(`${ORDER_URL}/product/storePage`, params<SourceQuery>, givesPage<SourceRecord>),
  product_info: get(`${ORDER_URL}/product/info`, byCode, givesOrNull<SourceRecord>),
  productSalesData: get(`${ORDER_URL}/product/salesData`, byCode, gives<SourceSalesData>),
  eventType_productTypeListget: get(
    `${ORDER_URL}/eventType/productTypeList`,
    params<SourceCategoryQuery>,
    gives<CategoryList>,
  ),
  setProductStatus: post(
    `${ORDER_URL}/product/setStatus`,
    params<{ productCode: string; status: 1 | 2 }>,
    givesNothing,
  ),
  productCancel: post(`${ORDER_URL}/product/cancel`, byCode, givesNothing),
}
