import {
  get,
  gives,
  givesList,
  givesNothing,
  givesOrNull,
  givesPage,
  params,
  post,
  REMOTE_URL,
} from '../core/call'
import type { BankCardRecord } from '../core/types/payment'

export type MerchantBankCard = Pick<BankCardRecord, 'id' | 'bank' | 'bankCard'>

/** A reward. `timeST` is when it began, `timeIT` when it was obtained, `timeET` when it expires. */
export interface PromoterIncomeItem {
  name: string
  timeST: number
  timeIT?: number
  timeET: number
  /** -1 time-limited, 1 obtained, 0 expired. */
  status: -1 | 0 | 1
  statusName: string
  income: number
  waitDetail?: string
}

export interface PromoterIncomeCount {
  income: number
  incomeWait: number
}

export interface PromoterCouponRecord {
  name: string
  code: string
  /** 1 unused, 2 used. */
  status: 1 | 2
  statusName: string
  channel: string
  /** The coupon's value, as a text to show. */
  targetValue?: string
  usedTime?: number
  merchantName?: string
}

export interface Period {
  /** The first day: `2026-01-01`. */
  startTime?: string
  /** The last day, which counts whole: `2026-01-31`. */
  endTime?: string
}

interface RewardQuery extends Period {
  index: number
  limit: number
  status?: PromoterIncomeItem['status']
  timeType?: 'timeST' | 'timeIT' | 'timeET'
}

export const merchantCardCalls = {
  merchantBankCard: get(`${REMOTE_URL}/bankcard/merchantBankCard`, () => ({}), givesOrNull<MerchantBankCard>),
  saveMerchantBankCard: post(`${REMOTE_URL}/bankcard/saveMerchantBankCard`, () => ({}), givesNothing),
}

export const promoterRewardCalls = {
  /** A page shorter than `limit` is the last. */
  getIncomePage: get(
    `${REMOTE_URL}/biz/user/income/page/list`,
    params<RewardQuery>,
    givesList<PromoterIncomeItem>,
  ),
  getIncomeCount: get(`${REMOTE_URL}/biz/user/income/count`, params<Period>, gives<PromoterIncomeCount>),
  getPromoterCoupons: get(
    `${REMOTE_URL}/biz/user/merchant/ticket/page/user`,
    params<{ pageIndex: number; pageLimit: number; status: 1 | 2 }>,
    givesPage<PromoterCouponRecord>,
  ),
}
