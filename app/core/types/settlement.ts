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
  /** A goods order, a tip, a check-in fee, a red envelope, or a member balance that is paid out. */
  relationType:
    | 'relation_type_customer_order'
    | 'relation_type_gift'
    | 'relation_type_merchant_pay'
    | 'relation_type_group'
    | 'relation_type_balance'
  /** The code of the order, tip or payment. */
  relationCode: string
  batchNum?: SettlementBatchNum
  status: (typeof settlementStatus)[keyof typeof settlementStatus]
  statusName: string
  /** Why the transaction has failed. */
  result?: string
  amount: number
  amountYuan?: string
  summary: string
  memo?: string
  /** When an income passed its audit. */
  settledTime?: number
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

/** Order income, or promotion income. */
export type WithdrawMode = 'order' | 'merchant'

/** One withdrawal. The statuses 2 and 4 are the normal ones. */
export interface BilloutRecord {
  code: string
  bank?: string
  totalAmount: number
  totalAmountYuan?: string
  status: number
  statusName: string
  /** Why the withdrawal was refused. */
  result?: string
  createdTime: number
}

/** What waits for a withdrawal, in fen. */
export interface BilloutSum {
  totalAmount?: number
  /** What a withdrawal takes now. */
  packageAmount?: number
  serviceAmount?: number
  taxAmount?: number
  /** The user's identity is certified well enough for this amount. */
  idCardOk?: boolean
}
