import type { SourceQuery } from '../../app/core/calls/goods'
import type { Received } from '../core/answers'
import type { World } from '../core/world'
import { enterprises, findEnterprise } from '../enterprises/enterprises'
import type { Person } from '../people/people'
import { managesStock } from './access'
import { sourcesFor } from './sourceQuery'
import type { StoredSource } from './store'

const WITH_PRIVATE = '-1'

/** The public sources on the shelf, of enterprises in force. A branch can ask for its head store's private ones too. */
export const plazaSources = (
  world: World,
  visitor: Person | null,
  { hidden, ...query }: Received<SourceQuery>,
): StoredSource[] => {
  const asksAsBranch = hidden === WITH_PRIVATE && managesStock(world, visitor, query.agentCode)
  const headStore = asksAsBranch ? enterprises(world).get(query.agentCode ?? '')?.mainStoreCode : null
  return sourcesFor(world, { ...query, statuses: '[1]', draft: '0' }).filter(source => {
    const brand = findEnterprise(world, source.storeCode)
    return brand.status === 1 && !brand.hidden && (!source.hidden || source.storeCode === headStore)
  })
}
