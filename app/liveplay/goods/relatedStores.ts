import { d } from '../../core/state'
import type { RelatedStore } from '../../core/types/live'
import { liveApi, storeApi } from '../api'

export type Store = NonNullable<RelatedStore['merchant']>

/** The viewer's relations to the enterprise of a room. */
export interface Relations {
  /** The viewer's role in the enterprise, or -1. */
  role: number
  stores: RelatedStore[]
  selected: Store | null
}

export const NO_RELATIONS: Relations = { role: -1, stores: [], selected: null }

/** Puts the viewer's own enterprises first, in reverse order. Selects the first enterprise that has goods. */
export const arrangeStores = (found: RelatedStore[], userId: string): Omit<Relations, 'role'> => {
  const isOwn = ({ merchant }: RelatedStore) => merchant?.userId === userId
  const stores = [...found.filter(isOwn).reverse(), ...found.filter(one => !isOwn(one))]
  return { stores, selected: stores.find(one => one.merchant && one.eventNum)?.merchant ?? null }
}

/** Loads the viewer's relations to an enterprise. Calls that fail leave their fields out. */
export const loadRelations = async (storeCode: string): Promise<Partial<Relations>> => {
  const userId = d.user?.id
  if (!userId) return NO_RELATIONS
  const [staff, stores] = await Promise.all([
    storeApi.clerk_apply_check_status(storeCode, userId),
    liveApi.getProduct_agent_relationstorelist({ userId, storeCode }),
  ])
  return {
    ...(staff.success && { role: staff.data }),
    ...(stores.success && arrangeStores(stores.data, userId)),
  }
}
