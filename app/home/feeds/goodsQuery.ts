import { ROOT_TAG } from '../../core/appConstants'
import type { GoodsQuery } from '../../core/calls/goods'
import { d } from '../../core/state'

/** Goods that are delivered, or that the buyer gets in the store. */
export type HandOver = 'logistics' | 'service'

const tagCodesOf = (tag: string | null | undefined) => (tag ? JSON.stringify([tag]) : null)

/** What every goods query tells about where its visitor is. */
const place = () => ({ lng: d.lng, lat: d.lat, locationCityId: d.locationCity?.id ?? null })

/** A page of the home's goods: the nearest first when the buyer goes to the store. */
export const homeGoodsQuery = (pageIndex: number, kind?: HandOver): GoodsQuery => ({
  pageIndex,
  pageLimit: 20,
  productTypeCode: kind,
  addressType: kind === 'logistics' ? 'user' : undefined,
  sortType: kind === 'service' ? 'distance' : 'weight',
  sortOrder: kind === 'service' ? 'asc' : 'desc',
  tagCodes: tagCodesOf(ROOT_TAG),
  typeCodes: JSON.stringify(['original', 'universalRebate']),
  ...place(),
})
