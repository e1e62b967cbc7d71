import { addr } from '../../core/mapKit'
import type { AddressDraft } from './addressDraft'

/** Milliseconds that the map has to find an address. */
const PATIENCE = 3000

/** The point of an address on the map, or zeros if it cannot be found in time. */
export const findPoint = ({
  cityName,
  areaName,
  street,
}: Pick<AddressDraft, 'cityName' | 'areaName' | 'street'>): Promise<Pick<AddressDraft, 'lng' | 'lat'>> =>
  Promise.race([
    addr(cityName, cityName + areaName + street).then(found => ({
      lng: found.longitude,
      lat: found.latitude,
    })),
    new Promise<never>((_, late) => setTimeout(late, PATIENCE)),
  ]).catch(() => ({ lng: 0, lat: 0 }))
