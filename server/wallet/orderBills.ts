import type { CartLine } from '../../app/core/types/cart'
import { type BatchOrder, type OrderItem, orderStatus } from '../../app/core/types/order'
import { settlementStatus } from '../../app/core/types/settlement'
import { sum } from '../../app/core/utils/numbers'
import { refundAmount, returnsFreight } from '../../app/core/utils/orderAmounts'
import type { World } from '../core/world'
import type { Commission } from '../team/commissions'
import { recordSales, refundSale, type Sale, sales } from '../team/sales'
import { audit, billedPayMode, book, isPending, ledger, totalOf } from './ledger'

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

/**
 * Divides an amount that was paid for some lines. The supplier of an agency sale gets supply price and freight,
 * partners their commissions, the seller the rest: one share for each person and kind.
 */
const sharesOf = (order: BatchOrder, lines: Sale[], amount: number, freight: number): Commission[] => {
  const shares: Commission[] = []
  for (const commission of lines.flatMap(({ commissions }) => commissions)) {
    const known = shares.find(one => one.userId === commission.userId && one.batchNum === commission.batchNum)
    if (known) known.amount += commission.amount
    else shares.push({ ...commission })
  }
  if (order.storeCode !== order.onshelfStoreCode) {
    const supply = lines.reduce((all, line) => all + line.supply, freight)
    shares.push({ userId: order.store.userId, batchNum: 'customer_order_income_supply', amount: supply })
  }
  const rest = amount - totalOf(shares)
  return [{ userId: order.onshelfStore.userId, batchNum: 'customer_order_income', amount: rest }, ...shares]
}

interface PaymentTerms {
  /** What recharge gifts have paid of each line. No money has come in for it, so the seller does without. */
  gifts?: number[]
  tradingTime?: number
}

interface RefundTerms {
  /** What goes back to the recharge gifts. */
  gift?: number
  tradingTime?: number
}

/** Records an order's sales, and books the buyer's expense and the incomes that add up to it, less the gifts. */
export const bookPayment = (
  world: World,
  order: BatchOrder,
  bought: CartLine[],
  { gifts = [], tradingTime = world.now() }: PaymentTerms = {},
): void => {
  const { totalPrice, payPrice = totalPrice, carriage, items, user } = order
  const bill = { ...about(order, items[0]), tradingTime, payMode: billedPayMode(order.payMode) }
  // One purchase is one expense. It names the channel only if that has taken the whole sum.
  const payMode = payPrice === totalPrice ? bill.payMode : undefined
  book(world, { ...bill, userId: user.id, type: 'type_pay', amount: totalPrice, payMode })
  const sold = recordSales(world, order, bought, tradingTime, gifts)
  for (const share of sharesOf(order, sold, totalPrice - sum(gifts), carriage)) {
    book(world, { ...bill, ...share, type: 'type_income', isOutstanding: true })
  }
}

/** Sends the incomes of an order that is over to the audit. */
export const creditIncomes = (world: World, order: BatchOrder): void => {
  for (const income of incomesOf(world, order)) audit(world, income)
}

/** Books the refund of a line, and takes it out of the incomes. */
export const bookRefund = (
  world: World,
  order: BatchOrder,
  line: OrderItem,
  { gift = 0, tradingTime }: RefundTerms = {},
): void => {
  const amount = refundAmount(order, line)
  book(world, { ...about(order, line), userId: order.user.id, type: 'type_refund', amount, tradingTime })
  const refunded = sales(world).filter(({ lineCode }) => lineCode === line.code)
  const incomes = incomesOf(world, order)
  const freight = returnsFreight(order, line) ? order.carriage : 0
  for (const share of sharesOf(order, refunded, amount - gift, freight)) {
    const income = incomes.find(
      ({ userId, batchNum }) => userId === share.userId && batchNum === share.batchNum,
    )
    if (!income) continue
    income.amount -= share.amount
    // The penalty of a later line revives an income of which nothing was left.
    if (income.amount) Object.assign(income, { status: settlementStatus.awaitingAudit, result: undefined })
    else Object.assign(income, { status: settlementStatus.failed, result: '订单已退款' })
  }
  for (const sale of refunded) refundSale(world, sale, amount)
}

/** Books a paid order of the demo world, with all that has become of it. */
export const bookPastOrder = (world: World, order: BatchOrder, bought: CartLine[]): void => {
  bookPayment(world, order, bought, { tradingTime: order.createdTime })
  if (order.status === orderStatus.refunded) {
    for (const line of order.items)
      bookRefund(world, order, line, { tradingTime: line.afterSale?.createdTime })
  }
  if (order.status !== orderStatus.completed && order.status !== orderStatus.refunded) return
  for (const income of incomesOf(world, order).filter(isPending)) {
    Object.assign(income, { isOutstanding: false, status: settlementStatus.withdrawable })
  }
}
