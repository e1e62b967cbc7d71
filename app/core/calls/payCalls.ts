import { givesOrNull, ORDER_URL, params, post, REMOTE_URL } from '../call'
import type { Flag } from '../types/basics'
import type { CheckinOrderParams, FeeOrderParams } from '../types/fees'
import type { CartPayment, PayChannelCode, PaySubmitResult } from '../types/payment'
import type { RedEnvelopeOrder } from './redEnvelopes'

/** What every payment sends beside its own parameters. */
export interface ChannelChoice {
  frpCode?: PayChannelCode
  channel?: 'channel_joinpay'
  /** Number of the card that pays. */
  bankCard?: string
  /** Fen asked of the buyer: the platform refuses another amount than its own. */
  amount?: number
}

/** Lets the member balance pay its part; that needs the pay password, encrypted. */
export interface Deduction {
  deductBalance?: Flag
  password?: string | null
}

const result = givesOrNull<PaySubmitResult>

const feeCall = <Order>(name: string) =>
  post(`${REMOTE_URL}/merchant/pay/${name}/submit`, params<Order & ChannelChoice>, result)

/** What can be paid, by the kind that paying screens name. A feature adds its kind here. */
export const payCalls = {
  /** Fees of the paid membership; `merchantStep` pays the next step of an open one. */
  checkin: feeCall<CheckinOrderParams>('checkin'),
  renew: feeCall<FeeOrderParams>('renew'),
  upgrade: feeCall<FeeOrderParams>('upgrade'),
  service: feeCall<FeeOrderParams>('service'),
  merchantTypeBuy: feeCall<FeeOrderParams>('type'),
  merchantStep: feeCall<{ stepCode: string }>('step'),
  /** One order. */
  product: post(
    `${ORDER_URL}/unipay_thirdpay`,
    params<{ orderCode: string } & Deduction & ChannelChoice>,
    result,
  ),
  /** Cart lines: their orders are created and paid at once. */
  shopping: post(
    `${ORDER_URL}/cart/unipay_thirdpay`,
    params<CartPayment & Deduction & ChannelChoice>,
    result,
  ),
  /** Several orders, by the codes of their lines joined by commas. */
  batchProduct: post(
    `${ORDER_URL}/batchOrder/unipay_thirdpay`,
    params<{ orderCodes: string } & ChannelChoice>,
    result,
  ),
  /** A higher cap on the brands of which an enterprise is an agent. */
  agentLevel: post(
    `${ORDER_URL}/productAgent/level/unipay_thirdpay`,
    params<{ storeCode: string } & ChannelChoice>,
    result,
  ),
  /** A charge of the balance with one enterprise, of `amount` fen. */
  memberRecharge: post(
    `${ORDER_URL}/merchantMemberBalance/recharge`,
    params<{ merchantCode: string; couponCode?: string; amount: number } & ChannelChoice>,
    result,
  ),
  /** A red packet for the host of the live room `relationCode`. */
  gift: post(
    `${ORDER_URL}/gift/unipay_thirdpay`,
    params<{ num: number; giftCode: string; toUserId: string; relationCode: string } & ChannelChoice>,
    result,
  ),
  /** A red envelope for a group. */
  redEnvelope: post(
    `${ORDER_URL}/group/pay/unipay_thirdpay`,
    params<RedEnvelopeOrder & ChannelChoice>,
    result,
  ),
}

export const testPayCalls = {
  /** Where test payments are taken for real ones. */
  testBalanceRecharge: post(
    `${ORDER_URL}/atest/merchantMemberBalance/recharge`,
    payCalls.memberRecharge.pack,
    payCalls.memberRecharge.answer,
  ),
}

export type PayKind = keyof typeof payCalls
export type PayParams<Kind extends PayKind> = Parameters<(typeof payCalls)[Kind]['pack']>[0]
