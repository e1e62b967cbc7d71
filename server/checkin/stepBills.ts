import type { FeeStep } from '../../app/core/types/fees'
import type { World } from '../core/world'
import { findEnterprise } from '../enterprises/enterprises'
import { billedPayMode, book, ledger } from '../wallet/ledger'
import { demoOrder, type FeeOrder, titleOf } from './feeOrders'

/** Every step that costs something is a bill of its own in the payer's wallet, and so is its return. */
export const bookStep = (
  world: World,
  order: FeeOrder,
  { code, fee }: FeeStep,
  type: 'type_pay' | 'type_refund',
  more?: { payMode?: string; tradingTime?: number },
): void => {
  if (!fee) return
  const { userId, merchantCode } = order
  book(world, {
    userId,
    merchantCode,
    type,
    relationType: 'relation_type_merchant_pay',
    relationCode: code,
    amount: fee,
    summary: titleOf(order) + (type === 'type_refund' ? '退款' : ''),
    picture: findEnterprise(world, merchantCode).headimg,
    payMode: billedPayMode(more?.payMode),
    tradingTime: more?.tradingTime,
  })
}

ledger.alsoSeed((_, world) => {
  const order = demoOrder(world)
  const more = { payMode: '微信支付', tradingTime: order.createdTime }
  bookStep(world, order, order.steps[0], 'type_pay', more)
})
