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
