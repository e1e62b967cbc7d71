import { get, gives, givesPage, params, REMOTE_URL } from '../call'
import type { Flag } from '../types/basics'
import type { Enterprise } from '../types/enterprise'
import type { NewsRecord } from '../types/news'

/** What an enterprise has for its visitors now. */
export interface MerchantStatus {
  /** Not 0 while the enterprise broadcasts. */
  live: number
  /** The live room asks for a password. */
  isPrivate: Flag
  /** It has goods on sale for everybody; for its partners. */
  event: boolean
  alltypesEvent: boolean
}

export interface NewsQuery {
  pageIndex?: number
  pageLimit?: number
  /** Joins the enterprise to each post. */
  setMerchant?: boolean
  hidden?: Flag
  searchValue?: string | null
  /** Industry of the enterprises. */
  tagCodeBig?: string | null
  type?: string | null
  scope?: string
  includePlatform?: boolean | number
  merchantCode?: string
}

/** Enterprises as their visitors see them. */
export const merchantCalls = {
  /** Takes the code of a store too. Staff learn in `reason` why their enterprise is taken down. */
  merchantInfo: get(
    `${REMOTE_URL}/merchant/info`,
    (merchantCode: string) => ({ merchantCode }),
    gives<Enterprise & { reason?: string }>,
  ),
  merchantStatus: get(
    `${REMOTE_URL}/merchant/status`,
    (merchantCode: string) => ({ merchantCode }),
    gives<MerchantStatus>,
  ),
  bizUserMerchantNewPage: get(`${REMOTE_URL}/merchant/news/page`, params<NewsQuery>, givesPage<NewsRecord>),
}
