import { type PayAction, payStandInCalls } from '../../app/core/calls/payStandIn'
import { answers } from '../core/answers'
import { refuse } from '../core/refusal'
import type { World } from '../core/world'
import { failPayOrder, type PayOrder, payOrderOf, settleArrived, settlePayOrder } from './payOrders'

/** How long the news of a late payment takes. */
const LATE = 3000

const act: Record<PayAction, (order: PayOrder, world: World) => void> = {
  pay: settlePayOrder,
  refuse: order => failPayOrder(order, '余额不足，支付失败'),
  cancel: order => failPayOrder(order, '支付已取消'),
  // Only marks when the money arrives, and the pay order stays open. Taken at 10000, it arrives at
  // 13000, when the timer settles it even if nobody asks.
  late: (order, world) => {
    order.arrives = world.now() + LATE
    world.after(LATE, () => settleArrived(world))
  },
}

/**
 * Money that is on its way counts as paid here, or the payer could pay a second time or cancel
 * what the channel has taken.
 */
export const openPayment = (world: World, token = ''): PayOrder => {
  const order = payOrderOf(world, one => one.token === token)
  return order?.state === 'open' && !order.arrives ? order : refuse('订单已支付或已关闭', 'pay.order.closed')
}

/** Does in the name of the payer what he chose in the payment app. */
export const actOn = (world: World, order: PayOrder, action = ''): void =>
  action in act ? act[action as PayAction](order, world) : refuse('操作不正确')

export const payStandInEndpoints = answers(payStandInCalls, {
  payment({ token }, { world }) {
    const { title, amount } = openPayment(world, token).charge
    return { title, amount }
  },
  act({ token, action }, { world }) {
    actOn(world, openPayment(world, token), action)
    return null
  },
})
