import type { GoodsCoupon } from '../core/types/coupon'
import type { GoodsEvent } from '../core/types/goods'
import type { SkuSelection } from '../core/types/sku'
import { selectedSku } from './skuSelection'
import { shareDiscount, type Total, total } from './total'

export interface BuyNow {
  event: GoodsEvent
  selection: SkuSelection
  /** Share discounts of the buyer. */
  shares?: GoodsCoupon[]
  /** What the chosen member coupons save, the freight, and the balance that may pay, in fen. */
  coupons?: number
  freight?: number
  balance?: number
}

/** The price of a selection that is bought without the cart. */
export const buyNowTotal = ({ event, selection, shares, ...charges }: BuyNow): Total => {
  const goods = (selectedSku(event, selection)?.price ?? 0) * selection.buyNum
  return total({ goods, share: shareDiscount(shares, selection.buyNum, goods), ...charges })
}
