import { AGENCY_ACCEPTED } from '../../app/core/types/agency'
import type { World } from '../core/world'
import { findEnterprise } from '../enterprises/enterprises'
import type { StoredSource } from '../goods/store'
import { tell } from '../push/tell'
import { agenciesOfSource } from './store'

/** Tells the agents of a source what has become of it. */
export const tellAgents = (
  world: World,
  { code, name }: StoredSource,
  kind: 'closeProduct' | 'disableProduct' | 'updateProductInfo',
  words?: { title: string; content: string },
): void => {
  for (const { agentCode } of agenciesOfSource(world, code, AGENCY_ACCEPTED))
    tell(world, findEnterprise(world, agentCode).userId, kind, { code, productCode: code, name }, words)
}
