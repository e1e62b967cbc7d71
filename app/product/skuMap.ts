import type { GoodsEvent, PlaySku } from '../core/types/goods'
import { removeEmpty } from '../core/utils/removeEmpty'

/** Stock and prices of one SKU as a buyer meets them, in fen. */
export interface SkuPrice {
  /** The SKU key as the services write it. */
  properties: string
  stock?: number
  /** Grams. */
  weight?: number
  price?: number
  /** The struck price. */
  referencePrice?: number
  /** The penalty for each piece when a deposit is refunded. */
  damagePrice?: number
  suggestedPriceYuan?: string
  url?: string
  /** The discount for each piece when a friend shared the goods. */
  discountPrice?: number
  /** Commissions: of the sharer or shared partner, and of the business partner. */
  bonus?: number
  managerBonus?: number
}

/** Look up with `skuOf`: neither blanks nor the order of the specifications make another SKU. */
export type SkuPriceMap = Map<string, SkuPrice>

/** The one form in which SKU keys are compared. */
export const plainKey = (key?: string | null) => removeEmpty(key).split('&').sort().join('&')

export const skuOf = (map: SkuPriceMap, key?: string | null): SkuPrice | undefined => map.get(plainKey(key))

const take = (sku: SkuPrice, source: Record<string, any>, fields: (keyof SkuPrice)[]) => {
  for (const field of fields) {
    if (source[field] !== undefined && source[field] !== null) Object.assign(sku, { [field]: source[field] })
  }
}

/** The record of each SKU under the play type of the offer. */
export const playSkus = (event?: GoodsEvent | null): PlaySku[] => {
  if (event?.typeCode === 'universalRebate') return event.rebateEventProducts ?? []
  if (event?.typeCode === 'inreward') return event.inRewardEventProduct ?? []
  return (event?.typeCode === 'original' && event.originalEventProducts) || []
}

/** A price of 0 means "as on the shelf", except where the play type sets the price itself. */
const givesPrice = (event: GoodsEvent, { price }: PlaySku, isKnown: boolean) =>
  Boolean(price) || event.typeCode === 'universalRebate' || (event.typeCode === 'inreward' && isKnown)

/** The SKUs of an offer. What the play type says wins over the shelf, and the shelf over the product. */
export const skuDataMap = (event?: GoodsEvent | null): SkuPriceMap => {
  const map: SkuPriceMap = new Map()
  const at = (properties = ''): SkuPrice => {
    const key = plainKey(properties)
    const sku = map.get(key) ?? { properties }
    map.set(key, sku)
    return sku
  }
  for (const sku of event?.product?.skus ?? []) {
    take(at(sku.properties), sku, ['stock', 'weight', 'price', 'damagePrice', 'suggestedPriceYuan'])
  }
  for (const sku of event?.onshelf?.onshelfSkus ?? []) {
    take(at(sku.properties), sku, ['price', 'url', 'referencePrice'])
  }
  for (const sku of playSkus(event)) {
    const isKnown = map.has(plainKey(sku.skuProperties))
    const target = at(sku.skuProperties)
    take(target, sku, ['discountPrice', 'bonus', 'managerBonus', 'referencePrice'])
    if (givesPrice(event!, sku, isKnown)) take(target, sku, ['price'])
  }
  return map
}

/** The stock of all SKUs together. */
export const totalStock = (event?: GoodsEvent | null): number =>
  (event?.product?.skus ?? []).reduce((sum, { stock }) => sum + (Number(stock) || 0), 0)
