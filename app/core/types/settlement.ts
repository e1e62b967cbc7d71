export const settlementStatus = {
  awaitingAudit: 1,
  withdrawable: 2,
  settling: 3,
  settled: 4,
  failed: 5,
} as const

export type SettlementBatchNum =
  | 'customer_order_bonus'
  | 'customer_order_member_bonus'
  | 'customer_order_manager_bonus'
  | 'promoter_income'
  | 'promoter_owner_income'
  | 'promoter_owner_super_income'
  | 'promoter_owner_level3_income'
  | 'customer_order_income'
  | 'customer_order_income_supply'
  | 'demand_extend'

/** One of a user's bills. Money in fen. */
export interface UserSettlement {
  code: string
  type: 'type_income' | 'type_pay' | 'type_refund'
  /** A goods order, a tip, a check-in fee or a red envelope. */
  relationType:
    | 'relation_type_customer_order'
    | 'relation_type_gift'
    | 'relation_type_merchant_pay'
    | 'relation_type_group'
  /** The code of the order, tip or payment. */
  relationCode: string
  batchNum?: SettlementBatchNum
  status: (typeof settlementStatus)[keyof typeof settlementStatus]
  statusName: string
  /** Why it has failed. */
  result?: string
  amount: number
  summary: string
  tradingTime: number
  createdTime: number
  /** For a goods order the JSON text of `GoodsMedia`, else the address of a picture. */
  picture?: string
  payMode?: string
  relation?: {
    price?: number
    num?: number
    totalPrice?: number
    productDescription?: string
    fromUserId?: string
  }
}
