import { penaltyText } from '../order/orderNotice'
import { type CartStoreOrder, penaltyOf } from './checkout'
import { undeliveredLines } from './checkoutFreight'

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
