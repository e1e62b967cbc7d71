import { goodsCalls } from '../core/calls/goods'
import { service } from '../core/service'
import { estateCalls } from './calls'

export const estateApi = service({ ...estateCalls, eventStorePage: goodsCalls.eventFastHomePage })

const { getEventProductInfo } = service({ getEventProductInfo: goodsCalls.getEventProductInfo })

const DETAIL_CALLS = new Map([
  ['original', estateApi.getGoodDetailOriginal],
  ['universalRebate', estateApi.getGoodDetailRebateevent],
  ['inreward', estateApi.getGoodDetailInternal],
])

/** Each play type has a service of its own. Openers that know none, or name the goods' kind, get the general one. */
export const getGoodDetail = (eventCode: string, typeCode = '') =>
  DETAIL_CALLS.get(typeCode)?.({ eventCode }) ?? getEventProductInfo(eventCode)
