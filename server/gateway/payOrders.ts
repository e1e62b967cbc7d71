import { ARRIVING } from '../../app/core/calls/payOrders'
import type { PayChannelCode, PayOrderType } from '../../app/core/types/payment'
import { MINUTE } from '../../app/core/utils/dates'
import { fen2yuan } from '../../app/core/utils/money'
import { refuse } from '../core/refusal'
import { token } from '../core/token'
import { piece, type World } from '../core/world'
import { accountOf } from '../people/people'
import { tell } from '../push/tell'

/** What a payment is for. Money in fen. */
export interface Charge {
  title: string
  /** Codes of what is paid: a further payment of the same closes this one. */
  subjects: string[]
  /** What the channel asks for, and what the member balance pays. */
  amount: number
  balance: number
  /** Hands over what was bought; false when that is no longer possible, and the money has to go back. */
  settle: (payMode: string) => boolean
  /** Gives back what the payment held. */
  abandon: () => void
}

export interface PayOrder {
  orderNo: string
  /** Names the payment to its channel, and to nobody else. */
  token: string
  userId: string
  orderType: PayOrderType
  channel: PayChannelCode
  charge: Charge
  state: 'open' | 'paid' | 'failed'
  /** Why it has failed. */
  message: string
  /** The channel has taken the money, but the news is on its way until then. */
  arrives?: number
}

const payOrders = piece(() => new Map<string, PayOrder>())

const PAY_MODES: Record<PayChannelCode, string> = {
  WEIXIN_APP: '微信支付',
  WEIXIN_APP2: '微信支付',
  WEIXIN_APP3: '微信支付',
  ALIPAY_NATIVE: '支付宝支付',
  ALIPAY_H5: '支付宝支付',
  BANK: '银行卡支付',
  UNIONPAY_APP: '银联支付',
}
const BY_BALANCE = '预充值支付'

export const failPayOrder = (order: PayOrder, message: string): void => {
  order.state = 'failed'
  order.message = message
  order.charge.abandon()
}

/** The channel has the money. It goes back when its payer or what he pays for has gone meanwhile. */
export const settlePayOrder = (order: PayOrder, world: World): void => {
  const { charge, channel, userId } = order
  if (accountOf(world, userId) && charge.settle(charge.amount ? PAY_MODES[channel] : BY_BALANCE))
    order.state = 'paid'
  else {
    failPayOrder(order, '订单已失效，支付金额将原路退回')
    // He may have left the payment.
    const content = `「${charge.title}」已失效，您支付的 ¥${fen2yuan(charge.amount)} 将原路退回`
    if (accountOf(world, userId) && charge.amount)
      tell(world, userId, 'type_refund', {}, { title: '支付金额将退回', content })
  }
}

/** Hears of the money that has arrived by now, also where nobody asks for its pay order any more. */
export const settleArrived = (world: World): void => {
  for (const order of payOrders(world).values()) {
    if (order.state !== 'open' || !order.arrives || world.now() < order.arrives) continue
    order.arrives = undefined
    settlePayOrder(order, world)
  }
}

/** A pay order in its present state. */
export const payOrderOf = (world: World, isWanted: (order: PayOrder) => boolean): PayOrder | undefined => {
  settleArrived(world)
  return [...payOrders(world).values()].find(isWanted)
}

/** Closes the open payment of something that is to be paid anew. */
export const closeFormer = (world: World, userId: string, subjects: string[]): void => {
  settleArrived(world)
  for (const order of payOrders(world).values()) {
    const isSame = order.userId === userId && order.charge.subjects.some(one => subjects.includes(one))
    if (!isSame || order.state !== 'open') continue
    if (order.arrives) refuse('支付结果确认中，请稍后查看', ARRIVING)
    failPayOrder(order, '支付已关闭，请重新支付')
  }
}

/** A payment that nobody has made by then closes, and gives back what it held. */
const PAY_TIME = 15 * MINUTE

export const openPayOrder = (
  world: World,
  order: Pick<PayOrder, 'userId' | 'orderType' | 'channel' | 'charge'>,
): PayOrder => {
  const all = payOrders(world)
  const orderNo = `${world.now()}${1000 + all.size}`
  const opened: PayOrder = { ...order, orderNo, token: token(), state: 'open', message: '' }
  all.set(orderNo, opened)
  world.after(PAY_TIME, () => {
    if (opened.state === 'open' && !opened.arrives) failPayOrder(opened, '支付超时，请重新支付')
  })
  return opened
}
