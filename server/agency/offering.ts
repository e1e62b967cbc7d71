import type { World } from '../core/world'
import { enterprises } from '../enterprises/enterprises'
import type { StoredSource } from '../goods/store'
import { tell } from '../push/tell'
import { applyByOneClick, isOfferedTo } from './lifecycle'
import { watchEnd } from './sourceEnds'
import { agentCodesOf, openAgency } from './store'

/** A brand's branches, and the enterprises that sell others of its sources. */
const sellersFor = (world: World, brand: string) => {
  const agents = agentCodesOf(world, brand)
  return [...enterprises(world).values()].filter(
    ({ code, mainStoreCode, status }) => status === 1 && (agents.includes(code) || mainStoreCode === brand),
  )
}

/** A source opens to agents. Those of the brand apply by one click, or hear that they can apply. */
export const offerToAgents = (
  world: World,
  source: StoredSource,
  kind: 'newProduct' | 'selfToAgentProduct',
): void => {
  watchEnd(world, source)
  applyByOneClick(world, source)
  const { code, name, storeCode } = source
  const news = { merchantCode: storeCode, code, productCode: code, name }
  for (const { code: agentCode, userId } of sellersFor(world, storeCode))
    if (isOfferedTo(world, source, agentCode) && !openAgency(world, agentCode, code))
      tell(world, userId, kind, news)
}
