import { type PayKind, payCalls } from '../../app/core/calls/payCalls'
import { payOrderCalls, type PayOrder as ShownPayOrder } from '../../app/core/calls/payOrders'
import type { PayChannelCode, PayOrderType, PaySubmitResult } from '../../app/core/types/payment'
import { answers, type Handler } from '../core/answers'
import type { Context } from '../core/context'
import { refuse } from '../core/refusal'
import { bankCardEndpoints, cardsOf } from './bankCards'
import { bankSign, bankSms } from './bankPayment'
import { channelParams, enabledChannels } from './channels'
import { charges } from './charges'
import { openPayOrder, type PayOrder, payOrderOf, settlePayOrder } from './payOrders'
import { payStandInEndpoints } from './standIn'

/** Orders that are paid together make a package. */
const orderTypes: Record<PayKind, PayOrderType> = {
  checkin: 'user_settlement',
  renew: 'user_settlement',
  upgrade: 'user_settlement',
  service: 'user_settlement',
  merchantTypeBuy: 'user_settlement',
  merchantStep: 'user_settlement',
  product: 'user_settlement',
  shopping: 'pay_package',
  batchProduct: 'pay_package',
  agentLevel: 'user_settlement',
  memberRecharge: 'user_settlement',
  redEnvelope: 'user_settlement',
  gift: 'user_settlement',
}

const TRANSFERABLE: PayKind[] = ['checkin', 'renew', 'upgrade']

/** Takes a payment of one kind. */
export const submit =
  (kind: PayKind): Handler<any, PaySubmitResult> =>
  (params, context) => {
    const { world, user, origin } = context
    if (TRANSFERABLE.includes(kind) && params.stepType === 'stepOfflineOnce') {
      // No channel takes part: the fee order waits for the bank.
      charges[kind](world, user, params)
      context.message = '已提交，请在7日内完成转账'
      return { orderNo: '', orderType: orderTypes[kind], needPay: 0 }
    }
    const channel = params.frpCode as PayChannelCode
    if (!enabledChannels(world).includes(channel)) refuse('该支付方式暂不可用', 'channel.disabled')
    const charge = charges[kind](world, user, params)
    const orderType = orderTypes[kind]
    const order = openPayOrder(world, { userId: user.id, orderType, channel, charge })
    if (!charge.amount) settlePayOrder(order, world)
    return {
      orderNo: order.orderNo,
      orderType,
      needPay: charge.amount ? 1 : 0,
      params: charge.amount ? channelParams[channel](order, origin) : undefined,
    }
  }

type Numbers = Record<PayOrder['state'], number>

/** The state of a pay order, in the numbers of the service that is asked. */
const state =
  (numbers: Numbers): Handler<{ orderNum: string }, ShownPayOrder | null> =>
  ({ orderNum }, context: Context) => {
    const { world, user } = context
    const order = payOrderOf(world, one => one.orderNo === orderNum && one.userId === user.id)
    if (!order) return null
    context.message = order.message
    return { orderNo: order.orderNo, status: numbers[order.state], amount: order.charge.amount }
  }

export const gatewayEndpoints = [
  ...answers(payCalls, {
    checkin: submit('checkin'),
    renew: submit('renew'),
    upgrade: submit('upgrade'),
    service: submit('service'),
    merchantTypeBuy: submit('merchantTypeBuy'),
    merchantStep: submit('merchantStep'),
    product: submit('product'),
    shopping: submit('shopping'),
    batchProduct: submit('batchProduct'),
    agentLevel: submit('agentLevel'),
    memberRecharge: submit('memberRecharge'),
    redEnvelope: submit('redEnvelope'),
    gift: submit('gift'),
  }),
  ...answers(payOrderCalls, {
    settlement_pre_codes: (_, { world }) => Object.fromEntries(enabledChannels(world).map(code => [code, 1])),
    bankerCard_list: (_, { world, user }) => cardsOf(world, user.id),
    biz_user_settlement_info: state({ open: 1, paid: 4, failed: 5 }),
    biz_user_pay_package_info: state({ open: 1, paid: 2, failed: 3 }),
    join_pay_unipay_bank_sms: bankSms,
    join_pay_unipay_bank_sign_pay: bankSign,
  }),
  ...bankCardEndpoints,
  ...payStandInEndpoints,
]
