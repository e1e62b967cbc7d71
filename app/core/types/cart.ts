import type { GoodsCoupon } from './coupon'
import type { GoodsEvent } from './goods'

export interface CartVariable {
  keyName: 'ref_user_code'
  value: string
}

/** What a buyer has put into the cart: pieces of one SKU of one goods event. */
export interface CartLine {
  id: string
  code: string
  eventCode: string
  num: number
  skuProperties: string
  /** 1 can be bought; 0 none left. */
  status: 0 | 1
  onshelfCode: string
  coupons: GoodsCoupon[]
  /** `ref_user_code`: whose card led to the goods. */
  vars: CartVariable[]
  customerOrderMemo?: string
  event: GoodsEvent
}
