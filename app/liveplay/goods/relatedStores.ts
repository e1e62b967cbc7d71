import { d } from '../../core/state'
import type { RelatedStore } from '../../core/types/live'
import { liveApi, storeApi } from '../api'

export type Store = NonNullable<RelatedStore['merchant']>

/** What a viewer has to do with the enterprise of a room. */
export interface Relations {
  /** His role in it, or -1. */
  staffApply: number
  relationStoreList: RelatedStore[]
  curSelectRelationStore: Store | null
}

export const NO_RELATIONS: Relations = { staffApply: -1, relationStoreList: [], curSelectRelationStore: null }

/** The viewer's own enterprises come first, the last of them at the very front. The first with goods is selected. */
export const arrangeStores = (stores: RelatedStore[], userId: string): Omit<Relations, 'staffApply'> => {
  const isOwn = ({ merchant }: RelatedStore) => merchant?.userId === userId
  const relationStoreList = [...stores.filter(isOwn).reverse(), ...stores.filter(one => !isOwn(one))]
  return {
    relationStoreList,
    curSelectRelationStore: relationStoreList.find(one => one.merchant && one.eventNum)?.merchant ?? null,
  }
}

/** What cannot be read is left out of the answer. */
export const loadRelations = async (storeCode: string): Promise<Partial<Relations>> => {
  const userId = d.user?.id
  if (!userId) return NO_RELATIONS
  const [staff, stores] = await Promise.all([
    storeApi.clerk_apply_check_status(storeCode, userId),
    liveApi.getProduct_agent_relationstorelist({ userId, storeCode }),
  ])
  return {
    ...(staff.success && { staffApply: staff.data }),
    ...(stores.success && arrangeStores(stores.data, userId)),
  }
}
