import type { MerchantQuery } from '../../app/core/calls/directory'
import type { Enterprise } from '../../app/core/types/enterprise'
import type { City } from '../../app/core/types/places'
import { isOfficial, isWithin } from '../catalogue/industries'
import type { Received } from '../core/answers'
import type { Context } from '../core/context'
import { says, sorted } from '../core/filters'
import { enterprises } from '../enterprises/enterprises'
import { byHeat, isListed } from '../enterprises/ranks'
import { showEnterprise } from '../enterprises/show'
import { liveRooms } from '../live/rooms'
import { whereabouts } from '../places/answers'
import { cities } from '../places/areas'
import { cities as demoCities } from '../places/cities'
import { metres, type Point, pointIn } from '../places/distance'
import { benchmarks } from './demo'

type Query = Received<MerchantQuery>

const cityWithId = (id?: string | number) => cities.find(city => city.id === Number(id))
const lastSeen = ({ world, visitor }: Context) => whereabouts(world).get(visitor?.id ?? '')

/** The position sent, else where the user was last seen. */
export const positionOf = (query: { lng?: string; lat?: string }, context: Context): Point | undefined => {
  const seen = lastSeen(context)
  return pointIn(query) ?? (seen?.lng ? seen : undefined)
}

const cityOf = (query: Query, context: Context): City => {
  const here = pointIn(query)
  return (
    cityWithId(query.merchantCityId) ??
    (here && sorted(cities, city => metres(here, city))[0]) ??
    cityWithId(lastSeen(context)?.cityId) ??
    demoCities.杭州
  )
}

/** The id of a city stands for its province too. */
const provinceOf = (areaId: number) => String(Math.floor(areaId / 10_000) * 10_000)

/** One without a position comes last. */
export const nearestFirst = (from: Point) => (one: Enterprise) =>
  one.lng ? metres(from, one) : Number.MAX_SAFE_INTEGER

/** The one query behind all lists of enterprises. */
export const findEnterprises = (query: Query, context: Context): Enterprise[] => {
  const { world } = context
  const city = cityOf(query, context)
  const province = provinceOf(Number(query.provinceId) > 1 ? Number(query.provinceId) : city.id)
  const found = [...enterprises(world).values()]
    .filter(
      one =>
        isListed(one) &&
        (query.type !== 'local' || one.merchantCityId === String(city.id)) &&
        (query.type !== 'province' || one.provinceId === province) &&
        (!query.tagCode || isWithin(one.tagCode, query.tagCode)) &&
        (!query.tagCodeType || isOfficial(one.tagCode) === (query.tagCodeType === 'isOfficial')) &&
        (!query.recommendType || benchmarks(world).has(one.code)) &&
        says(query.filter, one.name, one.shortName, one.tagName),
    )
    .sort(byHeat)
  if (query.orderBy === 'time') return sorted(found, one => one.checkInST ?? 0, 'desc')
  if (query.orderBy === 'distance') return sorted(found, nearestFirst(positionOf(query, context) ?? city))
  // A search over all places begins with the city that it names.
  const isNamed = query.filter && cityWithId(query.merchantCityId)
  const local = isNamed ? sorted(found, one => Number(one.merchantCityId !== String(city.id))) : found
  // Those that only belong to an industry of that name come last.
  return sorted(local, one => Number(!says(query.filter, one.name, one.shortName)))
}

/** An enterprise as a list row: with its distance, and with its room only while it broadcasts. */
export const showListed = ({ world, visitor }: Context, one: Enterprise, from?: Point): Enterprise => {
  const room = [...liveRooms(world).values()].find(
    room => room.merchantCode === one.code && room.status === 1,
  )
  return {
    ...showEnterprise(world, one, visitor),
    distance: from && one.lng ? metres(from, one) : 0,
    chatroomId: room?.id,
    isLive: room ? 1 : 0,
    isPrivate: room?.isPrivate ? 1 : 0,
  }
}
