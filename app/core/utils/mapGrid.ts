import { radians } from './numbers'

interface Point {
  longitude: number
  latitude: number
}

/** Half the longer axis of the ellipsoid on which China's maps are drawn, in metres, and its eccentricity squared. */
const AXIS = 6378245
const FLATNESS = 0.006693421622965943

/** A sum of sine waves. `heights` gives the height of each by half its length. */
const waves = (value: number, heights: Record<number, number>) =>
  Object.entries(heights).reduce(
    (sum, [length, height]) => sum + ((height * 2) / 3) * Math.sin((value * Math.PI) / Number(length)),
    0,
  )

/** Metres by which the maps move a point to the east and to the north; x and y count from 105° and 35°. */
const shift = (x: number, y: number) => {
  const both = 0.1 * x * y + waves(6 * x, { 1: 20, 3: 20 })
  const bend = 0.1 * Math.sqrt(Math.abs(x))
  const east = 300 + x + 2 * y + 0.1 * x * x + bend + both
  const north = -100 + 2 * x + 3 * y + 0.2 * y * y + 2 * bend + both
  return {
    east: east + waves(x, { 1: 20, 3: 40, 12: 150, 30: 300 }),
    north: north + waves(y, { 1: 20, 3: 40, 12: 160, 30: 320 }),
  }
}

const isInChina = ({ longitude, latitude }: Point) =>
  longitude > 72.004 && longitude < 137.8347 && latitude > 0.8293 && latitude < 55.8271

/** Maps of China are drawn some hundred metres beside the positions that satellites tell. */
export const toMapGrid = <P extends Point>(position: P): P => {
  if (!isInChina(position)) return position
  const { longitude, latitude } = position
  const { east, north } = shift(longitude - 105, latitude - 35)
  const curve = 1 - FLATNESS * Math.sin(radians(latitude)) ** 2
  const alongParallel = radians(AXIS / Math.sqrt(curve)) * Math.cos(radians(latitude))
  const alongMeridian = radians((AXIS * (1 - FLATNESS)) / curve ** 1.5)
  return {
    ...position,
    longitude: longitude + east / alongParallel,
    latitude: latitude + north / alongMeridian,
  }
}
