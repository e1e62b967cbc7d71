import type { ThingType } from '../../app/customerData/types'
import { OWNER, roleIn, STRANGER } from '../cards/staff'
import type { World } from '../core/world'
import { relateCustomer } from '../team/customerLinks'
import { recordDemoSales } from '../team/partners'
import { salesAt } from '../team/salesAt'
import { leadersOf } from './sharers'
import { ofEnterprise, thingOf } from './things'
import { type Visit, visits } from './visits'

/** A visit or a sale that came through somebody's code or card. */
export interface Lead {
  visitorId: string
  leaderId: string
  type: ThingType
  thingId: string
  client: string
  time: number
}

/** Links a visitor to the partners who led her. Only a sale or the enterprise binds her. */
export const linkVisitor = (world: World, visit: Visit): void => {
  const merchantCode = thingOf(world, visit)?.merchantCode
  if (!merchantCode) return
  for (const partnerId of leadersOf(world, visit)) {
    if ([OWNER, STRANGER].includes(roleIn(world, merchantCode, partnerId))) continue
    recordDemoSales(world)
    relateCustomer(world, { merchantCode, customerId: visit.visitorId, partnerId, createdTime: visit.time })
  }
}

/** Oldest first. */
export const leadsAt = (world: World, merchantCode: string): Lead[] => {
  const seen = ofEnterprise(world, visits(world), merchantCode).flatMap(visit => {
    const { visitorId, type, thingId, time, record } = visit
    return leadersOf(world, visit).map(leaderId => ({
      visitorId,
      leaderId,
      type,
      thingId,
      time,
      client: record.client ?? 'app',
    }))
  })
  const sold = salesAt(world, merchantCode).flatMap(
    ({ buyerId: visitorId, referrerId: leaderId, eventCode, time }): Lead[] =>
      leaderId && leaderId !== visitorId
        ? [{ visitorId, leaderId, type: 'order', thingId: eventCode, time, client: 'app' }]
        : [],
  )
  return [...seen, ...sold].sort((one, other) => one.time - other.time)
}

/** The first lead of each visitor, by her id. */
export const sourcesAt = (world: World, merchantCode: string): Map<string, Lead> =>
  new Map(
    leadsAt(world, merchantCode)
      .reverse()
      .map(lead => [lead.visitorId, lead]),
  )

/** The ids from the origin down to the visitor; empty when nobody led her. A circle ends before it repeats. */
export const chainOf = (sources: Map<string, Lead>, visitorId: string): string[] => {
  const chain = [visitorId]
  for (
    let lead = sources.get(visitorId);
    lead && !chain.includes(lead.leaderId);
    lead = sources.get(lead.leaderId)
  )
    chain.unshift(lead.leaderId)
  return chain.length > 1 ? chain : []
}
