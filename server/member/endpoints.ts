/*
 * Binds the member calls of the app to the functions that answer them: cards, coupons, histories,
 * charges, signing in and price calculations. The handlers take the person and the world from the
 * context, convert the received parameters and shape the result, while the rules themselves stay
 * in the functions they call. Lists of coupons for a charge and the price of a chosen one go
 * through the same function, so both follow the same conditions.
 */
import type { BalanceOperationType } from '../../app/core/types/member'
import { fen2yuan, yuan2fen } from '../../app/core/utils/money'
import type { CalculatedStore } from '../../app/member/calculationParam'
import { memberCalls, type SkuChoice } from '../../app/member/calls'
import { rechargeBonus } from '../../app/member/couponRules'
import { answers, type Received } from '../core/answers'
import type { Context } from '../core/context'
import { pageOf } from '../core/paging'
import { listIn, recordsIn } from '../core/received'
import { submit } from '../gateway/endpoints'
import { calculateCart, calculateSku } from '../trade/calculation'
import { membershipOf } from '../trade/members'
import { cardsOf, livingCardsOf } from './cards'
import { couponsOf, rechargeCoupons, removeCoupons } from './coupons'
import { balanceMonths, balanceRecords, valueMonths } from './history'
import { maySignIn, signIn } from './signIn'

const BALANCE_TYPES: BalanceOperationType[] = [
  { code: 'recharge', value: '充值' },
  { code: 'consume', value: '消费' },
]
/**
 * Coupon states to clear: type `used` stands for the first list, and any other type for the
 * second.
 */
const USED = [2]
const INVALID = [3, 4]

/**
 * Builds the query that both balance calls hand to the history. Without a type every change
 * passes, and an amount of 0 counts as a recharge, just as in the records made from it.
 */
const balance = ({ merchantCode, type }: { merchantCode?: string; type?: string }, { user }: Context) => ({
  userId: user.id,
  storeCode: merchantCode,
  value: 'balance' as const,
  isWanted: ({ amount }: { amount: number }) => !type || type === (amount < 0 ? 'consume' : 'recharge'),
})

/**
 * Shared by the coupon list, which passes null for `codes`, and the coupon price, which passes the
 * received ones. A missing number counts as one piece.
 */
const calculated = (params: Received<SkuChoice>, codes: string[] | null, { world, user }: Context) => {
  const { eventCode = '', properties = '', number = '1', provinceCode, inviteCode } = params
  const choice = { eventCode, skuProperties: properties, num: Number(number), refUserCode: inviteCode }
  return calculateSku(world, user, choice, codes, provinceCode)
}

export const memberEndpoints = answers(memberCalls, {
  vip_store_card_user_list: (paging, { world, user }) => pageOf(livingCardsOf(world, user.id), paging),
  // Searches all cards and not just the living ones of the list above, and gives null if the
  // person has no such card.
  vip_store_card_user_info: ({ vipStoreCode }, { world, user }) =>
    cardsOf(world, user.id).find(card => card.vipStoreCode === vipStoreCode) ?? null,

  vip_coupon_couponPageList({ storeCode, status, ...paging }, { world, user }) {
    // With no states the list stays empty and no coupon matches. The states are compared as text,
    // hence the `String` around the number in the coupon.
    const states = listIn(status) ?? []
    const wanted = couponsOf(world, user.id, storeCode).filter(one => states.includes(String(one.status)))
    return pageOf(wanted, paging)
  },
  vip_coupon_deleteInvalidCoupon({ storeCode = '', type }, { world, user }) {
    removeCoupons(world, user.id, storeCode, type === 'used' ? USED : INVALID)
    return null
  },
  vip_system_getOneVipUserHistory({ storeCode, type, sourceType, ...paging }, { world, user }) {
    // Any type other than growth is answered with points. A source type is compared with the
    // remark of the change, which has to be equal to it.
    const value = type === 'growth' ? 'growth' : 'integral'
    const isWanted = ({ remark }: { remark: string }) => !sourceType || remark === sourceType
    return valueMonths(world, { userId: user.id, storeCode, value, isWanted }, paging)
  },

  memberBalanceOperationRecord: (params, context) =>
    balanceRecords(context.world, balance(params, context), params),
  getBalanceType: () => BALANCE_TYPES,
  getBalanceRecordListByMonth: (params, context) =>
    balanceMonths(context.world, balance(params, context), params),
  // A person without a membership at this enterprise gets zeros and no error.
  getMemberBalance({ merchantCode = '' }, { world, user }) {
    const member = membershipOf(world, user.id, merchantCode)
    return { total: member?.total ?? 0, balance: member?.balance ?? 0 }
  },
  testBalanceRecharge: submit('memberRecharge'),

  // The answer is the bare list of the page. A price of 0 lists the charge coupons regardless of
  // what they would add.
  checkPreChangeReturnCouponList: ({ storeCode, price, ...paging }, { world, user }) =>
    pageOf(rechargeCoupons(world, user.id, storeCode, Number(price)), paging).list,
  checkPreChangeReturnCouponPrice({ storeCode, price, couponCodes }, { world, user }) {
    const codes = listIn(couponCodes) ?? []
    // Searches only the coupons that can be used for this price, so a chosen one that doesn't fit
    // is not found. If several codes are given, the coupon that adds most wins, because the list
    // is sorted that way.
    const coupon = rechargeCoupons(world, user.id, storeCode, Number(price)).find(({ code }) =>
      codes.includes(code),
    )
    return { couponPriceYuan: fen2yuan(rechargeBonus(coupon, yuan2fen(price))) }
  },

  checkSkuReturnCouponList: (params, context) => calculated(params, null, context).couponList ?? [],
  checkSkuReturnCouponPrice(params, context) {
    const { couponPrice, preChangeInfo } = calculated(params, listIn(params.couponCodes), context)
    return {
      couponPriceYuan: fen2yuan(couponPrice),
      allowDeductionBalance: preChangeInfo?.allowDeductionBalance ?? 0,
    }
  },

  memberSigninCheckStatus: ({ storeCode = '' }, { world, user }) =>
    maySignIn(world, user, storeCode) ? '1' : '0',
  memberSignin({ storeCode = '' }, context) {
    // The outcome goes onto the context, since the data of this answer is null. If `signIn`
    // throws, no message is set.
    context.message = signIn(context.world, context.user, storeCode)
    return null
  },

  shoppingCartCouponCalculation: ({ operate, param, provinceCode }, { world, user }) =>
    calculateCart(world, user, recordsIn<CalculatedStore>(param), operate === '1', provinceCode),
})
