import { inTime } from '../../core/inTime'
import { addr } from '../../core/mapKit'
import type { AddressDraft } from './addressDraft'

/** The point of an address on the map, or zeros if it cannot be found in time. */
export const findPoint = async ({
  cityName,
  areaName,
  street,
}: Pick<AddressDraft, 'cityName' | 'areaName' | 'street'>): Promise<Pick<AddressDraft, 'lng' | 'lat'>> => {
  const found = await inTime(addr(cityName, cityName + areaName + street)).catch(() => null)
  return { lng: found?.longitude ?? 0, lat: found?.latitude ?? 0 }
}
