import type { ClerkCard, ClerkRole } from '../core/types/card'
import type { GoodsEvent } from '../core/types/goods'

/** All money of the team's records is in fen. */
export interface SalesFigures {
  brokerage?: number
  orderAmount?: number
  orderCount?: number
}

export interface PartnerRow {
  name: string
  headimg: string
  role: ClerkRole
  orderCount?: number
  orderAmount?: number
  /** How many shared partners stand under him. */
  subNum?: number
  userCode: string
  companyCode?: string
}

export interface PartnerPerformance {
  name: string
  headImg: string
  role: ClerkRole
  subNum?: number
  userId: string
  clerkId: string
  selfData: SalesFigures
  /** The sales of his shared partners, with what he earned on them. */
  subData: SalesFigures
}

export interface PartnerGoods {
  title: string
  /** JSON text of the goods' media. */
  url: string
  num?: number
  orderAmount?: number
}

export interface PartnerOrder {
  productName: string
  /** JSON text of the goods' media. */
  url: string
  beginTime: number
  totalPrice: number
  num?: number
  brokerage?: number
}

export interface PartnerCustomer {
  code: string
  nickname: string
  headimg: string
  orderCount?: number
  orderAmount?: number
  createdTime?: number
  /** 0 when the customer is not bound to this partner. */
  isBind: number
}

export interface TeamCountRecord {
  clerk?: ClerkCard
  orderCount?: number
  /** All that the partner earned, in fen. */
  bonusSum?: number
  /** How many shared partners stand under him. */
  employees?: number
  /** The percent of the partners of his role who earned less. */
  percentage?: number | string
}

export interface TeamCountSaleRecord extends Pick<GoodsEvent, 'typeCode' | 'inRewardEventProduct'> {
  /** Missing where the goods have been deleted since. */
  orderEvent?: Pick<GoodsEvent, 'title' | 'description' | 'fileJson'>
  orderCount?: number
}

export interface CustomerRankRow {
  userCode: string
  nickname: string
  headimg: string
  num?: number
  amount?: number
}
