import { get, gives, givesNothing, givesOrNull, givesPage, params, post, REMOTE_URL } from '../core/call'
import type { OrderItem } from '../core/types/order'
import type { BilloutRecord, BilloutSum, UserSettlement, WithdrawMode } from '../core/types/settlement'

/** Pages count from 1. Lists are sent as JSON text. */
export interface MoneyQuery {
  pageIndex?: number
  pageLimit?: number
  index?: number
  limit?: number
  /** The first second, in local time: `2026-01-01 00:00:00`. */
  startTime?: string
  /** The last second, which counts whole: `2026-01-31 23:59:59`. */
  endTime?: string
  statuses?: string
}

export interface BillQuery extends MoneyQuery {
  relationType?: string
  batchNums?: string
  types?: string
  type?: string
  mode?: WithdrawMode
  /** Only incomes that are not audited yet. */
  pendingStatus?: boolean
  /** Only incomes that can be withdrawn. */
  waitingStatus?: boolean
}

/** In fen. */
export interface BillTotals {
  income: number
  expense: number
  refund: number
}

export interface Tip {
  fromUserNickname: string
  toUserNickname: string
  price: number
}

export interface BilledOrder {
  onshelfStore: { name: string }
  /** Whom a refund names: the shop that the buyer knows, not its supplier. */
  store: { name: string }
  user: { nickname: string }
  productName: string
}

export interface WithdrawFeeRule {
  /** A fraction of the amount. */
  serviceRatio: number
  /** Fen for each withdrawal. */
  servicePerAmount: number
}

/** What an order costs. */
export interface PricedOrder {
  totalPrice: number
  carriage: number
  items?: Pick<OrderItem, 'price' | 'num'>[]
}

export const billCalls = {
  fastSettlement_UserSettlements: get(
    `${REMOTE_URL}/settlement/bill/page`,
    params<BillQuery>,
    givesPage<UserSettlement>,
  ),
  fastSettlement_UserSettlementSum: get(
    `${REMOTE_URL}/settlement/bill/sum`,
    params<BillQuery>,
    gives<BillTotals>,
  ),
  giftHistory: get(`${REMOTE_URL}/settlement/bill/gift`, (code: string) => ({ code }), gives<Tip>),
  customer_order_fastorder_info: get(
    `${REMOTE_URL}/settlement/bill/order/summary`,
    (code: string) => ({ code }),
    gives<BilledOrder>,
  ),
  customer_order_info: get(
    `${REMOTE_URL}/settlement/bill/order`,
    (code: string) => ({ code }),
    gives<PricedOrder>,
  ),
  merchant_by_pay_code: get(
    `${REMOTE_URL}/settlement/bill/merchant`,
    params<{ payCode: string }>,
    givesOrNull<{ name: string }>,
  ),
}

export const withdrawalCalls = {
  fastSettlement_billouts: get(`${REMOTE_URL}/billout/page`, params<MoneyQuery>, givesPage<BilloutRecord>),
  fastSettlement_userBilloutSum: get(
    `${REMOTE_URL}/billout/sum`,
    params<MoneyQuery>,
    gives<{ totalAmount: number }>,
  ),
  /** The withdrawal that names the same `time` takes exactly what this sum has counted. */
  billout_user_pay_all_sum: get(
    `${REMOTE_URL}/billout/user/payAll/sum`,
    (time: string, mode: WithdrawMode) => ({ time, mode }),
    givesOrNull<BilloutSum>,
  ),
  billout_merchant_billout_service: get(
    `${REMOTE_URL}/billout/service`,
    params<object>,
    givesOrNull<WithdrawFeeRule>,
  ),
  /** Only right after `pin/check`. */
  billout_user_pay_all: post(
    `${REMOTE_URL}/billout/user/payAll`,
    params<{ bankCardId: string; time: string; mode: WithdrawMode; isCompany: 0 | 1; memo: string }>,
    givesNothing,
  ),
  /** Only right after `pin/check`. Pays what the session's last `payAll/sum` for `merchant` has counted. */
  billout_merchant_pay_all: post(
    `${REMOTE_URL}/billout/merchant/payAll`,
    params<{ memo: string }>,
    givesNothing,
  ),
}
