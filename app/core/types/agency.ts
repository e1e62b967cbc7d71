import type { Enterprise } from './enterprise'
import type { SourceRecord } from './source'

export const AGENCY_ENDED = 0
export const AGENCY_WAITING = 1
export const AGENCY_ACCEPTED = 2
export const AGENCY_REJECTED = 3
export type AgencyDecision = typeof AGENCY_ACCEPTED | typeof AGENCY_REJECTED
export type AgencyStatus = typeof AGENCY_ENDED | typeof AGENCY_WAITING | AgencyDecision

/** The result code for an agent that already has as many brands as its level allows. */
export const AGENT_LEVEL_ERROR = 'agent_level_error'

/** An agency: binds an agent enterprise to one source of a brand. */
export interface ProductAgent {
  code: string
  agentCode: string
  /** The brand. */
  storeCode: string
  productCode: string
  status: AgencyStatus
  /** The platform applies for the brand's new sources on the agent's behalf. */
  agentAll?: boolean | number
  /** Name and description of the source. */
  name: string
  description: string
  agent: Enterprise
  store: Enterprise
  product: SourceRecord
  /** Orders that the agent has sold of this source. */
  orderNum: number
  /** YYYY-MM-DD HH:mm:ss. */
  startTime: string
  endTime: string
}

/** An agent's applications to one brand, summed up. */
export interface AgencyShop {
  storeCode: string
  store: Enterprise
  /** Accepted, and not yet published as goods. */
  acceptNum: number
  waittingNum: number
  /** One of the sources, which stands for all. */
  product: SourceRecord
}

export interface AgentLevelInfo {
  /** Fen that raising the cap costs. */
  fee: number
  /** How many brands the enterprise may be an agent of. */
  maxAgent: number
}
