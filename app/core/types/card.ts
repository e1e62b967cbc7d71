import type { Flag } from './basics'
import type { Enterprise, EnterpriseType } from './enterprise'

export const SHARED_PARTNER = 0
export const BUSINESS_PARTNER = 1
export const MANAGEMENT = 2
/** What a person is in an enterprise. */
export type ClerkRole = typeof SHARED_PARTNER | typeof BUSINESS_PARTNER | typeof MANAGEMENT

/** The business card of one person in one enterprise. A platform may leave out whatever is empty. */
export interface ClerkCard {
  id: string
  /** Equal to `id`. Rows of lists have only this one. */
  clerkId: string
  userId: string
  userCode: string
  /** `temporary` for a card that belongs to no enterprise. */
  merchantCode: string
  role?: ClerkRole
  /** Who recruited the owner. */
  parentUserId?: string
  /** 1 normal, 0 invalid, 2 in review, -1 void. */
  status?: 1 | 0 | 2 | -1
  groupId?: string
  tagCode?: string
  tagName?: string

  name?: string
  position?: string
  phone?: string
  email?: string
  wx?: string
  qq?: string
  headimg?: string
  addr?: string
  company?: string
  signature?: string

  styleType?: 'business' | 'festival' | 'video' | 'placard' | 'default'
  styleId?: string
  clerkskinUrl?: string
  bgskinUrl?: string
  /** JSON texts. */
  layoutConfig?: string
  albumUrl?: string
  albumUrlList?: string
  voiceUrl?: string
  videoUrl?: string
  videoDesc?: string
  /** Ornament of a festival card. */
  pendantUrl?: string
  bgmUrl?: string
  boxUrl?: string
  imgUrl?: string
  blessing?: string

  /** The enterprise, as the platform fills it in. */
  merchantName?: string
  merchantShortName?: string
  merchantAddr?: string
  merchantBgUrls?: string[]
  merchantHeadimg?: string
  merchantType?: EnterpriseType
  merchantStatus?: Enterprise['status']
  merchantCertified?: Flag
  merchantUserId?: string
  mainMerchantCode?: string
  live?: Flag
  lookEachOther?: boolean
  ultimate?: string
  channel?: Flag
  merchantHidden?: string
  merchantFunRadar?: Flag
  branchCount?: number
  memberCount?: number
  isPrivate?: Flag
  /** Visitors of the card. */
  hot?: number
  /** How often it was shared. */
  shares?: number
}

/** A person as others meet him in chats. */
export interface ImUser {
  userId: string
  nickname: string
  headimg: string
  code: string
  merchantCode: string
  merchantName: string
  merchantType: string
  /** Phone numbers, separated by ",". */
  merchantPhone: string
}
