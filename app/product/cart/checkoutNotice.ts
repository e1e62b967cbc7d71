import { sum } from '../../core/utils/numbers'
import { noRefundText, penaltyText, severalText, writeOffText } from '../order/orderNotice'
import { type CartStoreOrder, type CheckoutLine, penaltyOf } from './checkout'
import { undeliveredLines } from './checkoutFreight'

const notesOf = ({ event }: CheckoutLine, vouchers: number) =>
  [writeOffText(event), severalText(event, vouchers), noRefundText(event)].filter(Boolean)

/** What is told below the goods of one kind. A note that holds only for some of them names its goods. */
export const goodsNotes = (lines: CheckoutLine[]): string[] => {
  // Different vouchers for one shop become one order, too.
  const vouchers = sum(lines.map(({ event, num }) => (writeOffText(event) ? num : 0)))
  const notes = lines.flatMap(line =>
    notesOf(line, vouchers).map(note =>
      lines.every(other => notesOf(other, vouchers).includes(note)) ? note : `${line.event.title}：${note}`,
    ),
  )
  return [...new Set(notes)]
}

/** What the buyer must know before paying; "" when there is nothing. */
export const checkoutNotice = (stores: CartStoreOrder[]): string => {
  const undelivered = Object.keys(undeliveredLines(stores)).length
  const penalty = stores.reduce((sum, store) => sum + penaltyOf(store), 0)
  return [
    undelivered && `有${undelivered}个商品无法配送至收货地址所在区域，本次不会购买`,
    penalty && penaltyText(penalty),
  ]
    .filter(Boolean)
    .join('\n')
}
