import type { CartLine } from '../../app/core/types/cart'
import { type BatchOrder, orderStatus } from '../../app/core/types/order'
import { DAY } from '../../app/core/utils/dates'

/** Notes a payment. Services and virtual goods end by themselves some days after it. */
export const markPaid = (order: BatchOrder, { event }: CartLine, payMode: string, now: number): void => {
  const days = event.product.autoFinishTime
  order.status = orderStatus.paid
  order.payMode = payMode
  if (days && (order.typeCode === 'service' || order.typeCode === 'virtual')) order.dueTime = now + days * DAY
}
