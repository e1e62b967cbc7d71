import { get, gives, givesNothing, givesOrNull, type Page, params, post } from '../call'
import type { AgencyDecision, AgencyShop, AgentLevelInfo, ProductAgent } from '../types/agency'
import type { Category } from '../types/category'

/** Lists travel as JSON text. */
export interface AgencyQuery {
  pageIndex?: number
  pageLimit?: number
  agentCode?: string | null
  /** The brand. */
  storeCode?: string
  productCode?: string
  statuses?: string | null
  productStatuses?: string
  sourceTypes?: string
  /** Industries of the sources. */
  tagCodes?: string | null
  keyword?: string | null
  /** 0 leaves out the enterprise's own sources. */
  self?: number
  /** 1 also lists the agencies that have been published as goods. */
  withPublished?: number
}

/** An agent and a brand. */
export interface Relation {
  agentCode: string
  storeCode: string
}

export const agencyCalls = {
  /** The applications that a brand has received. */
  productAgentPage: get('/order/productAgent/page', params<AgencyQuery>, gives<Page<ProductAgent>>),
  /** A brand's agents: one record for each agent enterprise, with the orders of all its records. */
  productAgentStorePage: get('/order/productAgent/storePage', params<AgencyQuery>, gives<Page<ProductAgent>>),
  /** An agent's own records, without the accepted ones that it has published as goods. */
  productAgentMyPage: get('/order/productAgent/myPage', params<AgencyQuery>, gives<Page<ProductAgent>>),
  /** The brands with which an agent has open applications or agencies. */
  productAgentShopPage: get('/order/productAgent/shopPage', params<AgencyQuery>, gives<Page<AgencyShop>>),
  /** The industries among an agent's own records. */
  eventType_agentTagListget: get('/order/eventType/agentTagList', params<AgencyQuery>, gives<Category[]>),
  productAgentNew: post(
    '/order/productAgent/new',
    params<{ agentCode: string; productCode: string; storeCode: string; startTime: string; endTime: string }>,
    givesNothing,
  ),
  /** Applies for every source of a brand, and answers the applications that were new. */
  productAgentNewAll: post(
    '/order/productAgent/newAll',
    params<{ agentCode: string; storeCode: string }>,
    gives<ProductAgent[]>,
  ),
  productAgentSetStatus: post(
    '/order/productAgent/setStatus',
    params<{ productAgentCode?: string; productAgentCodes?: string; status: AgencyDecision | '2' | '3' }>,
    givesNothing,
  ),
  /** The agent withdraws one application, or leaves one agency. */
  productAgentCancelAgent: post(
    '/order/productAgent/cancelAgent',
    params<{ productAgentCode: string }>,
    givesNothing,
  ),
  /** An agent's brands: one record for each. */
  productAgentBrandPage: get('/order/productAgent/brandPage', params<AgencyQuery>, gives<Page<ProductAgent>>),
  /** Switch one-click agency on and off. */
  productAgentAllSave: post('/order/productAgent/allSave', params<Relation>, givesNothing),
  productAgentAllCancel: post('/order/productAgent/allCancel', params<Relation>, givesNothing),
  /** The brand ends one agent's agency of one source. */
  productAgentReject: post(
    '/order/productAgent/reject',
    params<{ agentCode: string; productCode: string }>,
    givesNothing,
  ),
  /** The brand ends every agency of one agent. */
  productAgentRejectAll: post(
    '/order/productAgent/rejectAll',
    params<Relation & { cancelAll: 1 }>,
    givesNothing,
  ),
  /** Of the applications that a brand has not seen: for how many sources, and from how many enterprises. */
  productAgentUnreadCount: get(
    '/order/productAgent/unreadCount',
    (storeCode: string) => ({ storeCode }),
    gives<{ productCount: number; agentCount: number }>,
  ),
  /** Marks the applications for a source as seen by its brand. */
  productAgentReaded: post(
    '/order/productAgent/readed',
    (productCode: string) => ({ productCode }),
    givesNothing,
  ),
  agent_level_info: get(
    '/order/productAgent/levelInfo',
    (merchantCode: string) => ({ merchantCode }),
    givesOrNull<AgentLevelInfo>,
  ),
  /** Marks the accepted agencies of an agent as seen. */
  updateIsDraftReaded: post('/order/productAgent/draftReaded', params<{ storeCode: string }>, givesNothing),
}
