import { between, chance } from '../core/random'
import { table, words } from '../core/table'
import { enterprises } from '../enterprises/enterprises'
import { settings } from '../enterprises/settings'
import { collect, collections } from '../favourites/store'
import { offerOf, sourceOf } from '../goods/seed'
import { goodsStore } from '../goods/store'
import { news } from '../news/store'
import { logo, shopPhoto } from '../pictures/address'
import { cities as allCities } from '../places/areas'
import { BARE_ROW, olderPosts, withoutReference } from './demoRecords'
/** 麦田烘焙: six branches, 45 goods, 25 posts, twelve followers, and tabs of its own. */
export const CHAIN = 'M1070'

/** The branch without an address has no place on the map. */
const stores = table(
  ['code', 'userId', 'city', 'shortName', 'street'] as const,
  `
M1070 | 2070 | 杭州 | 麦田烘焙       | 拱墅区湖墅南路186号
M1071 | 2071 | 杭州 | 麦田烘焙湖滨店 | 上城区延安路258号
M1072 | 2072 | 杭州 | 麦田烘焙滨江店 | 滨江区江陵路2028号
M1073 | 2073 | 宁波 | 麦田烘焙天一店 | 海曙区中山东路188号
M1074 | 2074 | 南京 | 麦田烘焙玄武店 | 玄武区中山路18号
M1075 | 2075 | 合肥 | 麦田烘焙包河店 | 包河区马鞍山路130号
M1076 | 2076 | 杭州 | 麦田烘焙筹备店 |
`,
)

const ICONS = ['bread', 'croissant', 'bagel', 'cookie']
const FLAVOURS = words('原味 全麦 黑麦 红豆 抹茶 可可 芝士 蔓越莓 核桃 椰蓉 肉桂 海盐 南瓜 紫薯 桂花')
const BAKES = [
  ['吐司', 'bread', 18],
  ['可颂', 'croissant', 12],
  ['贝果', 'bagel', 10],
] as const

enterprises.alsoSeed(all => {
  for (const { code, userId, city, shortName, street } of stores) {
    const { id, province, lng, lat } = allCities.find(one => one.name === city)!
    const pictures = [0, 1, 2].map(variant => shopPhoto(ICONS, variant))
    all.set(code, {
      // Its industry, period and ranks are those of another bakery.
      ...all.get('M1012')!,
      id: Number(code.slice(1)),
      code,
      userId,
      shortName,
      name: shortName,
      phone: `1390000${userId}`,
      headimg: logo(ICONS),
      bgUrls: pictures,
      albumBg: pictures,
      hot: between(100, 700, code),
      chatroomId: undefined,
      isLive: 0,
      isPrivate: 0,
      hiddenPhone: street ? 0 : 1,
      merchantType: code === CHAIN ? 'mainStore' : 'branchStore',
      mainStoreCode: code === CHAIN ? undefined : CHAIN,
      intro: '凌晨四点和面，七点出第一炉。不卖隔夜面包。',
      addr: street && `${province}省${city}市${street}`,
      lng: street ? lng + 0.08 + chance(`${code}lng`) * 0.03 : 0,
      lat: street ? lat + chance(`${code}lat`) * 0.03 : 0,
      provinceId: String(Math.floor(id / 10_000) * 10_000),
      merchantCityId: String(id),
    })
  }
})

settings.alsoSeed(all => {
  const place = { name: '浙江', adcode: '330000', center: { lat: 30.27, lng: 120.15 } }
  all.push(
    { merchantCode: CHAIN, type: 'clerkNewsName', code: 'clerk.news.name', value: '今日出炉' },
    { merchantCode: CHAIN, type: 'clerkProductName', code: 'clerk.product.name', value: '面包柜' },
    { merchantCode: CHAIN, type: 'merchantIndexCard', code: 'merchant.index.card', value: '1' },
    {
      merchantCode: CHAIN,
      type: 'chain',
      code: 'chain.amap.geo',
      value: JSON.stringify({ provincedata: place }),
    },
  )
})

goodsStore.alsoSeed(({ sources, events }, world) => {
  let number = 8700
  for (const flavour of FLAVOURS) {
    for (const [place, [bake, icon, yuan]] of BAKES.entries()) {
      const row = {
        ...BARE_ROW,
        shop: CHAIN,
        kind: 'service',
        title: flavour + bake,
        line: '当天现烤，到店自取',
        yuan: String(yuan + (number % 5)),
        icons: `${icon} cookie`,
      }
      const categoryCodes = [{ typeCode: `${CHAIN}S${place + 1}`, name: bake }]
      const source = { ...sourceOf(world, row, `P${++number}`), categoryCodes }
      const goods = { ...offerOf(world, source, number, row), totalNum: 3, total: 3 }
      sources.set(source.code, source)
      events.set(goods.code, { ...goods, playSkus: withoutReference(goods) })
    }
  }
})

news.alsoSeed((all, world) => {
  const texts = [
    ...FLAVOURS.map(one => `${one}吐司出炉了，趁热来。`),
    ...FLAVOURS.slice(0, 10).map(one => `${one}可颂回归，每天限量四十只。`),
  ]
  all.push(...olderPosts(world, CHAIN, 8701, texts, ICONS))
})

collections.alsoSeed((_, world) => {
  for (let id = 3001; id <= 3012; id++) collect(world, String(id), { type: 'company', contentCode: CHAIN })
})
