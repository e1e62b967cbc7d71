import { noRefundText, penaltyText, writeOffText } from '../order/orderNotice'
import { type CartStoreOrder, type CheckoutLine, penaltyOf } from './checkout'
import { undeliveredLines } from './checkoutFreight'

const notesOf = ({ event }: CheckoutLine) => [writeOffText(event), noRefundText(event)].filter(Boolean)

/** What is told below the goods of one kind. A note that holds only for some of them names its goods. */
export const goodsNotes = (lines: CheckoutLine[]): string[] => {
  const notes = lines.flatMap(line =>
    notesOf(line).map(note =>
      lines.every(other => notesOf(other).includes(note)) ? note : `${line.event.title}：${note}`,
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
