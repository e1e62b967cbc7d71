import { get, gives, givesList, givesNothing, givesOrNull, givesPage, ORDER_URL, params, post } from '../call'
import type { AgencyDecision, AgencyShop, AgentLevelInfo, ProductAgent } from '../types/agency'
import type { Category } from '../types/category'

/** Lists travel as JSON text. */
export interface AgencyQuery {
  pageIndex?: number
  pageLimit?: number
  agentCode?: string | null
  /** Store code of the brand. */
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

/** The store codes of an agent and of a brand. */
export interface Relation {
  agentCode: string
  storeCode: string
}

export const agencyCalls = {
  /** The applications that a brand has received. */
  productAgentPage: get(`${ORDER_URL}/productAgent/page`, params<AgencyQuery>, givesPage<ProductAgent>),
  /** A brand's agents: one record for each agent enterprise, with the orders of all its records. */
  productAgentStorePage: get(
    `${ORDER_URL}/productAgent/storePage`,
    params<AgencyQuery>,
    givesPage<ProductAgent>,
  ),
  /** An agent's own records, without the accepted ones that it has published as goods. */
  productAgentMyPage: get(`${ORDER_URL}/productAgent/myPage`, params<AgencyQuery>, givesPage<ProductAgent>),
  /** The brands with which an agent has open applications or agencies. */
  productAgentShopPage: get(`${ORDER_URL}/productAgent/shopPage`, params<AgencyQuery>, givesPage<AgencyShop>),
  /** The industries among an agent's own records. */
  eventType_agentTagListget: get(
    `${ORDER_URL}/eventType/agentTagList`,
    params<AgencyQuery>,
    givesList<Category>,
  ),
  productAgentNew: post(
    `${ORDER_URL}/productAgent/new`,
    params<{
      agentCode: string
      productCode: string
      storeCode: string
      /** When the source began to be valid, in local time and whole minutes: `2026-01-31 18:30:00`. */
      startTime: string
      /** When it ends, written alike. */
      endTime: string
    }>,
    givesNothing,
  ),
  /** Applies for every source of a brand, and answers the applications that were new. */
  productAgentNewAll: post(
    `${ORDER_URL}/productAgent/newAll`,
    params<{ agentCode: string; storeCode: string }>,
    givesList<ProductAgent>,
  ),
  productAgentSetStatus: post(
    `${ORDER_URL}/productAgent/setStatus`,
    params<{ productAgentCode?: string; productAgentCodes?: string; status: AgencyDecision | '2' | '3' }>,
    givesNothing,
  ),
  /** The agent withdraws one application, or leaves one agency. */
  productAgentCancelAgent: post(
    `${ORDER_URL}/productAgent/cancelAgent`,
    params<{ productAgentCode: string }>,
    givesNothing,
  ),
  /** An agent's brands: one record for each. */
  productAgentBrandPage: get(
    `${ORDER_URL}/productAgent/brandPage`,
    params<AgencyQuery>,
    givesPage<ProductAgent>,
  ),
  /** Switch one-click agency on and off. */
  productAgentAllSave: post(`${ORDER_URL}/productAgent/allSave`, params<Relation>, givesNothing),
  productAgentAllCancel: post(`${ORDER_URL}/productAgent/allCancel`, params<Relation>, givesNothing),
  /** The brand ends one agent's agency of one source. */
  productAgentReject: post(
    `${ORDER_URL}/productAgent/reject`,
    params<{ agentCode: string; productCode: string }>,
    givesNothing,
  ),
  /** The brand ends every agency of one agent. */
  productAgentRejectAll: post(
    `${ORDER_URL}/productAgent/rejectAll`,
    params<Relation & { cancelAll: 1 }>,
    givesNothing,
  ),
  /** Of the applications that a brand has not seen: for how many sources, and from how many enterprises. */
  productAgentUnreadCount: get(
    `${ORDER_URL}/productAgent/unreadCount`,
    (storeCode: string) => ({ storeCode }),
    gives<{ productCount: number; agentCount: number }>,
  ),
  /** Marks the applications for a source as seen by its brand. */
  productAgentReaded: post(
    `${ORDER_URL}/productAgent/readed`,
    (productCode: string) => ({ productCode }),
    givesNothing,
    'reads',
  ),
  agent_level_info: get(
    `${ORDER_URL}/productAgent/levelInfo`,
    (merchantCode: string) => ({ merchantCode }),
    givesOrNull<AgentLevelInfo>,
  ),
  /** Marks the accepted agencies of an agent as seen. */
  updateIsDraftReaded: post(
    `${ORDER_URL}/productAgent/draftReaded`,
    params<{ storeCode: string }>,
    givesNothing,
    'reads',
  ),
}
