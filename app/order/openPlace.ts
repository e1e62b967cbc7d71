import { openView } from '../core/routing/open'
import { d } from '../core/state'

export interface Place {
  addr?: string
  lng?: number
  lat?: number
}

/** Shows a place on the map, where it is known. */
export const openPlace = ({ addr, lng, lat }: Place, name = '到店导航'): void => {
  if (addr && lng && lat) openView('LocationFullScreen', { location: { addr, lng, lat, name } })
}

/** Opens the home of an enterprise of an order. */
export const openEnterprise = (code?: string): void => {
  if (d.user && code) openView('GuideRealEstate', { code, userId: d.user.id })
}
