import { get, gives, givesList, givesNothing, givesOrNull, ORDER_URL, post, REMOTE_URL } from '../call'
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
  cityList: get(`${REMOTE_URL}/city/list`, () => ({}), gives<City[]>),
  /** The city of a name without its "市"; null when there is none. */
  city: get(`${REMOTE_URL}/city/name`, (name: string) => ({ name }), givesOrNull<City>),
  /** Every province, city and district. */
  citylistChildren: get(`${REMOTE_URL}/city/children`, () => ({}), gives<Area[]>),
  /** The areas below a code; "01" gives the provinces. */
  provinceList: get(`${REMOTE_URL}/city/below`, (code: string) => ({ code }), givesList<Area>),
  personalSetLocation: post(
    `${REMOTE_URL}/personal/location`,
    (cityId: number, lng: number, lat: number, cityName?: string, district?: string) => ({
      cityId,
      lng,
      lat,
      cityName,
      district,
    }),
    givesNothing,
    'reads',
  ),
  taskTagAllList: get(`${REMOTE_URL}/task/tag/all`, () => ({}), givesList<PlaceTag>),
  customerorder_unread_map: get(`${ORDER_URL}/customerorder/unread/map`, () => ({}), gives<UnreadOrders>),
}
