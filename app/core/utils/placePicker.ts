import type { PlaceResult } from '../types/places'
import { km, shortCityName } from './places'

interface Point {
  longitude: number
  latitude: number
}

const MILLION = 1e6
const round = (degrees: number) => Math.round(degrees * MILLION) / MILLION

/** Rounds a point to the nearest millionth of a degree. */
export const roundPoint = ({ longitude, latitude }: Point): Point => ({
  longitude: round(longitude),
  latitude: round(latitude),
})

export const isSamePoint = (a: Point, b: Point): boolean =>
  a.longitude === b.longitude && a.latitude === b.latitude

/** What the nearby search looks for: the city, and the words that the user typed. */
export const nearbyKeyword = (city: string, text: string): string =>
  [shortCityName(city), text].filter(Boolean).join('&')

/** Kilometres within which a pinned place stays on top of the list. */
const NEAR = 0.5

/** Puts the pinned place first, once, while the searched point lies near it. */
export const withPinned = (places: PlaceResult[], pinned: PlaceResult | null, at: Point): PlaceResult[] => {
  if (!pinned) return places
  const { lng, lat } = pinned.location
  if (km(lng, lat, at.longitude, at.latitude) >= NEAR) return places
  const others = places.filter(({ name, addr }) => name !== pinned.name || addr !== pinned.addr)
  return [pinned, ...others]
}
