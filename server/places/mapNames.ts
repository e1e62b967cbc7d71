import { cities, districts, provinces } from './areas'

/** The map uses official names where the platform uses short ones. */
const REGIONS: Record<string, string> = {
  广西: '广西壮族自治区',
  内蒙古: '内蒙古自治区',
  西藏: '西藏自治区',
  宁夏: '宁夏回族自治区',
  新疆: '新疆维吾尔自治区',
  香港: '香港特别行政区',
  澳门: '澳门特别行政区',
}
const TOWNS = ['北京', '天津', '上海', '重庆']

const provinceName = (name: string) => REGIONS[name] ?? name + (TOWNS.includes(name) ? '市' : '省')

/** Prefectures are no towns; their codes tell them apart. */
const isPrefecture = (id: number) => Math.floor(id / 100) % 100 > 20 && Math.floor(id / 100) % 100 < 50
const cityName = (id: number, name: string) => name + (isPrefecture(id) ? '' : '市')

/** Districts that the platform's list does not have. */
const NEWER: Record<string, string> = { 330114: '钱塘区' }

/** The names of the areas that a six-digit code stands for. */
export const namesOf = (adcode: string) => {
  const province = provinces.find(one => one.txCode.startsWith(adcode.slice(0, 2)))!
  const city = cities.find(one => one.txCode.startsWith(adcode.slice(0, 4)))!
  const district = NEWER[adcode] ?? districts.find(one => one.txCode === adcode)?.name ?? ''
  return {
    province: provinceName(province.name),
    city: cityName(city.id, city.name),
    district,
    adcode,
  }
}
