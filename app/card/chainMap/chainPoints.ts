import type { BranchStatistics, ConfigValue } from '../../core/calls/branches'
import { jsonParse } from '../../core/utils/json'

interface Point {
  lng: number
  lat: number
}

export interface Area {
  name?: string
  adcode?: string
  center?: Point
}

interface Geo {
  provincedata?: Area
  citydata?: Area
  lnglat?: Point
}

/** What is loaded and cached for a chain. */
export interface ChainRecords {
  branchConfigData: ConfigValue[]
  pageAllStoreData: { list: { name?: string; amapGeo?: string }[] }
  merchantConfigData?: BranchStatistics
}

const NOWHERE: Point = { lng: 108, lat: 22 }
const branchColors = ['#2E6DFF', '#1DB36B', '#FF9F1A', '#8B5CF6', '#12B5CB']

export const geoIn = (text?: string): Geo => jsonParse(text) ?? {}
const distinct = (codes: (string | undefined)[]) => new Set(codes.filter(Boolean)).size

/** The points and counts of a chain. */
export const chainPoints = ({ branchConfigData, pageAllStoreData: { list } }: ChainRecords) => {
  const main = geoIn(branchConfigData.find(({ code }) => code === 'chain.amap.geo')?.value)
  const mainPoint = main.provincedata?.center ?? main.lnglat
  const placed = list
    .filter(store => store.amapGeo)
    .map(({ name = '', amapGeo }) => ({ name, ...geoIn(amapGeo) }))
  return {
    mainStorePoint: mainPoint && [mainPoint.lng, mainPoint.lat],
    isEmptyByMap: !Object.keys(main).length,
    hasAmapGeo: placed.length > 0,
    branchData: placed.map(({ name, provincedata, lnglat, citydata }, place) => {
      const { lng, lat } = provincedata?.center ?? lnglat ?? citydata?.center ?? NOWHERE
      return { name, value: [lng, lat], color: branchColors[place % branchColors.length] }
    }),
    pointNumber: list.length,
    provinceNumber: distinct(
      placed.map(geo => geo.provincedata?.adcode ?? geo.citydata?.adcode?.replace(/\d{4}$/, '0000')),
    ),
    cityNumber: distinct(placed.map(geo => geo.citydata?.adcode ?? geo.provincedata?.adcode)),
  }
}
