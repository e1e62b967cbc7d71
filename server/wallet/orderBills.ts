import { type BatchOrder, type OrderItem, orderStatus } from '../../app/core/types/order'
import { settlementStatus } from '../../app/core/types/settlement'
import { refundAmount } from '../../app/core/utils/orderAmounts'
import type { World } from '../core/world'
import { book, ledger } from './ledger'

/** The income of a completed order passes its audit by itself after this time. */
const AUDIT_TIME = 30_000

/** What all bills of an order say. They show one of its lines. */
const about = (order: BatchOrder, line: OrderItem) => ({
  relationType: 'relation_type_customer_order' as const,
  relationCode: order.code,
  summary: line.eventTitle,
  picture: line.eventFileUrls,
  relation: {
    price: line.price,
    num: line.num,
    totalPrice: line.totalPrice,
    productDescription: line.skuName,
  },
})

const incomesOf = (world: World, order: BatchOrder) =>
  ledger(world).filter(
    ({ type, relationType, relationCode }) =>
      type === 'type_income' &&
      relationType === 'relation_type_customer_order' &&
      relationCode === order.code,
  )

/** Books the buyer's expense, and the same amount as the seller's income. */
export const bookPayment = (world: World, order: BatchOrder, tradingTime?: number): void => {
  const bill = { ...about(order, order.items[0]), amount: order.totalPrice, tradingTime }
  book(world, { ...bill, userId: order.user.id, type: 'type_pay' })
  book(world, {
    ...bill,
    userId: order.onshelfStore.userId,
    type: 'type_income',
    batchNum: 'customer_order_income',
    isOutstanding: true,
  })
}

/** Sends the incomes of a completed order to the audit. */
export const creditIncomes = (world: World, order: BatchOrder): void => {
  for (const income of incomesOf(world, order)) {
    income.isOutstanding = false
    const pass = () => {
      if (income.status === settlementStatus.awaitingAudit) income.status = settlementStatus.withdrawable
    }
    world.after(AUDIT_TIME, pass, 'income')
  }
}

/** Books the refund of a line, and takes it out of the seller's income. */
export const bookRefund = (world: World, order: BatchOrder, line: OrderItem, tradingTime?: number): void => {
  const amount = refundAmount(order, line)
  book(world, { ...about(order, line), userId: order.user.id, type: 'type_refund', amount, tradingTime })
  const income = incomesOf(world, order).find(({ batchNum }) => batchNum === 'customer_order_income')
  if (!income) return
  income.amount -= amount
  if (!income.amount) Object.assign(income, { status: settlementStatus.failed, result: '订单已退款' })
}

/** Books a paid order of the demo world, with all that has become of it. */
export const bookPastOrder = (world: World, order: BatchOrder): void => {
  bookPayment(world, order, order.createdTime)
  if (order.status === orderStatus.refunded) {
    for (const line of order.items) bookRefund(world, order, line, line.afterSale?.createdTime)
  }
  if (order.status !== orderStatus.completed) return
  for (const income of incomesOf(world, order)) {
    Object.assign(income, { isOutstanding: false, status: settlementStatus.withdrawable })
  }
}
