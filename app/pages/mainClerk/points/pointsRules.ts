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

/** The province and the city of every store that has a place. Either stands in for the other where one is missing. */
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
    provinces.push(districtOf(province, 'province'))
    cities.push(districtOf(citydata ?? province, 'city'))
  }
  return { provinces, cities }
}

/** A figure above ten thousand shows in whole 万. */
export const scaledFigure = (value: number, unit: string): [value: number, unit: string] =>
  value > 10_000 ? [Math.floor(value / 10_000), `万${unit}`] : [value, unit]

const GOLD = { from: '#3A3122', to: '#14110C', accent: '#F0CE8E' }

const LOOKS = new Map([
  ['card_51', { from: '#2F2C6B', to: '#11102B', accent: '#B4B2FF' }],
  ['card_52', { from: '#4A2E2E', to: '#1A1010', accent: '#F4BFB0' }],
])

/** The colours of the map's screen follow the template of the card from which it was opened. */
export const getPointsConfig = ({ storeType, skinId = '' }: { storeType: string; skinId?: string }) => ({
  itemTopBgColor: '#ffffff',
  itemBottomBgColor: '#d8dCF0',
  titleFontColor: '#000',
  subFontColor: '#10334E',
  bottomStoreTypeBgColor: '#333333',
  storeTypeFontColor: '#FFFFFF',
  bottomMainFontColor: '#346287',
  headerTitleFont: '#FFE9BE',
  tagData: (storeType !== 'mainStore' && LOOKS.get(skinId)) || GOLD,
})

export type PointsConfig = ReturnType<typeof getPointsConfig>
