import {
  get,
  gives,
  givesList,
  givesNothing,
  givesOrNull,
  givesPage,
  ORDER_URL,
  params,
  VIP_URL,
} from '../core/call'
import { testPayCalls } from '../core/calls/payCalls'
import type { CouponRecord, StoreCouponCalculation } from '../core/types/coupon'
import type {
  BalanceMonth,
  BalanceOperationType,
  MemberBalance,
  MemberBalanceRecord,
  MemberCardRecord,
  MemberHistoryMonth,
} from '../core/types/member'

/** Lists travel as JSON text. The platform takes the user from the session, whatever `userCode` says. */
interface Member {
  userCode?: string
  storeCode?: string
}

interface Paging {
  index?: number
  limit?: number
}

/** One SKU that is about to be ordered. */
export interface SkuChoice extends Member {
  eventCode: string
  onshelfCode: string
  productCode: string
  /** The SKU's key. */
  properties: string
  number?: number
  provinceCode?: string
  /** Codes of the member coupons chosen; without them the best one is meant. */
  couponCodes?: string
  /** Ids of the share discounts. */
  couponIds?: string
  /** As in the order: whose commission the goods have to pay before coupons take anything off. */
  inviteCode?: string
}

export interface SkuCouponPrice {
  /** What the chosen coupons take off. Missing while none is chosen. */
  couponPriceYuan?: string
  /** Fen of the member balance that may pay the order. */
  allowDeductionBalance: number
}

export const memberCalls = {
  vip_store_card_user_list: get(
    `${VIP_URL}/vip/store/card/pageListForUser`,
    params<Member & Paging>,
    givesPage<MemberCardRecord>,
  ),
  vip_store_card_user_info: get(
    `${VIP_URL}/vip/store/card/cardInfoForUser`,
    params<{ userCode?: string; vipStoreCode: string }>,
    givesOrNull<MemberCardRecord>,
  ),
  /** `status` lists the states wanted. */
  vip_coupon_couponPageList: get(
    `${VIP_URL}/vip/coupon/issue/couponPageList`,
    params<Member & Paging & { status: string }>,
    givesPage<CouponRecord>,
  ),
  /** Removes all used, or all invalid, coupons of one enterprise. */
  vip_coupon_deleteInvalidCoupon: get(
    `${VIP_URL}/vip/coupon/template/delInvalidationCoupon`,
    params<Member & { type: 'used' | 'invalid' }>,
    givesNothing,
    'writes',
  ),
  /** How a member came to his points, or to his growth. */
  vip_system_getOneVipUserHistory: get(
    `${VIP_URL}/vip/system/getOneVipUserHistory`,
    params<Member & Paging & { type: 'integral' | 'growth'; sourceType?: string }>,
    givesList<MemberHistoryMonth>,
  ),

  memberBalanceOperationRecord: get(
    `${ORDER_URL}/merchantMemberBalance/listMemberBalanceOperation`,
    params<Paging & { merchantCode: string; type?: string }>,
    givesList<MemberBalanceRecord>,
  ),
  getBalanceType: get(
    `${ORDER_URL}/merchantMemberBalance/getOperationType`,
    params<object>,
    givesList<BalanceOperationType>,
  ),
  getBalanceRecordListByMonth: get(
    `${ORDER_URL}/merchantMemberBalance/listBalanceRecordByMonth`,
    params<Paging & { merchantCode: string; type?: string }>,
    givesList<BalanceMonth>,
  ),
  getMemberBalance: get(
    `${ORDER_URL}/merchantMemberBalance/getByMerchantCode`,
    params<{ merchantCode: string }>,
    givesOrNull<MemberBalance>,
  ),
  ...testPayCalls,

  /** The coupons for a charge of so many yuan. */
  checkPreChangeReturnCouponList: get(
    `${VIP_URL}/vip/coupon/issue/checkPreChangeReturnCouponList`,
    params<Member & Paging & { price: number }>,
    givesList<CouponRecord>,
  ),
  /** What the chosen coupons add to the charge. */
  checkPreChangeReturnCouponPrice: get(
    `${VIP_URL}/vip/coupon/issue/checkPreChangeReturnCouponPrice`,
    params<Member & { price: number; couponCodes: string }>,
    gives<{ couponPriceYuan: string }>,
  ),

  checkSkuReturnCouponList: get(
    `${VIP_URL}/vip/coupon/issue/checkSkuReturnCouponList`,
    params<SkuChoice>,
    givesList<CouponRecord>,
  ),
  checkSkuReturnCouponPrice: get(
    `${VIP_URL}/vip/coupon/issue/checkSkuReturnCouponPrice`,
    params<SkuChoice>,
    gives<SkuCouponPrice>,
  ),

  /** "1" while the user may still sign in today. */
  memberSigninCheckStatus: get(`${VIP_URL}/vip/system/signInCheckStatus`, params<Member>, gives<string>),
  memberSignin: get(`${VIP_URL}/vip/system/signIn`, params<Member>, givesNothing, 'writes'),

  /** `operate` 0 lets the platform choose the coupons, 1 keeps the choice. `param` lists the enterprises. */
  shoppingCartCouponCalculation: get(
    `${VIP_URL}/vip/coupon/calculationCartCoupon`,
    params<{ userCode?: string; operate: 0 | 1; param: string; provinceCode?: string }>,
    givesOrNull<StoreCouponCalculation[]>,
  ),
}
