import { EXPIRED, ON_SHELF } from '../../app/core/types/source'
import { piece, type World } from '../core/world'
import { goodsStore, type StoredSource } from '../goods/store'
import { tellAgents } from './tellAgents'

/** By source, the function that calls off the notice of its end. */
const notices = piece(() => new Map<string, () => void>())

/** Lets the agents of a source hear when its time has passed. Called again after a change of `endTime`. */
export const watchEnd = (world: World, source: StoredSource): void => {
  const { code, endTime } = source
  notices(world).get(code)?.()
  const tellOfEnd = () => {
    if (source.status === ON_SHELF || source.status === EXPIRED) tellAgents(world, source, 'disableProduct')
  }
  notices(world).set(code, world.after(endTime + 1 - world.now(), tellOfEnd))
}

goodsStore.alsoSeed(({ sources }, world) => {
  for (const source of sources.values())
    if (source.sourceType === 'agent' && source.endTime > world.now()) watchEnd(world, source)
})
