/*
 * Answers requests under `/ws/` as JSON: a search gives a sorted list of places, and the geocoder
 * turns a point into areas or an address into a point. The page checks the path, then `answer`
 * checks the key and picks one of the two handlers, which both work on the places of
 * `mappedPlaces`. A bad key or an empty result travels as a status in the body while the HTTP code
 * stays 200; an unknown path gives 404.
 */
import type { Page } from '../core/page'
import type { World } from '../core/world'
import { cities } from '../places/areas'
import { metres } from '../places/distance'
import { namesOf } from '../places/mapNames'
import { type MappedPlace, mappedPlaces } from './places'

/** The map's web service: searches for places and names points. */
const KEY = /^([A-Z0-9]{5}-){5}[A-Z0-9]{5}$/
const PAGE_SIZE = 20
/** A point further from every city than this lies outside the map. */
const NEAR_CITY = 300

interface Point {
  lat: number
  lng: number
}

/** Every word must stand somewhere in the record of the place. */
const matches = ({ title, address, category }: MappedPlace, keyword: string) =>
  keyword
    .split(/[&\s]+/)
    .filter(Boolean)
    .every(word => `${title} ${address} ${category}`.includes(word))

/**
 * Reads `nearby(lat,lng,radius)`, latitude first and the radius in whole digits. Other text gives
 * undefined, and the search then goes by region.
 */
const nearby = (boundary: string) => {
  const numbers = /^nearby\(([\d.-]+),([\d.-]+),(\d+)\)$/.exec(boundary)?.slice(1).map(Number)
  return numbers && { centre: { lat: numbers[0], lng: numbers[1] }, radius: numbers[2] }
}

/**
 * The ending is cut so that a region matches with or without it: both 杭州市 and 杭州 contain 杭州. An
 * empty region or 中国 lets every place pass.
 */
const inRegion = ({ ad_info: { province, city } }: MappedPlace, region: string) => {
  const names = [province, city].map(name => name.replace(/(省|市)$/, ''))
  return !region || region === '中国' || names.some(name => region.includes(name))
}

const search = (places: MappedPlace[], query: URLSearchParams) => {
  const keyword = query.get('keyword') ?? ''
  const category = /^category=(.+)$/.exec(query.get('filter') ?? '')?.[1]
  const boundary = query.get('boundary') ?? ''
  const circle = nearby(boundary)
  const region = /^region\(([^,)]*)/.exec(boundary)?.[1] ?? ''
  const found = places
    .filter(place => matches(place, keyword) && (!category || place.category.startsWith(category)))
    .filter(place =>
      circle ? metres(place.location, circle.centre) <= circle.radius : inRegion(place, region),
    )
    .map(place => ({ ...place, _distance: circle ? metres(place.location, circle.centre) : 0 }))
    .sort((a, b) => a._distance - b._distance)
  // A page size that is absent, zero or not a number becomes 10, and 50 is cut to 20. The count
  // below still covers all places found.
  const size = Math.min(Number(query.get('page_size')) || 10, PAGE_SIZE)
  return { count: found.length, data: found.slice(0, size) }
}

/**
 * Needs at least one point, since `reduce` without a start value throws on an empty list. Of
 * equally near points the first stays.
 */
const nearest = <T extends Point>(point: Point, all: T[]): T =>
  all.reduce((best, one) => (metres(one, point) < metres(best, point) ? one : best))

/** Names the areas at a point: those of the next known place, or of the next city. */
const areasAt = (places: MappedPlace[], point: Point) => {
  const place = nearest(
    point,
    places.map(one => ({ ...one.location, adcode: one.ad_info.adcode })),
  )
  if (metres(place, point) < 3000) return namesOf(place.adcode)
  const city = nearest(point, cities)
  return metres(city, point) < NEAR_CITY * 1000 ? namesOf(city.txCode) : null
}

/** The point of an address: of a known place that it names, or of its city. */
const locate = (places: MappedPlace[], address: string) => {
  // The address of a place is compared without anything up to its last 区 or 县, so its street part
  // alone is enough for a match.
  const place = places.find(
    one => address.includes(one.title) || address.includes(one.address.replace(/^.*[区县]/, '')),
  )
  const city = cities.find(one => address.includes(one.name))
  return place?.location ?? (city && { lng: city.lng, lat: city.lat })
}

const geocode = (places: MappedPlace[], query: URLSearchParams) => {
  const [lat, lng] = (query.get('location') ?? '').split(',').map(Number)
  // Without a `location` parameter the split yields a single number, so `lng` is undefined and the
  // address decides.
  if (lng) {
    const ad_info = areasAt(places, { lat, lng })
    return ad_info && { result: { ad_info } }
  }
  const location = locate(places, query.get('address') ?? '')
  return location && { result: { location } }
}

const answer = (world: World, { pathname, searchParams }: URL) => {
  if (!KEY.test(searchParams.get('key') ?? '')) return { status: 311, message: 'key格式错误' }
  const ask = pathname === '/ws/place/v1/search' ? search : geocode
  const found = ask(mappedPlaces(world), searchParams)
  return found ? { status: 0, message: 'Success', ...found } : { status: 347, message: '查询无结果' }
}

export const mapSearchPage: Page = {
  path: '/ws/',
  handle({ url, response, world }) {
    const known = ['/ws/place/v1/search', '/ws/geocoder/v1/'].includes(url.pathname)
    if (!known) return void response.writeHead(404).end()
    response.writeHead(200, { 'content-type': 'application/json; charset=utf-8' })
    response.end(JSON.stringify(answer(world, url)))
  },
}
