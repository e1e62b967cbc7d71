import { BY_PIECE, BY_WEIGHT, type ChargeType, type FreightTemplate } from '../../app/core/types/freight'
import { refuse } from '../core/refusal'
import { table, words } from '../core/table'
import { piece, type World } from '../core/world'
import { findEnterprise } from '../enterprises/enterprises'
import { cities, districts, province, provinces } from '../places/areas'

/**
 * Yuan, and pieces or grams: the first price and what it covers, the price of each further step, and from
 * where on it is free. Provinces that are neither free nor left out are charged so.
 */
const rows = table(
  ['code', 'storeCode', 'name', 'by', 'first', 'step', 'freeFrom', 'free', 'left'] as const,
  `
  F1001 | M1001 | 按件计费   | piece  | 10 2     | 5 1     | 0    |                 | 西藏 新疆 台湾 香港 澳门
  F1002 | M1001 | 按重量计费 | weight | 8 1000   | 2 500   | 0    |                 | 西藏 新疆 台湾 香港 澳门
  F1003 | M1001 | 江浙沪包邮 | piece  | 12 1     | 3 1     | 8    | 江苏 浙江 上海  | 西藏 新疆 青海 台湾 香港 澳门
  F1004 | M1007 | 全国包邮   | piece  | 25 1     | 10 1    | 0    | 北京 天津 河北 山西 辽宁 吉林 黑龙江 上海 江苏 浙江 安徽 福建 江西 山东 河南 湖北 湖南 广东 广西 海南 重庆 四川 贵州 云南 陕西 甘肃 宁夏 | 台湾 香港 澳门
  F1005 | M1008 | 按件包邮   | piece  | 8 1      | 2 1     | 2    | 广东            | 台湾 香港 澳门
  F1006 | M1009 | 大件按重   | weight | 60 20000 | 15 5000 | 0    | 四川 重庆       | 西藏 新疆 台湾 香港 澳门
  F1007 | M1010 | 全国包邮   | piece  | 20 1     | 5 1     | 3    | 北京 上海 江苏 浙江 安徽 福建 江西 山东 河南 湖北 湖南 广东 广西 重庆 四川 | 台湾 香港 澳门
`,
)

const area = (name: string) => ({ provinceCode: province(name).code, provinceName: name })
const pair = (text: string) => text.split(' ').map(Number)

const make = (world: World, row: (typeof rows)[number], place: number): FreightTemplate => {
  const [basicPrice, proBasicNum] = pair(row.first)
  const [increasePrice, increaseNum] = pair(row.step)
  const apart = words(`${row.free} ${row.left}`)
  const { addr, merchantCityId } = findEnterprise(world, row.storeCode)
  const city = cities.find(one => one.id === Number(merchantCityId))!
  const [, areaName, sourceAddress] = /市(.+?区)(.+)$/.exec(addr)!
  const district = districts.find(one => one.name === areaName && one.cityCode === city.code)!
  return {
    id: String(place + 1),
    code: row.code,
    name: row.name,
    storeCode: row.storeCode,
    chargeType: (row.by === 'weight' ? BY_WEIGHT : BY_PIECE) as ChargeType,
    sourceAddress,
    sourceProvinceName: city.province!,
    sourceProvinceCode: city.pcode!,
    sourceCityName: city.name,
    sourceCityCode: city.code,
    sourceAreaName: areaName,
    sourceAreaCode: district.code,
    freeShippAreaList: words(row.free).map(area),
    notlogisticAreaList: words(row.left).map(area),
    payAreaList: provinces
      .filter(one => !apart.includes(one.name))
      .map(({ name }) => ({
        ...area(name),
        proBasicNum,
        basicPrice: basicPrice * 100,
        increaseNum,
        increasePrice: increasePrice * 100,
        freePostageNum: Number(row.freeFrom),
      })),
  }
}

export const freightTemplates = piece(
  world => new Map(rows.map((row, place) => [row.code, make(world, row, place)])),
)

export const findTemplate = (world: World, code = ''): FreightTemplate =>
  freightTemplates(world).get(code) ?? refuse('运费模板不存在', 'logistics.template.unknown')
