import { sorted } from '../core/filters'
import { piece, type World } from '../core/world'
import type { Person } from '../people/people'
import type { StoredGoods } from './store'

/** The industries of the goods that each person has looked at. */
const lookedAt = piece(() => new Map<string, Set<string>>())

export const noteBrowsing = (world: World, userId: string, tagCode: string): void => {
  lookedAt(world).set(userId, new Set(lookedAt(world).get(userId)).add(tagCode))
}

/** Goods of the industries that the viewer has looked at come first; otherwise the order stays. */
export const byInterest = (world: World, viewer: Person | null, all: StoredGoods[]): StoredGoods[] => {
  const industries = lookedAt(world).get(viewer?.id ?? '')
  return industries ? sorted(all, goods => Number(!industries.has(goods.tagCode))) : all
}
