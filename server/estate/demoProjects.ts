import { between, chance } from '../core/random'
import { table, words } from '../core/table'
import type { World } from '../core/world'
import { offerOf, sourceOf } from '../goods/seed'
import type { StoredGoods } from '../goods/store'
import { goodsStore } from '../goods/store'
import { BARE_ROW, olderPosts, withoutReference } from '../homes/demoRecords'
import { mappedPlaces } from '../map/places'
import { news } from '../news/store'
import { namesOf } from '../places/mapNames'
import { heldCoupons } from '../trade/coupons'
import { memberships } from '../trade/members'
import { attachmentOf, pointOf, projectTable } from './attachment'

export const DEVELOPER = 'M1017'
/** Has a balance and a coupon with the developer. */
export const DEVELOPER_MEMBER = '3011'

/** The projects that the tables of goods don't have. */
const added = table(
  ['title', 'line', 'play', 'yuan', 'icons', 'state'] as const,
  `
栖湖山居 叠墅   | 有天有地，有一个院子 | original       | 5000 | house-with-garden evergreen-tree key |
栖湖里 临街商铺 | 六米开间，可做餐饮   | inreward 50+80 | 3000 | convenience-store key                |
栖湖一期 尾盘   | 最后三套，已经交付   | original       | 2000 | houses key                           | off
`,
)

/** The developer's projects, in the order of their table. */
export const demoProjects = (world: World): StoredGoods[] => {
  const all = [...goodsStore(world).events.values()]
  return projectTable.map(({ title }) => all.find(one => one.storeCode === DEVELOPER && one.title === title)!)
}

goodsStore.alsoSeed(({ sources, events }, world) => {
  for (const [place, row] of added.entries()) {
    const source = sourceOf(
      world,
      { ...BARE_ROW, ...row, shop: DEVELOPER, kind: 'estate' },
      `P${8801 + place}`,
    )
    sources.set(source.code, source)
  }
  for (const [place, row] of projectTable.entries()) {
    const source = [...sources.values()].find(one => one.storeCode === DEVELOPER && one.name === row.title)!
    source.orderRealEstateAttach = attachmentOf(row, place)
    if (place === 0) {
      const media = JSON.parse(source.fileJson)
      source.fileJson = JSON.stringify({
        ...media,
        illustration: [...media.illustration.slice(0, 4), '/objects/demo/tea.mp4'],
      })
    }
    if ([...events.values()].some(one => one.productCode === source.code)) continue
    const offer = {
      play: 'original',
      ...added.find(one => one.title === row.title),
      shop: DEVELOPER,
      title: row.title,
    }
    const goods = offerOf(world, source, 8801 + place, offer)
    const special = row.around ? {} : { referencePrice: goods.onshelfSkus[0].price * 2 }
    events.set(goods.code, {
      ...goods,
      totalNum: 12,
      total: 12,
      playSkus: withoutReference(goods).map(sku => ({ ...sku, ...special })),
    })
  }
})

const NEIGHBOURS: Record<string, string[]> = {
  '交通 公交站': ['路口公交站', '北公交站', '小学公交站'],
  餐饮: ['面馆', '家常菜'],
  学校: ['实验小学', '幼儿园'],
  银行: ['农商银行', '村镇银行'],
  购物: ['邻里中心', '生鲜超市'],
  医院: ['社区医院'],
  附近楼盘: ['花园', '名苑'],
}

mappedPlaces.alsoSeed(all => {
  for (const [place, { street }] of projectTable.entries()) {
    const centre = pointOf(place)
    const road = street.replace(/\d+号$/, '')
    for (const [category, names] of Object.entries(NEIGHBOURS)) {
      for (const name of names) {
        const id = `near${place}${name}`
        const location = {
          lng: centre.lng + (chance(`lng${id}`) - 0.5) * 0.024,
          lat: centre.lat + (chance(`${id}lat`) - 0.5) * 0.016,
        }
        const title = words('云栖 湖畔 海曙 闲林 良睦 荆长 高教')[place] + name
        all.push({
          id,
          title,
          category,
          location,
          address: `余杭区${road}${between(2, 900, id)}号`,
          ad_info: namesOf('330110'),
        })
      }
    }
  }
})

memberships.alsoSeed(all => {
  all.push({
    userId: DEVELOPER_MEMBER,
    storeCode: DEVELOPER,
    total: 50_000,
    balance: 50_000,
    gift: 0,
    growthValue: 0,
    integral: 0,
  })
})

heldCoupons.alsoSeed(all => {
  const { record } = all.find(one => one.record.typeCode === 'cash_coupon' && one.record.status === 1)!
  const own = {
    id: '8801',
    code: 'V8801',
    couponName: '到访礼金',
    cashAmountYuan: 200,
    useRules: ['栖湖置业全部项目可用', '不可与其他券叠加'],
    storeCode: DEVELOPER,
  }
  all.push({ userId: DEVELOPER_MEMBER, orders: [], record: { ...record, ...own } })
})

news.alsoSeed((all, world) => {
  const texts = Array.from(
    { length: 24 },
    (_, place) => `工程进度：${(place % 4) + 1}幢已建到第${18 - Math.floor(place / 4) * 3}层，欢迎周末来看。`,
  )
  all.push(...olderPosts(world, DEVELOPER, 8801, texts, ['building-construction', 'houses']))
})
