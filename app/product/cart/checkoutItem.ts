import type { Freight } from '../../core/utils/freight'
import { goodsCover } from '../../core/utils/goodsMedia'
import { withChoices } from '../../core/utils/memo'
import { fen2yuan } from '../../core/utils/money'
import { plainKey } from '../skuMap'
import { skuOfLine } from './cartLine'
import type { CheckoutLine } from './checkout'

/** A line as the lists of the checkout show it. */
export interface CheckoutItem {
  title: string
  num: number
  skuproperty: string
  /** Yuan. */
  price: string
  imageUrl: string
  /** Where the goods are handed over, when they are not sent. */
  lng?: number
  lat?: number
  address?: string
  logisticsResult?: Freight
}

export const getEventData = (line: CheckoutLine): CheckoutItem => {
  const { event, num, skuProperties, logisticsResult } = line
  const { merchant, onshelf, fileJson, title } = event
  const key = plainKey(skuProperties)
  const onSale = onshelf?.onshelfSkus?.find(({ properties }) => plainKey(properties) === key)
  const price = skuOfLine(line)?.price
  return {
    title,
    num,
    // Goods without specifications have one SKU, without a key; its name says nothing.
    skuproperty: withChoices((key && onSale?.name) || '', line.customerOrderMemo),
    price: price ? fen2yuan(price) : '0',
    imageUrl: onSale?.url || goodsCover(fileJson) || '',
    lng: event.lng || merchant?.lng,
    lat: event.lat || merchant?.lat,
    address: event.address || merchant?.addr,
    logisticsResult,
  }
}
