import { CLOUD_URL, get, gives, givesList, givesOrNull, ORDER_URL } from '../call'
import type { ClerkCard, ClerkRole } from '../types/card'

export const cardCalls = {
  /** "-1": the card was deleted. */
  clerk_info: get(`${CLOUD_URL}/info`, (id: string) => ({ id }), gives<ClerkCard | '-1'>),
  /** The user's own card in an enterprise. */
  get_clerk_mine_info: get(
    `${CLOUD_URL}/mine/info`,
    (merchantCode: string) => ({ merchantCode }),
    givesOrNull<ClerkCard>,
  ),
  clerk_mine_list: get(
    `${CLOUD_URL}/mine/list`,
    (skip: number, limit: number, filter: string) => ({ skip, limit, filter }),
    givesList<ClerkCard>,
  ),
  /** -1 for whoever holds no card of the enterprise. */
  clerk_apply_check_status: get(
    `${ORDER_URL}/biz/user/merchant/clerk/status`,
    (merchantCode: string, userId: string) => ({ merchantCode, userId }),
    gives<ClerkRole | -1>,
  ),
  /** The card of one person in an enterprise. */
  merchantClerkGetClerkInfo: get(
    `${ORDER_URL}/biz/user/merchant/clerk/getClerkInfo`,
    (userId: string, merchantCode: string) => ({ userId, merchantCode }),
    gives<ClerkCard>,
  ),
  im_clerk_list: get(
    `${CLOUD_URL}/im/list`,
    (skip: number, limit: number, filter: string, merchantCode: string) => ({
      skip,
      limit,
      filter,
      merchantCode,
    }),
    givesList<ClerkCard>,
  ),
}
