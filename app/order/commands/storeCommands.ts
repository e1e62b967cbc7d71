import { orders } from '../../core/orders'
import type { OrderCommand } from './orderCommands'

/** What an enterprise does with an order in its lists. */
export const storeCommands = {
  sign: {
    question: '是否确认签收',
    sure: '确认',
    send: ({ code }) => orders.customer_order_sign(code),
    done: '签收成功',
    failed: () => '签收失败',
  },
  finish: {
    question: '确认收货后将会自动完成订单。',
    send: ({ code }) => orders.customer_order_finish(code),
    done: '确认收货成功',
    failed: () => '确认收货失败',
  },
  hide: {
    question: '是否确认删除订单',
    send: ({ code }) => orders.customer_order_hide(code),
    done: '删除成功！',
    failed: () => '删除失败！',
  },
} satisfies Record<string, OrderCommand>
