import { askMap } from './mapService'
import { locator } from './native/location'
import type { AreaNames, MapPlace, PlaceResult, Position } from './types/places'
import { toMapGrid } from './utils/mapGrid'

export interface LocationResult<T> {
  result: boolean
  data: T
}

/** The whole country, as a region to search in. */
export const COUNTRY = '中国'
/** Metres around a point in which places count as nearby. */
const NEARBY = 3000
const PAGE_SIZE = 20

const placeResult = ({ id = '', title = '', address = '', location, ad_info }: MapPlace): PlaceResult => ({
  uid: id,
  name: title,
  address,
  addr: address,
  location: location ?? { lat: 0, lng: 0 },
  province: ad_info?.province ?? '',
  city: ad_info?.city ?? '',
  district: ad_info?.district ?? '',
  adcode: ad_info?.adcode,
})

const search = async (query: Record<string, string | number>) => {
  const answer = await askMap('/ws/place/v1/search', { ...query, page_size: PAGE_SIZE })
  return answer?.data.map(placeResult) ?? []
}

/** Names the areas at a point. */
export const geocode = async (longitude: number, latitude: number): Promise<LocationResult<AreaNames>> => {
  const answer = await askMap('/ws/geocoder/v1/', { location: `${latitude},${longitude}` })
  return { result: Boolean(answer), data: answer?.result.ad_info ?? {} }
}

/** The phone's position with its areas. Rejects when there is none. */
export const location = async (): Promise<LocationResult<Position>> => {
  const position = toMapGrid(await locator.position())
  const { data } = await geocode(position.longitude, position.latitude).catch(() => ({ data: {} }))
  return { result: true, data: { ...data, ...position } }
}

/** Places near a point: words joined with "&" must all fit; `tag` is a category, or empty. */
export const poi = async (
  longitude: number,
  latitude: number,
  keyword: string,
  tag: string,
  radius = NEARBY,
): Promise<LocationResult<PlaceResult[]>> => {
  const boundary = `nearby(${latitude},${longitude},${radius})`
  const filter: Record<string, string> = tag ? { filter: `category=${tag}` } : {}
  return { result: true, data: await search({ keyword, boundary, orderby: '_distance', ...filter }) }
}

/** Places near a point, of every category. */
export const poiSearchKeyword = (longitude: number, latitude: number, keyword: string) =>
  poi(longitude, latitude, keyword, '')

export const NOTHING_FOUND = 'nothing found'

/** Finds an address or a place by its name in a region. Rejects when there is nothing. */
export const addr = async (region: string, text: string, longitude?: number, latitude?: number) => {
  const near = longitude && latitude ? `,${latitude},${longitude}` : ''
  const data = await search({ keyword: text, boundary: `region(${region},0${near})` })
  const best = data[0]?.location ?? (await askMap('/ws/geocoder/v1/', { address: text }))?.result.location
  if (!best) throw new Error(NOTHING_FOUND)
  return { longitude: best.lng, latitude: best.lat, data }
}
