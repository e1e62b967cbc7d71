import {
  get,
  gives,
  givesList,
  givesNothing,
  givesOrNull,
  ORDER_URL,
  params,
  post,
  REMOTE_URL,
} from '../call'
import type { BankCardRecord, BankQuickPayParams, PayChannels } from '../types/payment'

/** Refuses a payment while the money of the one before is on its way. */
export const ARRIVING = 'pay.order.arriving'

/** The state of a pay order. The message of a failed one says why. */
export interface PayOrder {
  orderNo: string
  status: number
  /** Fen. */
  amount: number
}

export interface BankAnswer {
  params?: { ra_Status?: number | string; rb_Msg?: string }
}

export const payOrderCalls = {
  /** The channels that can be used. */
  settlement_pre_codes: get(`${ORDER_URL}/settlement/codes`, () => ({}), gives<PayChannels>),
  /** The user's bound bank cards. */
  bankerCard_list: get(`${REMOTE_URL}/banker/card/list`, () => ({}), givesList<BankCardRecord>),
  /** Any pay order: 4 is paid, 5 has failed; anything else is open. */
  biz_user_settlement_info: get(
    `${ORDER_URL}/settlement/info`,
    (orderNum: string) => ({ orderNum }),
    givesOrNull<PayOrder>,
  ),
  /** A pay order of the type `pay_package`: 2 is paid, 3 has failed. */
  biz_user_pay_package_info: get(
    `${ORDER_URL}/package/info`,
    (orderNum: string) => ({ orderNum }),
    givesOrNull<PayOrder>,
  ),
  /** Lets the bank send a code to the phone of the card's holder. */
  join_pay_unipay_bank_sms: post(
    `${ORDER_URL}/joinpay/bank/sms`,
    params<BankQuickPayParams>,
    givesNothing,
    'reads',
  ),
  /** Pays with that code. */
  join_pay_unipay_bank_sign_pay: post(
    `${ORDER_URL}/joinpay/bank/sign`,
    params<BankQuickPayParams>,
    givesOrNull<BankAnswer>,
  ),
}
