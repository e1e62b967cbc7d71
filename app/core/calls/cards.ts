import { get, gives, givesOrNull } from '../call'
import type { ClerkCard, ClerkRole } from '../types/card'

export const cardCalls = {
  /** "-1": the card was deleted. */
  clerk_info: get('/cloud/clerk/info', (id: string) => ({ id }), gives<ClerkCard | '-1'>),
  /** The user's own card in an enterprise. */
  get_clerk_mine_info: get(
    '/cloud/clerk/mine/info',
    (merchantCode: string) => ({ merchantCode }),
    givesOrNull<ClerkCard>,
  ),
  clerk_mine_list: get(
    '/cloud/clerk/mine/list',
    (skip: number, limit: number, filter: string) => ({ skip, limit, filter }),
    gives<ClerkCard[]>,
  ),
  /** -1 for whoever holds no card of the enterprise. */
  clerk_apply_check_status: get(
    '/order/biz/user/merchant/clerk/status',
    (merchantCode: string, userId: string) => ({ merchantCode, userId }),
    gives<ClerkRole | -1>,
  ),
  im_clerk_list: get(
    '/cloud/clerk/im/list',
    (skip: number, limit: number, filter: string, merchantCode: string) => ({
      skip,
      limit,
      filter,
      merchantCode,
    }),
    gives<ClerkCard[]>,
  ),
}
