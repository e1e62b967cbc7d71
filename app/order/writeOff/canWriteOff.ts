import type { AnyOrder } from '../../core/utils/orderLines'
import { rules } from '../orderActionRules'
import { orderFacts } from '../orderFacts'

/** Whether an enterprise can end an order with its voucher, or once the buyer has the serial code of virtual goods. */
export const canWriteOff = (order: AnyOrder, merchantCode: string): boolean => {
  const facts = orderFacts(order, 'merchant', merchantCode, 'card')
  const { isPaid, kind, isSupplier, isSent } = facts
  if (kind === 'virtual') return isPaid && isSupplier && isSent
  return rules.writeOff.when(facts) || rules.finish.when(facts)
}
