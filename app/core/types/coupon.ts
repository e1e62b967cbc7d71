import type { Flag } from './basics'

/** A discount that comes with shared goods. `add` saves `value` fen once, `add_and_multiply` for each piece. */
export interface GoodsCoupon {
  id: string
  name?: string
  value: number
  operation: 'add' | 'add_and_multiply'
}

export type CouponType = 'discount_coupon' | 'full_reduction_coupon' | 'cash_coupon' | 'pre_charge_coupon'

/** A coupon that an enterprise has given to a member. Its amounts are in yuan. */
export interface CouponRecord {
  id: string
  code: string
  couponName: string
  typeCode: CouponType
  typeCodeName?: string
  /** In tenths of the price: 8.5 means that the buyer pays 85 %. */
  discountYuan?: number
  /** What the goods must reach, and what is then taken off, or added to a charge of the balance. */
  meetPriceYuan?: number
  rebatePriceYuan?: number
  cashAmountYuan?: number
  /** "no": only alone. */
  isOverlay?: 'yes' | 'no'
  /** 1 usable, 2 used, 3 and 4 invalid. */
  status: 1 | 2 | 3 | 4
  sTime?: string
  eTime?: string
  useRules?: string[]
  /** 1: the best for the case at hand. */
  recommendUse?: Flag
  storeCode: string
}

/** What member coupons and balance do for one enterprise's part of a cart. Money in fen. */
export interface StoreCouponCalculation {
  storeCode: string
  couponList: CouponRecord[]
  currentUseVipCouponCodes: string[]
  couponPrice: number
  isVipStore: boolean
  userIsCurrentStoreVip: boolean
  preChangeInfo?: { allowDeductionBalance?: number }
}

/** The lines of one enterprise as its coupons are worked out, and the coupons chosen for them. */
export interface StoreCarts {
  carts: { cartId: string; couponIds: string[] }[]
  couponCodes: string[]
}

/** What member coupons and balance do for the chosen SKU, as the store keeps it. */
export interface MemberSaving {
  /** The coupons in use. */
  codes: string[]
  couponPriceYuan?: string
  allowDeductionBalance: number
}

/** Coupons and balance by store, as the last calculation answered them. */
export type Calculations = Record<string, StoreCouponCalculation | undefined>
