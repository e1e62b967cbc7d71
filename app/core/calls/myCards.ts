import { CLOUD_URL, get, gives, givesOrNull, params } from '../call'
import type { ClerkCard } from '../types/card'

/** `pageIndex` counts from 0. */
interface CardSearch {
  orderBy: string
  role: string
  styleType: string
  tagCode: string
  keyword: string
  pageIndex: number
  pageSize: number
}

export const myCardCalls = {
  /** `filter` is an industry's code; with null come all cards of the user, temporary ones included. */
  getClerkMineListByFilter: get(
    `${CLOUD_URL}/mine/listByFilter`,
    params<{ filter?: string | null } & Partial<CardSearch>>,
    givesOrNull<ClerkCard[]>,
  ),
  /** How many people work in an enterprise. */
  clerk_user_count: get(
    `${CLOUD_URL}/user/count`,
    (merchantCode: string) => ({ merchantCode }),
    gives<number>,
  ),
}
