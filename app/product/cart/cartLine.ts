import type { CartLine } from '../../core/types/cart'
import { EXPIRED, ON_SHELF } from '../../core/types/source'
import { type SkuPrice, skuDataMap, skuOf } from '../skuMap'
import { shareDiscount } from '../total'

/** The parts of a checkout, in the order in which they are shown. */
export const sections = {
  virtual: '虚拟商品',
  deposit: '定金商品',
  logistics: '物流商品',
  service: '到店商品',
  fresh: '生鲜商品',
}
export type Section = keyof typeof sections

/** Delivered goods, or goods handed over in the store, or goods that only need a contact. */
export const sectionOf = ({ event }: CartLine): Section | undefined => {
  const kind = event.product?.typeCode
  if (kind === 'logistics') return event.addressType === 'merchant' ? 'service' : 'logistics'
  return kind in sections ? (kind as Section) : undefined
}

export const lineKey = ({ eventCode, id }: CartLine): string => `${eventCode ?? ''}${id}`

export const skuOfLine = ({ event, skuProperties }: CartLine): SkuPrice | undefined =>
  skuOf(skuDataMap(event), skuProperties)

/** What a line costs before and after its share discounts, in fen. */
export interface LinePrice {
  gross: number
  discount: number
  net: number
}

export const linePrice = (line: CartLine): LinePrice => {
  const gross = (skuOfLine(line)?.price ?? 0) * line.num
  const discount = shareDiscount(line.coupons, line.num, gross)
  return { gross, discount, net: gross - discount }
}

/** Why a line can no longer be bought; "" while it can. */
export const lineFault = (line: CartLine, now = Date.now()): string => {
  const { status, endTime, product } = line.event
  if (status === EXPIRED || (endTime && now > endTime)) return '已过期'
  if (status !== ON_SHELF || product?.status !== ON_SHELF) return '已下架'
  if (product.store?.status !== ON_SHELF || !skuOfLine(line)?.price || !sectionOf(line)) return '已失效'
  return line.status === ON_SHELF ? '' : '已售罄'
}

export const isBuyable = (line: CartLine, now?: number): boolean => !lineFault(line, now)
