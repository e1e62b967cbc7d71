/*
 * Lets brands and agents list, apply for, decide and end agencies. The brand's side needs the
 * `sources` right for its enterprise, the agent's side the stock right for his; handlers check
 * this before they change anything. Rules and notices of the life of an agency lie behind `apply`,
 * `decide`, `endAgencies` and `endRelation`, so the code here mostly finds the records, checks the
 * caller and shapes the answer. Marks of what was seen are set here, and the counters are pushed
 * after them.
 */
import { type AgencyQuery, agencyCalls } from '../../app/core/calls/agency'
import {
  AGENCY_ACCEPTED,
  AGENCY_REJECTED,
  AGENCY_WAITING,
  type AgencyDecision,
} from '../../app/core/types/agency'
import type { Category } from '../../app/core/types/category'
import { answers, type Received } from '../core/answers'
import type { Context } from '../core/context'
import type { Control } from '../core/control'
import { pageOf } from '../core/paging'
import { entryOf, listIn } from '../core/received'
import { refuse } from '../core/refusal'
import { findEnterprise } from '../enterprises/enterprises'
import { requireRight } from '../enterprises/roles'
import { requireStockRight } from '../goods/access'
import { pushCounters } from '../goods/pushCounters'
import { showSource } from '../goods/show'
import { sourcesFor } from '../goods/sourceQuery'
import { findSource } from '../goods/store'
import { capOf, LEVEL_FEE } from './levels'
import { apply, decide, endAgencies, endRelation, isOfferedTo } from './lifecycle'
import { agenciesFor, showAgency } from './show'
import {
  agenciesOfSource,
  findAgency,
  isOpen,
  isPublished,
  oneClickAgentsOf,
  openAgenciesOf,
  openAgency,
} from './store'

/**
 * The status is turned into text first, so 2 and "2" mean the same. Anything but 2 or 3 is
 * refused, which keeps callers from setting a waiting or ended status by this way.
 */
const decisionIn = (status: unknown): AgencyDecision =>
  entryOf<AgencyDecision>({ 2: AGENCY_ACCEPTED, 3: AGENCY_REJECTED }, String(status)) ?? refuse('状态不正确')

/**
 * Agencies whose goods are already published are left out unless the query asks for them with "1".
 * The list and its tags share this, so their counts agree.
 */
const ownRecords = ({ world, user }: Context, query: Received<AgencyQuery>) => {
  requireStockRight(world, user, query.agentCode)
  return agenciesFor(world, query).filter(
    agency => query.withPublished === '1' || !isPublished(world, agency),
  )
}

