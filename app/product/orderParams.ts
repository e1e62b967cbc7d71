import type { GoodsCoupon } from '../core/types/coupon'
import type { GoodsEvent, PlayType } from '../core/types/goods'
import type { SkuSelection } from '../core/types/sku'
import { remarkIn } from '../core/utils/memo'
import { regionLine } from '../core/utils/region'
import { memoOf, selectedSku } from './skuSelection'

/** A saved address as far as orders need it. */
export interface ShippingAddress {
  linkman?: string
  phone?: string
  userCode?: string
  provinceCode?: string
  provinceName?: string
  cityName?: string
  areaName?: string
  /** Street and number. */
  address?: string
}

/** The request that creates the order of one SKU. Lists travel as JSON text. */
export interface NewOrderParams {
  eventCode: string
  onshelfCode: string
  productCode: string
  productName: string
  skuProperties: string
  num: number
  /** The price of one piece in fen. The platform refuses an order whose price is not its own. */
  price: number
  customerOrderMemo: string
  couponIds?: string
  vipCouponCodes?: string
  /** Only for `inreward` goods: who led the buyer here. */
  inviteCode?: string
  linkman?: string
  phone?: string
  userCode?: string
  address?: string
  provinceCode?: string
  lng?: number
  lat?: number
}

export interface OrderChoice {
  event: GoodsEvent
  selection: SkuSelection
  /** The address of delivered goods. For other goods only the contact is read. */
  address?: ShippingAddress | null
  coupons?: GoodsCoupon[]
  vipCouponCodes?: string[]
  /** The card holder who led here, else the buyer's own code. */
  inviteCode?: string
  /** The buyer's own words to the seller. */
  remark?: string
}

/** What an order takes from an address. */
export const deliveryOf = (address?: ShippingAddress | null) => {
  const { linkman, phone, provinceCode, address: street = '' } = address ?? {}
  return { linkman, phone, provinceCode, address: regionLine(address ?? {}) + street }
}

/** Where the buyer gets the goods: `delivered` is his own address. */
const placeOf = (event: GoodsEvent, delivered: string): Pick<NewOrderParams, 'address' | 'lng' | 'lat'> => {
  const { typeCode } = event.product
  if (typeCode === 'logistics' && event.addressType !== 'merchant')
    return { address: delivered, lng: 0, lat: 0 }
  if (typeCode !== 'logistics' && typeCode !== 'service') return {}
  const { merchant } = event
  if (event.address && event.lng && event.lat)
    return { address: event.address, lng: event.lng, lat: event.lat }
  return { address: merchant.addr, lng: merchant.lng, lat: merchant.lat }
}

export const submitOrderParams = (choice: OrderChoice): NewOrderParams => {
  const { event, selection, address, coupons, vipCouponCodes, inviteCode, remark = '' } = choice
  const { address: delivered, ...contact } = deliveryOf(address)
  return {
    eventCode: event.code,
    onshelfCode: event.onshelfCode,
    productCode: event.productCode,
    productName: event.product.name || event.title,
    skuProperties: selection.selectPropertiesStr,
    num: selection.buyNum,
    price: selectedSku(event, selection)?.price ?? 0,
    customerOrderMemo: [memoOf(selection.otherSelectMap), remarkIn(remark)].filter(Boolean).join('&'),
    couponIds: coupons?.length ? JSON.stringify(coupons.map(({ id }) => id)) : undefined,
    vipCouponCodes: vipCouponCodes?.length ? JSON.stringify(vipCouponCodes) : undefined,
    inviteCode: event.typeCode === 'inreward' ? inviteCode : undefined,
    userCode: address?.userCode,
    ...contact,
    ...placeOf(event, delivered),
  }
}

/** The service member that creates an order of the offer, by its play type. */
export const orderCall = (typeCode: PlayType) => {
  if (typeCode === 'original') return 'originalEventNewSkuOrder'
  if (typeCode === 'universalRebate') return 'rebateEventNewSkuOrder'
  return typeCode === 'inreward' ? 'internalRewardSkuOrderNew' : 'customer_order_new'
}
