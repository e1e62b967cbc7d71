import { get, gives, givesOrNull, ORDER_URL, type Page, params, post } from '../call'
import type { RedEnvelopeStatus } from '../types/im'

/** The most that an envelope holds, in fen. */
export const LARGEST_ENVELOPE = 20_000
export const LONGEST_GREETING = 25
/** After this time what is left goes back to the sender. */
export const ENVELOPE_LIFE = 24 * 3600_000

/** What is paid for a new envelope. */
export interface RedEnvelopeOrder {
  groupId: string
  /** Fen. */
  amount: number
  /** Number of shares. */
  num: number
  contentText: string
  attachedType: 'goods' | 'dynamic' | ''
  attachedId?: string
}

export interface RedEnvelopeClaim {
  toUserName: string
  toUserheadImg: string
  amount: number
  modifiedTime: number
}

export interface RedEnvelopeClaimSummary {
  amount: number
  num: number
  numReceived: number
  amountReceived: number
  createdTime?: number
  /** When the last share was claimed. */
  modifiedTime?: number
}

/** What is wrong with a total and its shares; null when nothing is. */
export const envelopeRefusal = (amount: number, num: number, members: number): string | null => {
  if (!Number.isInteger(amount) || amount < 1) return '请输入红包金额'
  if (amount > LARGEST_ENVELOPE) return `红包总金额不可超过${LARGEST_ENVELOPE / 100}元`
  if (num > 0 && !Number.isInteger(num)) return '红包个数必须为整数'
  if (!(num >= 1)) return '请输入红包个数'
  if (num > members) return '红包个数不可超过群人数'
  return amount < num ? '单个红包金额不可低于0.01元' : null
}

export const redEnvelopeCalls = {
  group_pay_income_status: get(
    `${ORDER_URL}/group/pay/income/status`,
    (relationCode: string, userId: string) => ({ relationCode, userId }),
    givesOrNull<RedEnvelopeStatus>,
  ),
  /** Claims a share. Without an amount there was none left. */
  group_pay_callIncome: post(
    `${ORDER_URL}/group/pay/callIncome`,
    params<{ relationCode: string; toUserId: string; toUserName: string; toUserheadImg: string }>,
    givesOrNull<{ amount?: number }>,
  ),
  group_pay_income_page: get(
    `${ORDER_URL}/group/pay/income/page`,
    params<{ index: number; limit: number; relationCode: string }>,
    gives<Page<RedEnvelopeClaim> & { extend: RedEnvelopeClaimSummary }>,
  ),
}
