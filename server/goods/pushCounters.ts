import type { World } from '../core/world'
import { findEnterprise } from '../enterprises/enterprises'
import { unreadCounts } from '../messages/endpoints'
import { people } from '../people/people'
import { tell } from '../push/tell'

/** Sends the owners of these enterprises their counters, after goods, sources or agencies have changed. */
export const pushCounters = (world: World, ...merchantCodes: string[]): void => {
  for (const code of new Set(merchantCodes)) {
    const owner = people(world).get(findEnterprise(world, code).userId)
    if (owner) tell(world, owner.id, 'msgTips', unreadCounts(world, owner))
  }
}
