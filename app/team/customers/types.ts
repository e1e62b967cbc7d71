import type { ClerkRole } from '../../core/types/card'

/** An enterprise of which the user is a partner. All money of these records is in fen. */
export interface RelatedEnterprise {
  id: string
  code: string
  name: string
  bg: string[]
  tagCode: string
  tagName: string
  onshelfStoreTagName?: string
  role: ClerkRole
  clerkName: string
  clerkId: string
  userId: string
  headimg: string
  /** How many customers he has there. */
  shareNum: number
  orderCount?: number
  brokerage: number
  /** How many shared partners stand under him. */
  subNum: number
  /** The name of the business partner above him. */
  superior?: string
  companyName?: string
}

export interface EnterpriseTag {
  id?: string
  tagName: string
  tagCode?: string
}

export interface Client {
  code: string
  nickname: string
  headimg: string
  createdTime?: number
  isBind: number
  orderCount?: number
  orderAmount?: number
}

export interface PartnerClient extends Client {
  id: string
  userNickname?: string
  userHeadimg?: string
  brokerage: number
}

export interface CompanyClient extends Client {
  /** The name of the partner to whom he is bound. */
  bandName: string
}

export interface Goods {
  title: string
  /** JSON text of the goods' media. */
  url: string
  orderCount?: number
  orderAmount?: number
}

export interface ClientGoods extends Goods {
  id: string
  brokerage: number
  beginTime: number
}

/** A partner as one customer's pages show him; `createdTime` is when the two were linked. */
export interface LinkedPartner extends Client {
  role: ClerkRole
}

export interface LinkedGoods extends Goods {
  code: string
  partners?: LinkedPartner[]
}

export interface RelatedUser {
  userCode: string
  headimg: string
  name: string
  nickname?: string
  orderNum?: number
  /** "2026-01-31 12:00:00". */
  createdTime?: string
  isBound: number
}

export interface Relations {
  boundUser?: RelatedUser
  relevanceUsers?: RelatedUser[]
}

export interface ProductFigures {
  productName?: string
  orderNum?: number
  orderAmount?: number
}

export interface Purchase extends ProductFigures, Relations {
  /** JSON text of the goods' media. */
  productImg?: string
}

export interface Relation extends RelatedUser {
  products?: ProductFigures[]
}

export interface FoundCustomer extends Relations {
  userCode: string
  headimg: string
  nickname?: string
  name?: string
  /** Only where the customer is a partner too. */
  role?: number
}

export interface ShareTarget {
  shareTargetHeadImg: string
  shareTargetName: string
}

export interface RankedStore {
  onshelfStoreFileUrl?: string[]
  onshelfStoreName?: string
  createdTime?: number
  productNum?: number
  totalPrice?: number
  bonus?: number
}

export interface CreditedPurchase {
  /** JSON text of the goods' media. */
  productFileUrl?: string
  productName?: string
  onshelfStoreName?: string
  beginTime?: number
  num?: number
  totalPrice?: number
}
