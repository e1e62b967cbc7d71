import { type Area, geoIn } from '../../../card/chainMap/chainPoints'

export interface District {
  name: string
  cityCode: string
  level: 'province' | 'city'
  /** Longitude and latitude. */
  point: number[]
  /** The province of a city, and of a province its own code. */
  provinceCode: string
}

/** The province and the city of every store that has a place. Where one is missing, the other takes its place. */
export const getAllBranchStore = (stores: readonly { amapGeo?: string }[]) => {
  const provinces: District[] = []
  const cities: District[] = []
  for (const { amapGeo } of stores) {
    const { provincedata, citydata, lnglat } = geoIn(amapGeo)
    const province = provincedata ?? citydata
    if (!province) continue
    const districtOf = ({ name = '', adcode = '', center = lnglat }: Area, level: District['level']) => ({
      name,
      level,
      cityCode: adcode,
      provinceCode: province.adcode ?? '',
      point: center ? [center.lng, center.lat] : [],
    })
    // The one in place of the other keeps its level: the platform finds a city's code among cities only.
    provinces.push(districtOf(province, provincedata ? 'province' : 'city'))
    cities.push(districtOf(citydata ?? province, citydata ? 'city' : 'province'))
  }
  return { provinces, cities }
}

/** A figure above ten thousand shows in whole 万. */
export const scaledFigure = (value: number, unit: string): [value: number, unit: string] =>
  value > 10_000 ? [Math.floor(value / 10_000), `万${unit}`] : [value, unit]

/** A label by its middle, in design units. */
interface Label {
  x: number
  y: number
  width: number
}

/** The height of a label with the gap to the next one. */
const LINE = 26

const STEPS = Array.from({ length: 17 * 17 }, (_, place) => [(place % 17) - 8, Math.floor(place / 17) - 8])
  .map(([right, down]) => [right * 15, down * 13])
  .sort((a, b) => Math.hypot(...a) - Math.hypot(...b))

const within = (value: number, margin: number, size: number) =>
  Math.min(Math.max(value, margin), size - margin)

/** Moves labels that would cover one another, or leave the map, to the nearest free places. */
export const apart = (labels: Label[], mapWidth: number, mapHeight: number): Label[] => {
  const placed: Label[] = []
  for (const label of labels) {
    const places = STEPS.map(([right, down]) => ({
      ...label,
      x: within(label.x + right, label.width / 2, mapWidth),
      y: within(label.y + down, LINE / 2, mapHeight),
    }))
    const isFree = ({ x, y, width }: Label) =>
      placed.every(one => Math.abs(one.x - x) >= (one.width + width) / 2 || Math.abs(one.y - y) >= LINE)
    placed.push(places.find(isFree) ?? places[0])
  }
  return placed
}
