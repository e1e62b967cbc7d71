/*
 * Turns the short table of demo places into full records with position and address. Each row is
 * set on the street grid of the map around its city's centre, then projected back to degrees, so
 * that a place stands by the street its address names. This happens once, when the module loads,
 * and gives the same result at each start.
 */
import { project, unproject } from '../map/projection'
import { BLOCK, bend, streetName } from '../map/streets'
import { type CityName, cities } from './cities'
import { namesOf } from './mapNames'

/** What the map calls kinds of places. */
export const CATEGORIES = ['美食', '购物', '酒店', '写字楼', '小区', '学校', '医院', '公园', '交通'] as const
export type Category = (typeof CATEGORIES)[number]

/**
 * Places of the demo cities: kind, name, code of the district, and where it stands from the centre: blocks
 * to the east, named streets to the south.
 */
const PLACES: Record<CityName, string> = {
  杭州: `
交通 武林广场地铁站 330105 0.3 0
购物 湖墅银座 330105 2.4 -1
美食 知味小馆 330105 1.4 0
美食 松风面馆 330105 -1.6 -1
写字楼 云集大厦 330105 -2.4 0
酒店 西子云庐酒店 330106 -4.5 0
学校 文澜实验小学 330106 -7.4 -1
写字楼 天目软件园 330106 -9.6 -2
小区 翠庭花园 330106 -6.3 -3
公园 朝晖公园 330105 4.6 -2
医院 市第一人民医院 330102 6.5 1
美食 老灶火锅 330102 4.3 1
购物 湖滨天地 330102 3.6 3
交通 城站火车站 330102 10.4 5
写字楼 钱江时代中心 330102 24.5 5
小区 望江府 330102 14.4 7
写字楼 滨江创意谷 330108 13.6 22
学校 下沙大学城 330114 149.5 -5`,
  成都: `
交通 天府三街地铁站 510107 0.4 0
写字楼 锦江云谷 510107 1.6 0
美食 巷子里串串 510107 -1.4 0
美食 蜀香小面 510107 2.5 1
酒店 芙蓉里酒店 510107 -3.5 1
购物 天府里 510107 3.4 -1
小区 桂溪雅居 510107 5.6 -1
学校 锦城实验中学 510107 -5.4 -2
医院 高新人民医院 510107 -2.6 -2
公园 交子公园 510107 6.6 2
写字楼 新川科技园 510107 8.5 4
美食 盖碗茶馆 510104 9.4 -9
购物 东大街百货 510104 12.5 -14
公园 望江楼公园 510107 8.4 -12
酒店 宽云客栈 510105 -3.6 -16
交通 成都南站 510107 1.5 -5`,
  广州: `
交通 公园前地铁站 440104 0.4 0
美食 陈记肠粉 440104 1.5 0
美食 荔湾艇仔粥 440103 -6.5 1
购物 北京路新大新 440104 2.6 1
写字楼 越秀云台 440104 -1.5 -1
酒店 流花湖酒店 440104 -4.4 -2
公园 越秀公园 440104 0.6 -3
医院 省中医馆 440104 3.5 -1
学校 育才实验学校 440104 6.4 -1
小区 东山雅筑 440104 8.6 0
写字楼 珠江新城中心 440106 23.5 0
购物 天河城 440106 25.4 -1
美食 早茶一条街 440106 21.6 -1
酒店 临江洲际酒店 440106 24.4 2
公园 海珠湖公园 440105 21.5 12
交通 广州东站 440106 22.4 -4`,
}

export interface KnownPlace {
  id: string
  title: string
  category: Category
  address: string
  location: { lng: number; lat: number }
  ad_info: ReturnType<typeof namesOf>
}

/**
 * A named street runs at every third row of blocks, so one step south in the table is three
 * blocks.
 */
const STREETS = 3
const rounded = (degrees: number) => Math.round(degrees * 1e6) / 1e6

const placesOf = (city: CityName): KnownPlace[] => {
  const centre = project(cities[city].lng, cities[city].lat)
  // The five fields are parted by single spaces, so a title must not contain one. A row that lacks
  // a field is skipped without an error.
  return [...PLACES[city].matchAll(/(\S+) (\S+) (\d+) (\S+) (\S+)/g)].map(
    ([, category, title, adcode, east, south], i) => {
      // The centre is first rounded to a whole block, so the fraction in the table says how far
      // between two blocks the place stands.
      const column = Math.round(centre.x / BLOCK) + Number(east)
      const street = (Math.round(centre.y / BLOCK / STREETS) + Number(south)) * STREETS
      // Rows grow to the south, so 0.3 of a block less puts the place just north of its street.
      const { lng, lat } = unproject(bend(column, street - 0.3))
      const ad_info = namesOf(adcode)
      const { province, city: town, district } = ad_info
      // A house number from 12 to 491 that follows from the column: column 1000.3 gives 10003 × 7
      // = 70021, remainder 421, number 433.
      const number = 12 + ((Math.round(column * 10) * 7) % 480)
      // The id ends in the row's place within its city, so the first row of 杭州 is `330105000`, and
      // new rows belong at the end.
      return {
        id: `${adcode}${String(i).padStart(3, '0')}`,
        title,
        category: category as Category,
        address: `${province}${town}${district}${streetName(street, 'across')}${number}号`,
        location: { lng: rounded(lng), lat: rounded(lat) },
        ad_info,
      }
    },
  )
}

export const knownPlaces = (Object.keys(PLACES) as CityName[]).flatMap(placesOf)
