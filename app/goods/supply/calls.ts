import { get, givesNothing, givesOrNull, givesPage, ORDER_URL, params, post } from '../../core/call'
import type { Flag } from '../../core/types/basics'
import type { GoodsEvent } from '../../core/types/goods'
import type { GoodsKind } from '../../core/types/source'

/**
 * What creating and editing a source both send. Lists and records are JSON text, money fen, weights grams.
 */
export interface SourceFields {
  name: string
  description: string
  tagCode: string
  tagName: string
  fileJson: string
  skus: string
  typeCode: GoodsKind
  returnAble: Flag
  autoAgent: Flag
  hidden: Flag
  isLockSku: Flag
  isLockInrewardBonus: Flag
  /** `[0]` removes all categories. An edit without this field keeps them. */
  categoryCodes?: string
  /** Without it the goods ship free: an edit that leaves it out removes the template. */
  logistictempCode?: string | null
  autoFinishTime?: number
  /** The deadline of a deposit: "YYYY-MM-DD HH:mm:00". */
  endTime?: string
}

export interface NewSourceRequest extends SourceFields {
  storeCode: string
  sourceType: 'self_sell' | 'agent'
  draft: Flag
  address?: string
  lng?: number
  lat?: number
}

export interface SourceInfoRequest extends SourceFields {
  productCode: string
  unit?: string
  delayHours?: number
}

export interface SourceSkusRequest {
  productCode: string
  skus: string
}

/** An agent of a source, with its goods on it. */
export interface AgentEvents {
  agentCode: string
  agentName: string
  agentUrls: string[]
  storeUrls: string[]
  productCode: string
  events: GoodsEvent[]
}

interface AgentEventQuery {
  pageIndex: number
  pageLimit: number
  productCode: string
  sourceType: 'agent'
  /** Statuses of the goods. */
  statuses: string
  storeCodeExc: string
  typeCodes: string
}

export const supplyCalls = {
  productNew: post(`${ORDER_URL}/product/new`, params<NewSourceRequest>, givesOrNull<{ code: string }>),
  /** An edit sends these three together; their order does not matter. */
  updateProductInfo: post(`${ORDER_URL}/product/updateInfo`, params<SourceInfoRequest>, givesNothing),
  updateProductStock: post(`${ORDER_URL}/product/updateStock`, params<SourceSkusRequest>, givesNothing),
  updateProductPrice: post(`${ORDER_URL}/product/updatePrice`, params<SourceSkusRequest>, givesNothing),
  /** Offers a warehouse record to agents, at suggested prices. */
  updateProductSelfToAgent: post(
    `${ORDER_URL}/product/selfToAgent`,
    params<SourceSkusRequest & { autoAgent: Flag; returnAble: Flag }>,
    givesNothing,
  ),
  /** Takes a source back from the plaza, which ends its agencies. */
  updateProductAgentToSelf: post(
    `${ORDER_URL}/product/agentToSelf`,
    params<{ productCode: string }>,
    givesNothing,
  ),
  /** Deletes all of the sources in a JSON list, or none. */
  productsSelectCancel: post(
    `${ORDER_URL}/product/selectCancel`,
    (productCodes: string) => ({ productCodes }),
    givesNothing,
  ),
  getAgentEventPage: get(`${ORDER_URL}/event/agentPage`, params<AgentEventQuery>, givesPage<AgentEvents>),
}
