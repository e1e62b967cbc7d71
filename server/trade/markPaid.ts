import type { CartLine } from '../../app/core/types/cart'
import { type BatchOrder, orderStatus } from '../../app/core/types/order'
import { DAY } from '../../app/core/utils/dates'
import { handledAs } from './newOrder'

/** Days after the payment until services and virtual goods end by themselves; 0 for those that wait. */
export const writeOffDays = (line: CartLine): number =>
  ['service', 'virtual'].includes(handledAs(line)) ? (line.event.product.autoFinishTime ?? 0) : 0

/** Notes a payment. */
export const markPaid = (order: BatchOrder, line: CartLine, payMode: string, now: number): void => {
  const days = writeOffDays(line)
  order.status = orderStatus.paid
  order.payMode = payMode
  if (days) order.dueTime = now + days * DAY
}
