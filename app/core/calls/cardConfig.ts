import { CLOUD_URL, get, givesNothing, givesPage, params, post, REMOTE_URL } from '../call'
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
    `${CLOUD_URL}/group/getClerkList`,
    params<{ limit: number; index: number; merchantCode: string; userId: string }>,
    givesPage<ClerkCard>,
  ),
  getMerchantListOfClerk: get(
    `${CLOUD_URL}/group/getClerkMerchant`,
    params<{ limit: number; index: number; userId?: string; searchValue?: string; leaderClerkId: string }>,
    givesPage<RelatableEnterprise>,
  ),
  updateRelateMerchantListOfClerk: post(
    `${CLOUD_URL}/group/add`,
    params<Relation & { type: 'common' }>,
    givesNothing,
  ),
  delectMerchantOfClerk: post(`${CLOUD_URL}/group/deleteByMerchantCodes`, params<Relation>, givesNothing),
  /** Changes the `items` (name, location) of the user's own enterprise of that type. */
  editByType: post(
    `${REMOTE_URL}/biz/user/merchant/editByType`,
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
    `${REMOTE_URL}/biz/merchant/config/value/set`,
    params<{ merchantCode: string; type: string; code: string; value: string | number }>,
    givesNothing,
  ),
}
