/*
 * Works out the counters of a user's own enterprise by filtering a few lists by status and draft:
 * the goods it sells itself, the goods it sells as an agent, its sources, and the agencies. The
 * agencies are read from both sides, as the agent who applied and as the brand that is asked.
 */
import { AGENCY_ACCEPTED, AGENCY_WAITING } from '../../app/core/types/agency'
import type { MessageCounters } from '../../app/core/types/counters'
import { IN_REVIEW, OFF_SHELF, ON_SHELF, TAKEN_DOWN } from '../../app/core/types/source'
import { agencies, isPublished } from '../agency/store'
import type { World } from '../core/world'
import { enterpriseOwnedBy } from '../enterprises/enterprises'
import { goodsInStates } from './query'
import { sourcesFor } from './sourceQuery'
import { findSource } from './store'

/**
 * Goods taken down count in the same tabs as goods that are off the shelf.
 */
const OFF = [OFF_SHELF, TAKEN_DOWN]

/**
 * Without a draft argument each record is compared with its own value, so drafts and published
 * ones both count.
 */
const count = (records: { status: number; draft: number }[], statuses: number[], draft?: number) =>
  records.filter(one => statuses.includes(one.status) && one.draft === (draft ?? one.draft)).length

/** The rows in each tab of the own enterprise's goods, agencies and sources. */
export const goodsCounters = (world: World, userId: string): Partial<MessageCounters> => {
  const { code: storeCode, status } = enterpriseOwnedBy(world, userId) ?? {}
  // No enterprise, or one whose status is 0, gives no counters at all rather than zeros.
  if (!storeCode || !status) return {}
  const own = goodsInStates(world, { storeCode, sourceType: 'self_sell' })
  const asAgent = goodsInStates(world, { storeCode, sourceType: 'agent' })
  const sources = sourcesFor(world, { storeCode, isChannel: '1' })
  // Drops agencies whose source has another status, such as in review or deleted, so they count on
  // neither side.
  const listed = [...agencies(world).values()].filter(({ productCode }) =>
    [ON_SHELF, ...OFF].includes(findSource(world, productCode).status),
  )
  const applied = listed.filter(one => one.agentCode === storeCode)
  // The draft flag separates tabs of equal status: own goods off the shelf count as unpublished
  // with draft 1 and as off the shelf with 0. Goods in review have a counter of their own when
  // self-sold, but join the off-shelf ones when sold as an agent.
  return {
    publishedEventCount: count(own, [ON_SHELF], 0),
    offShelfEventCount: count(own, OFF, 0),
    unpublishedEventCount: count(own, OFF, 1),
    selfSellingWaitingEventCount: count(own, [IN_REVIEW], 0),
    onShelfEventCount: count(asAgent, [ON_SHELF]),
    offShelfByAgentEventCount: count(asAgent, [...OFF, IN_REVIEW]),
    waitingEventCount: applied.filter(one => one.status === AGENCY_WAITING).length,
    waitingReleaseEventCount: applied.filter(
      one => one.status === AGENCY_ACCEPTED && !one.isSeenByAgent && !isPublished(world, one),
    ).length,
    publishedProductCount: count(sources, [ON_SHELF], 0),
    offShelfProductCount: count(sources, OFF, 0),
    unpublishedProductCount: count(sources, [ON_SHELF, ...OFF], 1),
    agentCount: listed.filter(
      one => one.storeCode === storeCode && one.status === AGENCY_WAITING && !one.isSeenByBrand,
    ).length,
  }
}