export const agencyEndpoints = answers(agencyCalls, {
  productAgentPage(query, { world, user }) {
    requireRight(world, user, query.storeCode, 'sources')
    return pageOf(agenciesFor(world, query), query, agency => showAgency(world, agency))
  },

  productAgentStorePage(query, { world, user }) {
    requireRight(world, user, query.storeCode, 'sources')
    const all = agenciesFor(world, query)
    // Pages run over agents, not agencies, so an agent appears once however many sources he sells.
    // The first agency lends its fields to the row and the orders are added up: 3 and 4 give 7.
    return pageOf([...new Set(all.map(one => one.agentCode))], query, agentCode => {
      const own = all.filter(one => one.agentCode === agentCode).map(one => showAgency(world, one))
      return { ...own[0], orderNum: own.reduce((sum, one) => sum + one.orderNum, 0) }
    })
  },

  productAgentMyPage: (query, context) =>
    pageOf(ownRecords(context, query), query, agency => showAgency(context.world, agency)),

  productAgentShopPage(query, { world, user }) {
    requireStockRight(world, user, query.agentCode)
    // Ended agencies are dropped before grouping, so a brand with nothing open does not appear,
    // and `own` has at least one entry for the product shown.
    const open = agenciesFor(world, query).filter(isOpen)
    return pageOf([...new Set(open.map(one => one.storeCode))], query, storeCode => {
      const own = open.filter(one => one.storeCode === storeCode)
      return {
        storeCode,
        store: findEnterprise(world, storeCode),
        acceptNum: own.filter(one => one.status === AGENCY_ACCEPTED && !isPublished(world, one)).length,
        waittingNum: own.filter(one => one.status === AGENCY_WAITING).length,
        product: showSource(world, findSource(world, own[0].productCode)),
      }
    })
  },

  eventType_agentTagListget(query, context) {
    const tags = new Map<string, Category>()
    for (const { productCode } of ownRecords(context, query)) {
      const { tagCode: code, tagName: name } = findSource(context.world, productCode)
      // Starts at 0 for a new tag: two sources with the same tag count 0 + 1, then 1 + 1 = 2.
      tags.set(code, { code, name, count: (tags.get(code)?.count ?? 0) + 1 })
    }
    return [...tags.values()]
  },

  productAgentNew({ agentCode = '', productCode }, { world, user }) {
    requireStockRight(world, user, agentCode)
    apply(world, agentCode, [findSource(world, productCode)])
    return null
  },

  productAgentNewAll({ agentCode = '', storeCode }, { world, user }) {
    requireStockRight(world, user, agentCode)
    // Sources not offered to this agent, or already open with him, are passed over silently. A
    // single application for such a source is refused instead, while repeating this call simply
    // files nothing.
    const sources = sourcesFor(world, { storeCode: findEnterprise(world, storeCode).code }).filter(
      source => isOfferedTo(world, source, agentCode) && !openAgency(world, agentCode, source.code),
    )
    return apply(world, agentCode, sources).map(agency => showAgency(world, agency))
  },

  productAgentSetStatus({ productAgentCode, productAgentCodes, status }, { world, user }) {
    // A list takes precedence over the single code. The set drops codes named twice, so no
    // application is decided two times in one call; an empty list is refused.
    const codes = new Set(listIn(productAgentCodes) ?? [productAgentCode])
    if (!codes.size) refuse('请选择代理')
    const applications = [...codes].map(code => findAgency(world, code))
    // The right is checked for the brand of each application before any is decided. A batch that
    // mixes in another brand's application therefore changes nothing.
    for (const { storeCode } of applications) requireRight(world, user, storeCode, 'sources')
    decide(world, applications, decisionIn(status))
    return null
  },

  productAgentCancelAgent({ productAgentCode }, { world, user }) {
    const agency = findAgency(world, productAgentCode)
    // The agent comes from the stored agency and not from the request, so only someone with rights
    // there can give it up.
    requireStockRight(world, user, agency.agentCode)
    if (!isOpen(agency)) refuse('该代理已结束', 'agency.ended')
    endAgencies(world, [agency], 'agent')
    return null
  },

  productAgentBrandPage(query, { world, user }) {
    requireStockRight(world, user, query.agentCode)
    const all = agenciesFor(world, query)
    // The counterpart of the list by agent: here each brand is one row, with the orders of its
    // agencies added up.
    return pageOf([...new Set(all.map(one => one.storeCode))], query, storeCode => {
      const own = all.filter(one => one.storeCode === storeCode).map(one => showAgency(world, one))
      return { ...own[0], orderNum: own.reduce((sum, one) => sum + one.orderNum, 0) }
    })
  },

  productAgentAllSave({ agentCode = '', storeCode }, context) {
    const { world, user } = context
    requireStockRight(world, user, agentCode)
    if (agentCode === storeCode) refuse('不能代理自己的货源', 'agency.own')
    // Only records the agent with the brand; no application is filed by this call. Taking the
    // agent out again likewise ends no agency here.
    oneClickAgentsOf(world, findEnterprise(world, storeCode).code).add(agentCode)
    context.message = '操作成功'
    return null
  },

  productAgentAllCancel({ agentCode = '', storeCode }, context) {
    const { world, user } = context
    requireStockRight(world, user, agentCode)
    oneClickAgentsOf(world, findEnterprise(world, storeCode).code).delete(agentCode)
    context.message = '操作成功'
    return null
  },

  productAgentReject({ agentCode = '', productCode }, { world, user }) {
    // The brand is read from the source itself, and the right is asked for that brand. The source
    // may have many agents, so the agent's code picks the one agency to end.
    const source = findSource(world, productCode)
    requireRight(world, user, source.storeCode, 'sources')
    const agency = openAgency(world, agentCode, source.code) ?? refuse('该代理已结束', 'agency.ended')
    endAgencies(world, [agency], 'store')
    return null
  },

  productAgentRejectAll({ agentCode = '', storeCode = '' }, { world, user }) {
    requireRight(world, user, storeCode, 'sources')
    endRelation(world, agentCode, storeCode, 'store')
    return null
  },

  productAgentUnreadCount({ storeCode }, { world, user }) {
    requireRight(world, user, storeCode, 'sources')
    // Sources and agents are counted separately, each once: one agent who applies for three
    // sources gives 3 products and 1 agent.
    const unread = agenciesFor(world, { storeCode, statuses: '[1]', productStatuses: '[1,2,4]' }).filter(
      one => !one.isSeenByBrand,
    )
    return {
      productCount: new Set(unread.map(one => one.productCode)).size,
      agentCount: new Set(unread.map(one => one.agentCode)).size,
    }
  },

  productAgentReaded({ productCode }, { world, user }) {
    const { code, storeCode } = findSource(world, productCode)
    requireRight(world, user, storeCode, 'sources')
    // Only waiting applications are marked, and before the counters are pushed, so the pushed
    // numbers already leave them out.
    for (const agency of agenciesOfSource(world, code, AGENCY_WAITING)) agency.isSeenByBrand = true
    pushCounters(world, storeCode)
    return null
  },

  agent_level_info({ merchantCode = '' }, { world, user }) {
    requireStockRight(world, user, merchantCode)
    return { fee: LEVEL_FEE, maxAgent: capOf(world, merchantCode) }
  },

  updateIsDraftReaded({ storeCode = '' }, { world, user }) {
    requireStockRight(world, user, storeCode)
    // The store code here is that of the agent. Waiting applications are skipped, so that a later
    // acceptance still counts as new to him.
    for (const agency of openAgenciesOf(world, storeCode))
      if (agency.status === AGENCY_ACCEPTED) agency.isSeenByAgent = true
    pushCounters(world, storeCode)
    return null
  },
})

export const agencyControls: Record<string, Control> = {
  /** {productAgentCode, status}: 2 accepts, 3 rejects. */
  agency({ productAgentCode, status }, world) {
    // Goes through the same `decide` as the endpoint, so an application already handled is refused
    // here too.
    decide(world, [findAgency(world, productAgentCode)], decisionIn(status))
  },
}
