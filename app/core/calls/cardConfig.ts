import { get, gives, givesNothing, type Page, params, post } from '../call'
import type { ClerkCard } from '../types/card'

/** An enterprise in which the user holds a card, beside his leading card. */
export interface RelatableEnterprise {
  merchantCode: string
  merchantName: string
  position: string
  addr: string
  isRelated: boolean
}

/** `merchantCodes` is the JSON text of a list. */
interface Relation {
  merchantCodes: string
  leaderClerkId: string
  userId?: string
}

export const POSITION_EDIT = 'clerk.position.edit'

export const cardConfigCalls = {
  /** The cards that a person has related to his card in an enterprise, that card included. */
  getClerkList: get(
    '/cloud/group/getClerkList',
    params<{ limit: number; index: number; merchantCode: string; userId: string }>,
    gives<Page<ClerkCard>>,
  ),
  getMerchantListOfClerk: get(
    '/cloud/group/getClerkMerchant',
    params<{ limit: number; index: number; userId?: string; searchValue?: string; leaderClerkId: string }>,
    gives<Page<RelatableEnterprise>>,
  ),
  updateRelateMerchantListOfClerk: post(
    '/cloud/group/add',
    params<Relation & { type: 'common' }>,
    givesNothing,
  ),
  delectMerchantOfClerk: post('/cloud/group/deleteByMerchantCodes', params<Relation>, givesNothing),
  /** Changes the `items` (name, location) of the user's own enterprise of that type. */
  editByType: post(
    '/remote/biz/user/merchant/editByType',
    params<{
      merchantType: string
      items: string
      name: string
      lng?: number | null
      lat?: number | null
      addr: string
    }>,
    givesNothing,
  ),
  bizMerchantConfigValueSet: post(
    '/remote/biz/merchant/config/value/set',
    params<{ merchantCode: string; type: string; code: string; value: string | number }>,
    givesNothing,
  ),
}
