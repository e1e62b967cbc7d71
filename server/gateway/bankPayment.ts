import { randomInt } from 'node:crypto'
import { APP_SHORT_NAME } from '../../app/core/appConstants'
import type { BankAnswer } from '../../app/core/calls/payOrders'
import type { BankQuickPayParams } from '../../app/core/types/payment'
import { fen2yuan } from '../../app/core/utils/money'
import { sendText } from '../account/texts'
import type { Handler, Received } from '../core/answers'
import type { Context } from '../core/context'
import { refuse } from '../core/refusal'
import { piece } from '../core/world'
import { cardsOf } from './bankCards'
import { type PayOrder, payOrderOf, settlePayOrder } from './payOrders'

const TRIES = 5
const ACCEPTED = 100
const REFUSED = 101

/** The codes that banks have sent, by pay order, and how often each was guessed wrong. */
const codes = piece(() => new Map<string, { code: string; wrong: number }>())

const orderOf = ({ orderCode }: Received<BankQuickPayParams>, { world, user }: Context): PayOrder => {
  const order = payOrderOf(world, one => one.orderNo === orderCode && one.userId === user.id)
  return order?.state === 'open' && order.channel === 'BANK' ? order : refuse('订单已支付或已关闭')
}

export const bankSms: Handler<BankQuickPayParams, null> = (params, context) => {
  const { world, user } = context
  const order = orderOf(params, context)
  const card = cardsOf(world, user.id).find(one => one.bankCard === params.payerBankCardNo)
  if (!card || card.name !== params.payerName || card.phone !== params.payerMobile)
    return refuse('银行卡信息不正确')
  const code = String(randomInt(1_000_000)).padStart(6, '0')
  codes(world).set(order.orderNo, { code, wrong: 0 })
  const text = `【${card.bank}】您正在${APP_SHORT_NAME}支付 ${fen2yuan(order.charge.amount)} 元，验证码 ${code}，请勿告诉他人。`
  sendText(world, { phone: card.phone, code, text })
  return null
}

const answer = (ra_Status: number, rb_Msg = ''): BankAnswer => ({ params: { ra_Status, rb_Msg } })

export const bankSign: Handler<BankQuickPayParams, BankAnswer> = (params, context) => {
  const order = orderOf(params, context)
  const sent = codes(context.world).get(order.orderNo) ?? refuse('请先获取短信验证码')
  if (sent.wrong >= TRIES) return answer(REFUSED, '验证码错误次数过多，请重新支付')
  if (sent.code !== params.smsCode) {
    sent.wrong++
    return answer(REFUSED, '短信验证码错误，请重新输入')
  }
  settlePayOrder(order, context.world)
  return answer(ACCEPTED)
}
