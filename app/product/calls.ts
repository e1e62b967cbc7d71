import { get, gives, givesNothing, givesOrNull, params, post } from '../core/call'
import { payCalls } from '../core/calls/payCalls'
import type { GoodsCoupon } from '../core/types/coupon'
import type { ProductFreight } from '../core/types/freight'
import type { NewOrderParams } from './orderParams'

/** Goods on their way into the cart. */
export interface NewCartLine {
  eventCode: string
  onshelfCode: string
  skuProperties: string
  num: number
  /** Only for `inreward` goods: the user code of whoever led the buyer here. */
  refUserCode?: string
  customerOrderMemo?: string
}

/** Somebody who took part in an offer lately. */
export interface Attendee {
  nickname: string
  headimg: string
}

const attend = (path: string) => post(path, (eventCode: string) => ({ eventCode }), givesNothing)

/** Answers the code of the new order. */
const newOrder = (path: string) => post(path, params<NewOrderParams>, gives<string>)

export const productCalls = {
  cart_new_cart: post('/order/cart/new', params<NewCartLine>, givesNothing),

  /** Pays into the member balance with an enterprise. The cashier itself uses `memberRecharge`. */
  payMemberByBalance: post(
    '/order/merchantMemberBalance/unipay',
    payCalls.memberRecharge.pack,
    payCalls.memberRecharge.answer,
  ),

  customer_order_new: newOrder('/order/customerOrder/new'),
  originalEventNewSkuOrder: newOrder('/order/originalEvent/newSkuOrder'),
  rebateEventNewSkuOrder: newOrder('/order/rebateEvent/newSkuOrder'),
  internalRewardSkuOrderNew: newOrder('/order/inRewardEvent/newSkuOrder'),
  internalRewardOrderNew: newOrder('/order/inRewardEvent/newOrder'),
  discount_order_new: newOrder('/order/discountEvent/newOrder'),
  reward_order_new: newOrder('/order/rewardEvent/newOrder'),

  /** The buyer's share discounts for one SKU of an offer, and for a product whoever offers it. */
  myCouponList: get(
    '/order/coupon/myCouponList',
    params<{ onshelfCode?: string; skuProperties?: string }>,
    gives<GoodsCoupon[]>,
  ),
  coupon_mylist: get(
    '/order/coupon/productList',
    (productCode: string) => ({ productCode }),
    gives<GoodsCoupon[]>,
  ),

  /** What a product's template charges in some provinces, whose codes come as JSON text. Null without a template. */
  logisics_temple_info: get(
    '/order/logistics/template/product',
    (productCode: string, provinceCodes: string) => ({ productCode, provinceCodes }),
    givesOrNull<ProductFreight>,
  ),

  addStoreBrowRecord: post(
    '/order/event/browse',
    params<{ catalog?: string; catalogName?: string; title?: string; eventCode?: string }>,
    givesNothing,
  ),
  brows_record_activity: get(
    '/order/event/attendee',
    (eventCode: string) => ({ eventCode }),
    givesOrNull<Attendee>,
  ),
  /** Joins the share reward of an offer, when somebody starts to share it. */
  rewardEvent_attend: attend('/order/rewardEvent/attend'),
}
