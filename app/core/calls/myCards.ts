import { get, gives, givesOrNull, params } from '../call'
import type { ClerkCard } from '../types/card'

export const myCardCalls = {
  /** With a `filter` of null: all cards of the user, temporary ones included. */
  getClerkMineListByFilter: get(
    '/cloud/clerk/mine/listByFilter',
    params<{ filter: string | null }>,
    givesOrNull<ClerkCard[]>,
  ),
  /** How many people work in an enterprise. */
  clerk_user_count: get(
    '/cloud/clerk/user/count',
    (merchantCode: string) => ({ merchantCode }),
    gives<number>,
  ),
}
