import { areaCode } from './codes'
import { type Province, province } from './provinces'

/** A city in which the demo world plays. `lng` and `lat` are its centre. */
export interface City {
  id: number
  code: string
  name: string
  province: Province
  lng: number
  lat: number
}

const city = (adcode: string, name: string, provinceName: string, lng: number, lat: number): City => ({
  id: Number(adcode),
  code: areaCode(adcode),
  name,
  province: province(provinceName),
  lng,
  lat,
})

export const cities = {
  杭州: city('330100', '杭州市', '浙江', 120.1551, 30.2741),
  成都: city('510100', '成都市', '四川', 104.0665, 30.5723),
  广州: city('440100', '广州市', '广东', 113.2644, 23.1291),
}

export type CityName = keyof typeof cities
