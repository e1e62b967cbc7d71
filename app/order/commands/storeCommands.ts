import { whyFailed } from '../../core/answer'
import { orders } from '../../core/orders'
import { d } from '../../core/state'
import { type AfterSaleReply, orderStatus } from '../../core/types/order'
import { fen2yuan } from '../../core/utils/money'
import { refundAmount } from '../../core/utils/orderAmounts'
import { type AnyOrder, afterSaleLine, afterSaleOf, afterSaleWith } from '../../core/utils/orderLines'
import { replyOf } from '../afterSale/replies'
import type { OrderCommand } from './orderCommands'

/** An enterprise's step in the after-sale of an order. */
export const replyToClaim = (
  order: AnyOrder,
  typeCode: AfterSaleReply['typeCode'],
  content: Record<string, string>,
) =>
  orders.after_sale_reply({
    afterSaleCode: afterSaleOf(order)?.code ?? '',
    typeCode,
    content: JSON.stringify(content),
    userCode: d.user?.code,
    url: null,
  })

/** Names the sum, because a refund is always the whole one, also where the buyer has written that half would do. */
const withAmount = (question: string) => (order: AnyOrder) => {
  const line = afterSaleLine(order)
  return line ? `${question}\n退款金额：¥${fen2yuan(refundAmount(order, line))}` : question
}

const reply = (
  question: OrderCommand['question'],
  typeCode: AfterSaleReply['typeCode'],
  content: string,
  done: string,
): OrderCommand => ({
  question,
  send: order => replyToClaim(order, typeCode, { content }),
  isDone: (order, before) => Boolean(replyOf(afterSaleWith(order, afterSaleOf(before)?.code), typeCode)),
  done,
  failed: ({ message }) => `操作失败，${whyFailed(message)}`,
})

/** What an enterprise does with an order. */
export const storeCommands = {
  sign: {
    question: '是否确认签收',
    sure: '确认',
    send: ({ code }) => orders.customer_order_sign(code),
    isDone: ({ isSigned }) => isSigned === 1,
    done: '签收成功',
    failed: () => '签收失败',
  },
  finish: {
    question: '确认收货后将会自动完成订单。',
    send: ({ code }) => orders.customer_order_finish(code),
    isDone: ({ status }) => status === orderStatus.completed,
    done: '确认收货成功',
    failed: () => '确认收货失败',
  },
  hide: {
    question: '是否确认删除订单',
    send: ({ code }) => orders.hideOrder(code, 'merchant'),
    done: '删除成功！',
    failed: () => '删除失败！',
  },
  agreeRefund: reply(withAmount('确认是否同意退款申请（仅退款）'), 'store_agree', '同意退款', '已同意退款'),
  refuseRefund: reply('确认是否拒绝退款申请（仅退款）', 'store_refuse', '拒绝退款', '已拒绝申请'),
  refuseReturn: reply('确认是否拒绝退货退款申请', 'store_refuse', '拒绝退货退款', '已拒绝申请'),
  takeBack: reply(
    withAmount('确认收到退货后，货款将退还给买家。'),
    'store_receive',
    '确认收货',
    '已确认收到退货',
  ),
} satisfies Record<string, OrderCommand>
