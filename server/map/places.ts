/*
 * Builds the list of places that the map can find: the known places as they are, followed by
 * enterprises reshaped to the same form. An enterprise takes part only with status 1 and a
 * longitude that is set.
 */
import type { Enterprise } from '../../app/core/types/enterprise'
import { piece } from '../core/world'
import { enterprises } from '../enterprises/enterprises'
import { cities, districts } from '../places/areas'
import { type KnownPlace, knownPlaces } from '../places/known'
import { namesOf } from '../places/mapNames'

export type MappedPlace = Omit<KnownPlace, 'category'> & { category: string }

const shop = ({ code, name, tagName, addr, lng, lat, merchantCityId }: Enterprise): MappedPlace => {
  const city = cities.find(({ id }) => String(id) === merchantCityId)!
  // The first district of the city whose name occurs in the address wins. Without one, the areas
  // are those of the whole city.
  const district = districts.find(one => one.pcodeStr === city.code && addr.includes(one.name))
  return {
    id: code,
    title: name,
    category: `购物 ${tagName}`,
    address: addr,
    location: { lng, lat },
    ad_info: namesOf(district?.txCode ?? city.txCode),
  }
}

/** What the map finds: the places of the demo cities, and its enterprises. */
export const mappedPlaces = piece(world => [
  ...knownPlaces,
  ...[...enterprises(world).values()].filter(({ status, lng }) => status === 1 && lng).map(shop),
])
