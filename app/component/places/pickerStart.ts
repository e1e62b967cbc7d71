import { d } from '../../core/state'
import type { LocationRecord } from '../../core/types/places'
import { START } from './LocationMapView'

/** Where the place picker opens: at the caller's point, at the phone, in the chosen city, or at the map's start. */
export const startOf = (given: Partial<LocationRecord> = {}) => {
  const city = d.city ?? d.locationCity
  if (given.lng && given.lat) {
    const center = { longitude: Number(given.lng), latitude: Number(given.lat) }
    return { center, province: given.province ?? '', city: given.city ?? '' }
  }
  const region = { province: d.location?.province ?? '', city: d.location?.city ?? '' }
  if (d.lng && d.lat) return { center: { longitude: d.lng, latitude: d.lat }, ...region }
  if (!city?.lng) return { center: START, province: '', city: '' }
  const center = { longitude: city.lng, latitude: city.lat }
  return { center, province: city.province ?? '', city: city.name }
}
