import { whyFailed } from '../../core/answer'
import type { Answer } from '../../core/call'
import { orders } from '../../core/orders'
import { afterSaleStatus, type BatchOrder, type OrderItem, orderStatus } from '../../core/types/order'
import { type AnyOrder, afterSaleWith } from '../../core/utils/orderLines'
import { memberOrderApi } from '../services/memberOrderApi'
import { orderApi } from '../services/orderApi'

/** Something that changes an order: what it asks first, what it sends, and what it says afterwards. */
export interface OrderCommand {
  question: string | ((order: AnyOrder) => string)
  /** The label of the button that agrees; "确定" by default. */
  sure?: string
  send: (order: AnyOrder) => Promise<Answer<unknown>>
  /** Whether the order is as it is after the change. `before` is the one that was to change. */
  isDone?: (order: BatchOrder, before: AnyOrder) => boolean
  done: string
  failed: (answer: Answer<unknown>) => string
}

/** Whether the platform refused because somebody else has changed the order meanwhile. */
export const hasMoved = ({ success, resultCode }: Answer<unknown>): boolean =>
  !success && resultCode === 'status_error'

export const orderCommands = {
  cancel: {
    question: '是否取消该订单？',
    send: ({ code }) => orderApi.customer_order_cancel(code),
    isDone: ({ status }) => status === orderStatus.cancelled,
    done: '取消成功！',
    failed: answer => (hasMoved(answer) ? '取消失败，订单状态已改变' : '取消失败！'),
  },
  receive: {
    question: '确认收货后将会自动完成订单，之后不能再发起售后。',
    send: ({ code }) => memberOrderApi.customer_order_finish({ orderCodes: code }),
    isDone: ({ status }) => status === orderStatus.completed,
    done: '确认收货成功',
    failed: ({ message }) => `确认收货失败，${whyFailed(message)}`,
  },
  hide: {
    question: '是否确认删除订单',
    async send({ code, isCustomerReaded }) {
      if (isCustomerReaded === 0) await orders.customer_order_set_read(code)
      return orders.hideOrder(code, 'customer')
    },
    done: '删除成功！',
    failed: () => '删除失败！',
  },
} satisfies Record<string, OrderCommand>

/** The buyer withdraws the after-sale of one line. */
export const withdrawing = ({ afterSale }: OrderItem): OrderCommand => ({
  question: '是否确认取消售后申请',
  send: () => orders.after_sale_cancel(afterSale?.code ?? ''),
  isDone: order => afterSaleWith(order, afterSale?.code)?.status === afterSaleStatus.cancelled,
  done: '取消申请成功',
  failed: ({ message }) => `取消申请失败，${whyFailed(message)}`,
})
