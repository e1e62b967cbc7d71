import { get, gives, givesNothing, givesPage, ORDER_URL, params, post } from '../core/call'
import type { CategoryList } from '../core/calls/goods'
import type { CategoryKind } from '../core/types/category'
import type { ChargeType, FreightTemplate } from '../core/types/freight'

const cancel = (path: string) => post(path, (eventCode: string) => ({ eventCode }), givesNothing)

/** What a seller does with goods. */
export const shelfCalls = {
  /** 1 puts the goods on the shelf, 2 takes them off. */
  eventUpdateStatus: post(
    `${ORDER_URL}/event/updateStatus`,
    (code: string, status: 1 | 2) => ({ code, status }),
    givesNothing,
  ),
  originalEventCancel: cancel(`${ORDER_URL}/originalEvent/cancel`),
  rebateEventCancel: cancel(`${ORDER_URL}/rebateEvent/cancel`),
  inrewardEventCancel: cancel(`${ORDER_URL}/inRewardEvent/cancel`),
  rewardEventCancel: cancel(`${ORDER_URL}/rewardEvent/cancel`),
  discountEventCancel: cancel(`${ORDER_URL}/discountEvent/cancel`),
  /** The seller has seen that the goods have ended. */
  eventUpdateTimeOutReaded: post(
    `${ORDER_URL}/event/timeoutReaded`,
    (code: string) => ({ code }),
    givesNothing,
    'reads',
  ),
  /** The agent has seen that the source has changed: for one goods, or for a list of them as JSON text. */
  setPriceChangedReaded: post(
    `${ORDER_URL}/onshelf/priceChangedReaded`,
    params<{ onshelfCode?: string; onshelfCodes?: string }>,
    givesNothing,
    'reads',
  ),
}

export const categoryCalls = {
  eventType_get: get(
    `${ORDER_URL}/eventType/list`,
    params<{ storeCode: string; type: CategoryKind }>,
    gives<CategoryList>,
  ),
  eventType_add: post(
    `${ORDER_URL}/eventType/add`,
    params<{ name: string; storeCode: string; type: CategoryKind }>,
    givesNothing,
  ),
  /** Each entry of `codeArray` is itself the JSON text of a list of codes. */
  eventType_del: post(
    `${ORDER_URL}/eventType/del`,
    ({ storeCode, codeArray }: { storeCode: string; codeArray: string[] }) => ({
      storeCode,
      codeArray: JSON.stringify(codeArray),
    }),
    givesNothing,
  ),
}

/** A template as it is saved: the three lists are JSON text. */
export interface TemplateRequest {
  name: string
  chargeType: ChargeType
  sourceAddress: string
  sourceProvinceCode: string
  sourceCityCode: string
  sourceAreaCode: string
  freeShippAreaList: string
  payAreaList: string
  notlogisticAreaList: string
}

export const freightCalls = {
  logisticstemplatepage: get(
    `${ORDER_URL}/logistics/template/page`,
    (pageIndex: number, merchantCode: string) => ({ pageIndex, merchantCode }),
    givesPage<FreightTemplate>,
  ),
  logisticstemplateadd: post(
    `${ORDER_URL}/logistics/template/add`,
    params<TemplateRequest & { storeCode: string }>,
    givesNothing,
  ),
  logisticstemplateupdate: post(
    `${ORDER_URL}/logistics/template/update`,
    params<TemplateRequest & { code: string }>,
    givesNothing,
  ),
  /** How many sources use the template. */
  logisics_before_delete: get(
    `${ORDER_URL}/logistics/template/usage`,
    (code: string) => ({ code }),
    gives<number>,
  ),
  logisics_delete: post(`${ORDER_URL}/logistics/template/delete`, (code: string) => ({ code }), givesNothing),
}
