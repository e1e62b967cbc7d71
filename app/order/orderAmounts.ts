import type { BatchOrder, OrderItem } from '../core/types/order'
import { type AnyOrder, linesOf } from './orderLines'

/** The price lines of an order in fen, from the goods down to what was paid. */
export interface OrderAmounts {
  goods: number
  freight: number
  share: number
  coupons: number
  balance: number
  paid: number
  total: number
}

const sum = (amounts: (number | undefined)[]): number =>
  amounts.reduce<number>((all, amount) => all + (amount ?? 0), 0)

export const orderAmounts = (order: AnyOrder): OrderAmounts => {
  const lines = linesOf(order)
  const used = lines.flatMap(({ coupons }) => coupons ?? [])
  const goods = sum(lines.map(({ price, num }) => (price ?? 0) * (num ?? 0)))
  const total = order.totalPrice ?? goods
  return {
    goods,
    freight: order.carriage ?? 0,
    share: sum(lines.map(({ discountsAmount }) => discountsAmount)),
    coupons: sum(used.filter(({ typeCode }) => typeCode === 'vip_pay').map(({ value }) => value)),
    balance: sum(lines.map(({ balanceAmount }) => balanceAmount)),
    paid: order.payPrice ?? total,
    total,
  }
}

/** What several unpaid orders cost together. */
export const amountToPay = (orders: Pick<BatchOrder, 'totalPrice'>[]): number =>
  sum(orders.map(({ totalPrice }) => totalPrice))

/** The codes of all lines, as services take them. */
export const lineCodes = (orders: AnyOrder[]): string =>
  orders
    .flatMap(linesOf)
    .map(({ code }) => code)
    .join(',')

/** What an order came down by; null for records that do not tell. */
export const orderSaving = ({
  price,
  num,
  carriage = 0,
  totalPrice,
}: {
  price?: number
  num?: number
  carriage?: number
  totalPrice?: number
}): number | null => (price && num && totalPrice ? Math.max(0, price * num + carriage - totalPrice) : null)

/** What the refund of a line pays back: with the freight when it is the whole order, less a kept deposit. */
export const refundAmount = (order: AnyOrder, line: OrderItem): number => {
  const paid = linesOf(order).length > 1 ? line.totalPrice : order.totalPrice
  return paid - (line.typeCode === 'deposit' ? (line.damagePrice ?? 0) : 0)
}
