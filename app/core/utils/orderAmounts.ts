import type { BatchOrder, OrderItem } from '../types/order'
import { sum } from './numbers'
import { type AnyOrder, isRefunded, linesOf } from './orderLines'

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

interface Priced {
  price?: number
  num?: number
}

/** What an order came down by; null for records that do not tell. Of its lines only a discount tells. */
export const orderSaving = ({
  price,
  num,
  carriage = 0,
  totalPrice,
  items,
}: Priced & { carriage?: number; totalPrice?: number; items?: Priced[] | null }): number | null => {
  if (!totalPrice) return null
  const savingOn = (goods: number) => Math.max(0, goods + carriage - totalPrice)
  if (price && num) return savingOn(price * num)
  return savingOn(sum((items ?? []).map(line => (line.price ?? 0) * (line.num ?? 0)))) || null
}

/** The goods of an order before its discounts, for records that tell only its total with the freight. */
export const goodsPrice = (
  { totalPrice = 0, carriage = 0 }: { totalPrice?: number; carriage?: number },
  saving = 0,
): number => totalPrice - carriage + saving

/** When a line was paid back; for records that do not tell, when this was asked for. */
const refundedAt = ({ afterSale }: OrderItem): number =>
  afterSale?.replys?.at(-1)?.createdTime ?? afterSale?.createdTime ?? 0

/** Whether the refund of a line pays the freight back too: the last one of an order does. */
export const returnsFreight = (order: AnyOrder, line: OrderItem): boolean => {
  const lines = linesOf(order)
  const others = lines.filter(({ code }) => code !== line.code)
  if (!others.every(isRefunded)) return false
  if (!isRefunded(line)) return true
  const last = lines.reduce((latest, one) => (refundedAt(one) >= refundedAt(latest) ? one : latest))
  return last.code === line.code
}

/** What the refund of a line pays back, less a kept deposit. */
export const refundAmount = (order: AnyOrder, line: OrderItem): number => {
  const paid = line.totalPrice + (returnsFreight(order, line) ? (order.carriage ?? 0) : 0)
  return paid - (line.typeCode === 'deposit' ? Math.min(paid, line.damagePrice ?? 0) : 0)
}

/** What has been paid back of an order so far. */
export const refundedSoFar = (order: AnyOrder): number =>
  sum(
    linesOf(order)
      .filter(isRefunded)
      .map(line => refundAmount(order, line)),
  )
