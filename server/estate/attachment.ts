import type { EstateAttachment, HouseType } from '../../app/core/types/estate'
import { table } from '../core/table'
import { panoramaLink } from '../news/panorama'
import { goodsPhoto } from '../pictures/address'

/** The projects of the demo developer. `kind` is the price kind, `sale` the sale state, `houses` how many house types it has. */
export const projectTable = table(
  ['title', 'price', 'kind', 'sale', 'type', 'area', 'houses', 'around', 'street'] as const,
  `
栖湖云邸 建面98㎡ 三房  | 2680000 | 1 | 1 | 住宅 | 98  | 4 | 交通,餐饮,学校,银行,购物,医院,附近楼盘 | 文一西路1500号
栖湖云邸 建面128㎡ 四房 | 1080000 | 2 | 1 | 住宅 | 128 | 2 | 学校,交通,医院 | 文一西路1620号
未来社区 loft 挑高4.8米 | 0       | 3 | 2 | 公寓 | 45  | 1 | 交通,餐饮,购物 | 海曙路88号
栖湖山居 叠墅           | 5200000 | 1 | 0 | 别墅 | 168 | 1 |                | 闲林东路9号
栖湖雅苑 建面89㎡ 两房  | 2350000 | 1 | 1 | 住宅 | 89  | 2 | 交通,学校,医院,购物 | 良睦路1288号
栖湖里 临街商铺         | 1900000 | 1 | 1 | 商铺 | 52  | 0 | 交通,银行      | 荆长大道600号
栖湖一期 尾盘           | 2100000 | 1 | 2 | 住宅 | 88  | 0 | 交通,学校      | 高教路970号
`,
)

type Row = (typeof projectTable)[number]

const ROOMS = ['couch-and-lamp', 'bed', 'potted-plant', 'chair']
const PANORAMA = `/pictures/panorama/${ROOMS.join('.')}/0.png`
const STRUCTURES = ['3室2厅', '3室2厅', '4室2厅', '4室3厅']

const houseTypeOf = (row: Row, id: string, place: number): HouseType => {
  const area = Number(row.area) + place * 12
  return {
    id: `${id}${place + 1}`,
    estateCode: `ES${id}`,
    title: `${'ABCD'[place]}户型 ${area}㎡`,
    price: Number(row.price) + place * 330_000,
    sellingPriceType: place === 3 ? 3 : Number(row.kind),
    unitStructure: area < 60 ? '1室1厅' : area < 90 ? '2室2厅' : STRUCTURES[place],
    buildingArea: String(area),
    availableArea: String(Math.round(area * 0.82)),
    unitType: row.type,
    unitDistribution: `${place + 1}幢、${place + 5}幢`,
    downPaymentRatio: '30%',
    floorHeight: place === 2 ? '' : '3',
    property: row.title.split(' ')[0],
    unitTags: ['南北通透', '全明格局', '双阳台'].map(tag => ({ tag })),
    medias: [place, place + 1].map(variant => ({ type: 'image', url: goodsPhoto(ROOMS, variant % 4) })),
    panoramicUrl: place === 0 ? panoramaLink(PANORAMA) : undefined,
  }
}

export const pointOf = (place: number) => ({
  lng: 119.93 + (place % 4) * 0.03,
  lat: 30.27 + Math.floor(place / 4) * 0.03,
})

export const attachmentOf = (row: Row, place: number): EstateAttachment => {
  const id = String(place + 1)
  const houses = Array.from({ length: Number(row.houses) }, (_, index) => houseTypeOf(row, id, index))
  const entry = (facts: Record<string, string>) =>
    Object.entries(facts).map(([title, details]) => ({ title, details }))
  const { lng, lat } = pointOf(place)
  const address = `杭州市余杭区${row.street}`
  return {
    id,
    address,
    price: Number(row.price),
    sellingPriceType: Number(row.kind),
    estateStatus: Number(row.sale),
    type: row.type,
    buildingArea: Number(row.area),
    unitDesc: [...new Set(houses.map(one => one.unitStructure))].join('、'),
    lng: lng.toFixed(5),
    lat: lat.toFixed(5),
    ...(place === 0 && { panoramicUrl: panoramaLink(PANORAMA), coverImg: goodsPhoto(ROOMS, 0) }),
    estateUnitInfos: houses,
    estateSurroundingInfos: row.around ? [{ id, title: `[${row.around}]` }] : [],
    estateExpandModules: [
      {
        title: '基本信息',
        entry: entry({
          开发商: '杭州栖湖置业有限公司',
          物业类型: row.type,
          建筑面积: `${row.area}㎡起`,
          楼盘地址: address,
        }),
      },
      {
        title: '小区概况',
        entry: entry({ 绿化率: '35%', 容积率: '2.0', 车位配比: '1:1.3', 物业费: '每月每平方米3.2元' }),
      },
    ],
  }
}
