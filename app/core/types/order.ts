import type { Flag, Time } from './basics'
import type { GoodsEvent, PlayType } from './goods'
import type { GoodsKind } from './source'

/** Paid orders are in progress until they are completed, refunded, or somebody applies for an after-sale. */
export const orderStatus = {
  cancelled: 0,
  unpaid: 1,
  paid: 2,
  completed: 3,
  refunded: 4,
  afterSale: 5,
} as const
export type OrderStatus = (typeof orderStatus)[keyof typeof orderStatus]

export const afterSaleStatus = {
  applied: 1,
  accepted: 2,
  refused: 3,
  returning: 4,
  completed: 5,
  cancelled: 6,
} as const
export type AfterSaleStatus = (typeof afterSaleStatus)[keyof typeof afterSaleStatus]

/** Refund after the goods have come back, or refund only. */
export type AfterSaleType = 'return_order' | 'refund_order'

/** One step of either party. `content` is JSON text. */
export interface AfterSaleReply {
  typeCode: 'store_agree' | 'store_refuse' | 'upload_return_info' | 'store_receive'
  content: string
  url?: string
  createdTime?: Time
}

export interface AfterSale {
  code: string
  typeCode: AfterSaleType
  typeCodeName?: string
  status: AfterSaleStatus
  /** The reason chosen, and the buyer's own words. */
  title?: string
  description?: string
  /** JSON text of a list of pictures. */
  url?: string
  createdTime: Time
  replys: AfterSaleReply[]
}

/** A coupon used on a line. Member coupons carry `vip_pay`. */
export interface UsedCoupon {
  typeCode: 'vip_pay' | 'share'
  value: number
}

/** One line of an order. Money in fen. */
export interface OrderItem {
  code: string
  /** How the order is handled, and what the product is. */
  typeCode: GoodsKind
  productTypeCode: GoodsKind
  eventCode: string
  eventTypeCode: PlayType
  eventTitle: string
  productName: string
  /** JSON texts of `GoodsMedia`. */
  eventFileUrls: string
  productFileUrls: string
  skuName?: string
  /** The attached choices of this line. Without it, those in the order's memo hold for every line. */
  customerOrderMemo?: string
  num: number
  price: number
  totalPrice: number
  returnAble?: Flag
  /** Kept when a deposit is refunded. */
  damagePrice?: number
  /** Paid from the balance that the buyer has charged with the seller. */
  balanceAmount?: number
  /** Discount because a friend shared the goods. */
  discountsAmount?: number
  coupons?: UsedCoupon[]
  eventAddress?: string
  eventLng?: number
  eventLat?: number
  trackingNumberExist?: boolean
  afterSale?: AfterSale
}

export interface OrderVariable {
  keyName: 'event_title' | 'event_description' | 'event_typecode' | 'tracking_number'
  value: string
}

/**
 * An order of one buyer at one enterprise. The supplier (`storeCode`) owns the goods; the seller
 * (`onshelfStoreCode`) has them on its shelf and differs from the supplier when an agent sells.
 */
export interface BatchOrder {
  id: string
  code: string
  status: OrderStatus
  createdTime: Time
  modifiedTime: Time
  /** The order can be paid until then. */
  endPayTime: Time
  /** End of the write-off period, or of the deposit. */
  dueTime?: Time
  payMode?: string
  addressType: GoodsEvent['addressType']
  /** The buyer collects the goods in the shop. */
  toShop?: Flag
  address?: string
  lng?: number
  lat?: number
  linkman?: string
  phone?: string
  user: { id: string; nickname: string; phone: string; headimg: string }
  storeCode: string
  store: {
    code: string
    name: string
    userId: string
    addr: string
    storeAddr: string
    storeLng: number
    storeLat: number
  }
  onshelfStoreCode: string
  onshelfStore: {
    code: string
    name: string
    headimg: string
    bgUrls: string[]
    userId: string
    userNickname: string
    userPhone: string
  }
  eventAddress?: string
  eventLng?: number
  eventLat?: number
  /** User code of whoever led the buyer to the goods. */
  refUserCode?: string
  /** 0 until an agent has received what the supplier sent it for collection. */
  isSigned?: Flag
  /** A tracking number, or the serial code of virtual goods, has been given. */
  trackingNumberExist?: boolean
  carriage: number
  /** Goods and freight less the discounts; and what of it was not paid from the balance. */
  totalPrice: number
  payPrice?: number
  totalPriceYuan: string
  customerOrderMemo?: string
  isCustomerReaded?: Flag
  isStoreReaded?: Flag
  isOnshelfReaded?: Flag
  returnAble?: Flag
  damagePrice?: number
  variables: OrderVariable[]
  items: OrderItem[]
  /** Pieces. */
  count?: number
  typeCode: GoodsKind
  productTypeCode: GoodsKind
  afterSale?: AfterSale
}

/** An order of one line, whose fields stand on the order itself. */
export type SingleOrder = Omit<BatchOrder, 'items'> & OrderItem

/** Who looks at an order: its buyer, or one of its enterprises. */
export type OrderRole = 'customer' | 'merchant'
