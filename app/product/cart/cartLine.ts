import type { CartLine } from '../../core/types/cart'
import { ON_SHELF } from '../../core/types/source'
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

/** Whether a line can still be bought: nobody took the offer down, and it has a price. */
export const isBuyable = (line: CartLine, now = Date.now()): boolean => {
  const { event, status } = line
  const states = [status, event.status, event.product?.status, event.product?.store?.status]
  return (
    states.every(state => state === ON_SHELF) &&
    !(event.endTime && now > event.endTime) &&
    Boolean(skuOfLine(line)?.price && sectionOf(line))
  )
}
