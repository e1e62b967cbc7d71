import type { Flag } from './basics'
import type { EnterpriseType } from './enterprise'

export interface VipLevel {
  serialNum: number
  /** Growth at which the level begins and ends. */
  initVal: number
  finalVal: number
}

/** A person's membership of one enterprise. */
export interface MemberCardRecord {
  storeCode: string
  vipStoreCode: string
  name: string
  headImg?: string
  mainImg?: string
  coverImg?: string
  /** Colour theme, or `customize`. */
  remarks: string
  notSupportVip?: Flag
  storeStatus: number
  storeHidden: number
  merchantType: EnterpriseType
  vipLevelInfo: VipLevel
  /** The present level again at the highest one. */
  nextVipLevelInfo: VipLevel
  growthValue?: number
  integral: number
  balanceYuan: string
}

/** Money charged in advance with an enterprise, in fen: ever, and still there. */
export interface MemberBalance {
  total: number
  balance: number
}

/** One change of the balance. */
export interface MemberBalanceRecord {
  time: number
  type: 'consume' | 'recharge'
  remark?: string
  /** Fen, without a sign. */
  amount: number
  couponName?: string
}

/** The changes of one month, with its sums in fen. */
export interface BalanceMonth {
  keyName: string
  value?: MemberBalanceRecord[]
  recharge: number
  expend: number
}

export interface BalanceOperationType {
  code: MemberBalanceRecord['type']
  value: string
}

/** One change of points or growth. */
export interface VipHistoryRecord {
  iconUrl?: string
  remarks?: string
  createdTime: string
  /** The change as text, with its sign. */
  valueStr?: string
}

export interface MemberHistoryMonth {
  keyName: string
  value?: VipHistoryRecord[]
}
