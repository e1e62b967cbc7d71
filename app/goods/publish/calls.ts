import {
  get,
  givesList,
  givesNothing,
  givesOrNull,
  ORDER_URL,
  params,
  post,
  REMOTE_URL,
} from '../../core/call'
import type { PickupAddressRecord } from '../../core/types/address'
import type { Flag, Time } from '../../core/types/basics'
import type { SpecCatalogueEntry } from '../../core/types/sku'
import type { GoodsKind } from '../../core/types/source'

/** What publishing and editing both send. Lists and records are JSON text, times "YYYY-MM-DD HH:mm:00". */
export interface GoodsFields {
  title: string
  description: string
  tagCode: string
  tagName: string
  /** `GoodsMedia` as JSON text. */
  eventFileJson: string
  returnAble: Flag
  /** Days until an order for the store is written off by itself. */
  autoFinishTime?: number
  categoryCodes?: string
  /** A list of `SkuEntry` as JSON text. */
  skus: string
  address?: string
  lng?: number
  lat?: number
}

/** New goods: on the source that `productCode` names, else on one that is made for them. */
export interface GoodsEventRequest extends GoodsFields, Partial<PickupAddressRecord> {
  productCode?: string
  storeCode: string
  draft: Flag
  productFileJson: string
  startTime: string
  endTime: string
  autoDrawback: 1
  numPerUser: 0
  productTypeCode: GoodsKind
  addressType: 'user' | 'merchant' | 'none'
  /** Without it new delivered goods ship free; a named source keeps its template, and loses it with "". */
  logistictempCode?: string
  productCategoryCodes?: string
}

export interface GoodsEditRequest extends GoodsFields {
  eventCode: string
  /** Without it the deadline stays as it is. */
  endTime?: string
}

/** One change of the factory price (fen) or of the stock of one SKU. */
export interface SkuLogEntry {
  productCode: string
  properties: string
  productSku: { name: string }
  fieldName: string
  valueFrom: number | string
  valueTo: number | string
  createdTime: Time
}

/** The result code of goods that were published, but that the enterprise has bought no public traffic for. */
export const NO_PUBLIC_TRAFFIC = 'no_sp'

/** What the user reads after goods or a source have been stored. */
export const storedText = (
  { resultCode, message }: { resultCode: string; message: string },
  draft: Flag,
  published: string,
  drafted = '草稿已存入“未发布”，点“更多”可上架',
): string => {
  if (draft) return drafted
  return resultCode === NO_PUBLIC_TRAFFIC ? message : published
}

const publish = (path: string) => post(path, params<GoodsEventRequest>, givesOrNull<{ code: string }>)

export const publishCalls = {
  newSkuOriginalEvent: publish(`${ORDER_URL}/originalevent/newSkuEvent`),
  newSkuRebateEvent: publish(`${ORDER_URL}/rebateevent/newSkuEvent`),
  newSkuInternalRewardEvent: publish(`${ORDER_URL}/internalrewardevent/newSkuEvent`),
  newSkuAgentOriginalEvent: publish(`${ORDER_URL}/originalevent/newSkuAgentEvent`),
  newSkuAgentRebateEvent: publish(`${ORDER_URL}/rebateevent/newSkuAgentEvent`),
  newAgentSkuInternalRewardEvent: publish(`${ORDER_URL}/internalrewardevent/newSkuAgentEvent`),
  addOriginalSku: publish(`${ORDER_URL}/originalevent/newSkuEventNotCharge`),
  addRebateSku: publish(`${ORDER_URL}/rebateevent/newSkuEventNotCharge`),
  addInternalSku: publish(`${ORDER_URL}/internalrewardevent/newSkuEventNotCharge`),
  /** The specifications that SKUs can be built from; the first eight are the common ones. */
  specList: get(`${ORDER_URL}/spec/list`, () => ({}), givesList<SpecCatalogueEntry>),
}

export const editCalls = {
  updateProductInfo: post(
    `${ORDER_URL}/productevent/updateEventInfo`,
    params<GoodsEditRequest>,
    givesNothing,
  ),
  /** Gives a source another freight template, or none with an empty code, and its SKUs the weights for it. */
  updateLogisticTemp: post(
    `${ORDER_URL}/product/updateLogisticTemp`,
    params<{ productCode: string; logistictempCode: string; skus: string }>,
    givesNothing,
  ),
  /** How a source's prices and stock have changed since the seller has last seen it, oldest first. */
  getSkulogOnshelfList: get(
    `${ORDER_URL}/skulog/onshelfList`,
    params<{ storeCode: string; productCode: string; priceChanged: Flag; stockChanged: Flag }>,
    givesList<SkuLogEntry>,
  ),
}

export const pickupCalls = {
  merchant_address_select: get(
    `${REMOTE_URL}/merchant/address/select`,
    (merchantCode: string) => ({ merchantCode }),
    givesOrNull<PickupAddressRecord>,
  ),
  merchant_address_save: post(
    `${REMOTE_URL}/merchant/address/save`,
    params<Partial<PickupAddressRecord> & { merchantCode?: string; addressStr?: string }>,
    givesNothing,
  ),
}
