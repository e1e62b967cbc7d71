import { get, gives, givesNothing, givesOrNull, post } from '../call'
import type { Area, City } from '../types/places'

/** A kind of places, as the chips of the place picker show them. */
export interface PlaceTag {
  id: string
  name: string
}

interface OrderCounts {
  activeCount?: number
  trackingCount?: number
  serviceCount?: number
  finishedCount?: number
  pauseCount?: number
}

/** Orders in which something has happened: those that the user's store received, and his own. */
export interface UnreadOrders {
  store?: OrderCounts
  customer?: OrderCounts & { payCount?: number }
}

export const placeCalls = {
  /** Every city of the country. */
  cityList: get('/remote/city/list', () => ({}), gives<City[]>),
  /** The city of a name without its "市"; null when there is none. */
  city: get('/remote/city/name', (name: string) => ({ name }), givesOrNull<City>),
  /** Every province, city and district. */
  citylistChildren: get('/remote/city/children', () => ({}), gives<Area[]>),
  /** The areas below a code; "01" gives the provinces. */
  provinceList: get('/remote/city/below', (code: string) => ({ code }), gives<Area[]>),
  personalSetLocation: post(
    '/remote/personal/location',
    (cityId: number, lng: number, lat: number, cityName?: string, district?: string) => ({
      cityId,
      lng,
      lat,
      cityName,
      district,
    }),
    givesNothing,
  ),
  taskTagAllList: get('/remote/task/tag/all', () => ({}), gives<PlaceTag[]>),
  customerorder_unread_map: get('/order/customerorder/unread/map', () => ({}), gives<UnreadOrders>),
}
