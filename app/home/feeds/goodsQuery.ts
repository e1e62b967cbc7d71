import { ROOT_TAG } from '../../core/appConstants'
import type { GoodsQuery } from '../../core/calls/goods'
import { d } from '../../core/state'

/** Goods that are delivered, or that the buyer gets in the store. */
export type HandOver = 'logistics' | 'service'

/** The kind after a tap: the chosen one tapped again shows all. */
export const toggled = (chosen: HandOver | undefined, tapped: HandOver): HandOver | undefined =>
  chosen === tapped ? undefined : tapped

/** A list as the platform takes it: JSON text, or null when it is empty. */
export const listOf = (...codes: (string | null | undefined)[]): string | null => {
  const present = codes.filter(Boolean)
  return present.length ? JSON.stringify(present) : null
}

/** Where the visitor is. */
export const place = () => ({ lng: d.lng, lat: d.lat, locationCityId: d.locationCity?.id ?? null })

/** The query for a kind of goods. In the store a buyer also gets delivered goods that can be collected there. */
export const kindQuery = (kind?: HandOver): GoodsQuery => {
  if (kind === 'logistics') return { addressType: 'user', productTypeCode: 'logistics' }
  if (kind === 'service')
    return { addressType: 'merchant', productTypeCodes: listOf('logistics', 'service')! }
  return {}
}

/** A page of the home's goods: the nearest first when the buyer goes to the store. */
export const homeGoodsQuery = (pageIndex: number, kind?: HandOver): GoodsQuery => ({
  pageIndex,
  pageLimit: 20,
  productTypeCode: kind,
  addressType: kind === 'logistics' ? 'user' : undefined,
  sortType: kind === 'service' ? 'distance' : 'weight',
  sortOrder: kind === 'service' ? 'asc' : 'desc',
  tagCodes: listOf(ROOT_TAG),
  typeCodes: listOf('original', 'universalRebate'),
  ...place(),
})
