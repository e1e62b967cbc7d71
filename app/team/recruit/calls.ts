import {
  CLOUD_URL,
  get,
  gives,
  givesList,
  givesNothing,
  givesOrNull,
  givesPage,
  params,
  post,
  REMOTE_URL,
} from '../../core/call'
import type { ClerkCard, ClerkRole } from '../../core/types/card'
import type { Enterprise } from '../../core/types/enterprise'

/** The advert by which an enterprise recruits partners. It has at most one. */
export interface StaffingAd {
  id: string
  merchantName: string
  description: string
  /** JSON text of a list of `{type: 'image' | 'text', value}`. */
  jsonUrl: string
  /** How many orders the enterprise has sold. */
  orderSum?: number
  createdTime?: number
  merchant?: Enterprise
}

export type AdvertFields = {
  description: string
  /** JSON texts: the list of pictures, and the list that comes back as `jsonUrl`. */
  fileUrls: string
  json: string
  userId: string
  merchantCode: string
  merchantName: string
}

export type SquareQuery = {
  skip: number
  limit: number
  filter: string
  orderByType: 'asc' | 'desc'
  tagCode?: string
  orderBy?: string
  orderby?: string
}

export const LONGEST_ADVERT = 100

const STAFFING = `${REMOTE_URL}/biz/merchant/staffing`

export const advertCalls = {
  biz_merchant_staffing_page_list: get(`${STAFFING}/list`, params<SquareQuery>, givesOrNull<StaffingAd[]>),
  biz_merchant_staffing_getBy_merchantCode: get(
    `${STAFFING}/byMerchant`,
    (merchantCode: string) => ({ merchantCode }),
    givesList<StaffingAd>,
  ),
  biz_merchant_staffing_add: post(`${STAFFING}/add`, params<AdvertFields>, givesNothing),
  biz_merchant_staffing_edit: post(`${STAFFING}/edit`, params<AdvertFields & { id: string }>, givesNothing),
  biz_merchant_staffing_delete: post(`${STAFFING}/delete`, (id: string) => ({ id }), givesNothing),
  /** Makes the mini-program code of an advert; answers the address of its picture. */
  wxmlQrcodeMapOther: get(
    `${REMOTE_URL}/wxml/qrcodeOther`,
    params<{ userId: string; merchantCode: string; width: number; scene: string; page: string }>,
    givesOrNull<string>,
  ),
}

export const APPLIED_FIELDS = ['name', 'position', 'phone', 'email', 'wx', 'qq', 'headimg'] as const

export type ClerkApplyRequest = Pick<
  ClerkCard,
  (typeof APPLIED_FIELDS)[number] | 'clerkskinUrl' | 'merchantCode' | 'company'
> & {
  styleType: 'business'
  addr?: string
  role: ClerkRole
  /** 1 after an invitation, which also sends `status` and `parentUserId`; else 2. */
  inviteStatus: 1 | 2
  status?: 1
  parentUserId?: string
}

export const applyCheck = { free: 0, partner: 1, pending: 2 } as const

const APPLY = `${CLOUD_URL}/apply`

export const applyCalls = {
  /** Answers one of `applyCheck`. */
  clerk_apply_check: get(`${APPLY}/check`, (merchantCode: string) => ({ merchantCode }), gives<number>),
  clerk_apply: post(`${APPLY}/add`, params<ClerkApplyRequest>, givesNothing),
  /** The enterprises to which one can apply. */
  clerk_apply_merchant_list: get(
    `${APPLY}/merchants`,
    params<{ filter: string; pageIndex: number; pageLimit: number }>,
    givesPage<Enterprise>,
  ),
}
