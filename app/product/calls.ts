import { get, gives, givesList, givesNothing, givesOrNull, ORDER_URL, params, post } from '../core/call'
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
  cart_new_cart: post(`${ORDER_URL}/cart/new`, params<NewCartLine>, givesNothing),

  /** Pays into the member balance with an enterprise. The cashier itself uses `memberRecharge`. */
  payMemberByBalance: post(
    `${ORDER_URL}/merchantMemberBalance/unipay`,
    payCalls.memberRecharge.pack,
    payCalls.memberRecharge.answer,
  ),

  customer_order_new: newOrder(`${ORDER_URL}/customerOrder/new`),
  originalEventNewSkuOrder: newOrder(`${ORDER_URL}/originalEvent/newSkuOrder`),
  rebateEventNewSkuOrder: newOrder(`${ORDER_URL}/rebateEvent/newSkuOrder`),
  internalRewardSkuOrderNew: newOrder(`${ORDER_URL}/inRewardEvent/newSkuOrder`),
  internalRewardOrderNew: newOrder(`${ORDER_URL}/inRewardEvent/newOrder`),
  discount_order_new: newOrder(`${ORDER_URL}/discountEvent/newOrder`),
  reward_order_new: newOrder(`${ORDER_URL}/rewardEvent/newOrder`),

  /** The buyer's share discounts for one SKU of an offer, and for a product whoever offers it. */
  myCouponList: get(
    `${ORDER_URL}/coupon/myCouponList`,
    params<{ onshelfCode?: string; skuProperties?: string }>,
    givesList<GoodsCoupon>,
  ),
  coupon_mylist: get(
    `${ORDER_URL}/coupon/productList`,
    (productCode: string) => ({ productCode }),
    givesList<GoodsCoupon>,
  ),

  /** What a product's template charges in some provinces, whose codes come as JSON text. Null without a template. */
  logisics_temple_info: get(
    `${ORDER_URL}/logistics/template/product`,
    (productCode: string, provinceCodes: string) => ({ productCode, provinceCodes }),
    givesOrNull<ProductFreight>,
  ),

  addStoreBrowRecord: post(
    `${ORDER_URL}/event/browse`,
    params<{ catalog?: string; catalogName?: string; title?: string; eventCode?: string }>,
    givesNothing,
    'reads',
  ),
  brows_record_activity: get(
    `${ORDER_URL}/event/attendee`,
    (eventCode: string) => ({ eventCode }),
    givesOrNull<Attendee>,
  ),
  /** Joins the share reward of an offer, when somebody starts to share it. */
  rewardEvent_attend: attend(`${ORDER_URL}/rewardEvent/attend`),
}
