import { km } from '../../app/core/utils/places'

export interface Point {
  lng: number
  lat: number
}

/** The position that a request carries, or null. */
export const pointIn = ({ lng, lat }: { lng?: string; lat?: string }): Point | null =>
  Number(lng) && Number(lat) ? { lng: Number(lng), lat: Number(lat) } : null

export const metres = (from: Point, to: Point): number =>
  Math.round(km(from.lng, from.lat, to.lng, to.lat) * 1000)
