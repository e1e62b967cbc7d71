import type { Enterprise } from '../../app/core/types/enterprise'
import { DAY } from '../../app/core/utils/dates'
import { cards, livingCards, type StoredCard, TEMPORARY, VALID } from '../cards/cards'
import { browsings, collections, type Exchange, exchanges } from '../cards/holder'
import { table, words } from '../core/table'
import type { World } from '../core/world'
import { earlierTrade } from '../enterprises/chainFigures'
import { enterprises, findEnterprise } from '../enterprises/enterprises'
import { settings } from '../enterprises/settings'
import { countersOf } from '../messages/counters'
import { occasions } from '../occasions/store'
import { people } from '../people/people'
import { logo, portrait, shopPhoto } from '../pictures/address'
import { cities } from '../places/areas'
import { sentShares } from '../radar/shares'
import { visits } from '../radar/visits'

/** 宋知行 owns the chain 拾味面馆, and holds cards of every kind. */
export const NETWORKER = '5100'
export const NOODLE_CHAIN = 'M5100'
export const NETWORKER_CARD = '7500'
const FLAGSHIP = 'M5113'

const stores = table(
  ['city', 'shortName', 'street', 'owner'] as const,
  `
  武汉 | 拾味面馆       | 江汉区江汉路118号 |
  成都 | 拾味面馆春熙店 | 锦江区春熙路52号  | 贺文博
  成都 | 拾味面馆高新店 | 武侯区天府三街69号 | 龚晓梅
  绵阳 | 拾味面馆涪城店 | 涪城区临园路36号  | 戴志成
  杭州 | 拾味面馆武林店 | 拱墅区武林路210号 | 邵雨薇
  宁波 | 拾味面馆鼓楼店 | 海曙区公园路17号  | 万立新
  广州 | 拾味面馆珠江店 | 天河区华夏路28号  | 雷嘉欣
  深圳 | 拾味面馆南山店 | 南山区科苑路15号  | 汤俊杰
  西安 | 拾味面馆钟楼店 | 碑林区南大街30号  | 尹秀兰
  青岛 | 拾味面馆台东店 | 市北区台东三路8号 | 易海峰
  济南 | 拾味面馆泉城店 | 历下区泉城路180号 | 常思琪
  武汉 | 拾味面馆光谷店 | 洪山区珞喻路726号 | 乔振宇
  宜昌 | 拾味面馆西陵店 | 西陵区夷陵大道56号 | 文雅琴
  杭州 | 云岫丝绸       | 上城区河坊街96号  | 云素心
`,
).map((row, place) => ({ ...row, userId: String(5100 + place), code: `M${5100 + place}` }))

const partners = words(`
  安然 包晓峰 毕雪 柴静怡 崔浩 丁一凡 董思源 范小雨 傅明远 高欣 关山月 郝建国 胡桃 纪云舒 金沐辰 康宁 孔令仪 黎安 廖星河 刘一诺
  马骁 孟知夏 倪好 欧阳朵 潘越 齐飞 任平生 石磊 孙若楠 谭笑 田甜 汪洋 魏来 谢晚舟 熊壮 姚远 余秋白 张弛 Amy 7号店长
`).map((name, place) => ({ name, userId: String(5201 + place), id: String(7501 + place) }))

const FACES = words('woman-light man-light woman-cook-light man-cook-light girl-light fox panda rabbit')

const others = [...stores.slice(1).map(({ owner, userId }) => ({ name: owner, userId })), ...partners]

people.alsoSeed((all, world) => {
  const model = all.get('3001')!
  others.forEach(({ name, userId: id }, place) => {
    const phone = `1360000${id}`
    const headimg = portrait(FACES[place % FACES.length])
    const user = { ...model.user, id, phone, username: phone, code: `U${id}`, nickname: name, headimg }
    all.set(id, { ...model, id, phone, user })
  })
  countersOf(world, NETWORKER).exchangeClerkApplyCount = 2
})

enterprises.alsoSeed(all => {
  for (const { code, userId, city, shortName, street } of stores) {
    const { id, province, lng, lat } = cities.find(one => one.name === city)!
    const isFlagship = code === FLAGSHIP
    const isBranch = !isFlagship && code !== NOODLE_CHAIN
    const icons = words(isFlagship ? 'scarf kimono thread' : 'steaming-bowl dumpling hot-pepper')
    const pictures = [0, 1, 2].map(variant => shopPhoto(icons, variant))
    const merchantType: Enterprise['merchantType'] = isBranch ? 'branchStore' : 'mainStore'
    all.set(code, {
      // Its industry and period are those of another enterprise of its trade.
      ...all.get(isFlagship ? 'M1008' : 'M1016')!,
      id: Number(userId),
      code,
      userId,
      shortName,
      name: shortName,
      phone: `1360000${userId}`,
      headimg: logo(icons),
      bgUrls: pictures,
      albumBg: pictures,
      hot: 0,
      lng,
      lat,
      chatroomId: undefined,
      isLive: 0,
      isPrivate: 0,
      merchantType: isFlagship ? 'ultimate' : merchantType,
      mainStoreCode: isBranch ? NOODLE_CHAIN : undefined,
      intro: isFlagship ? '一匹好绸，从一颗茧开始。' : '一碗现擀的面，一锅当天的汤。',
      addr: `${province}省${city}市${street}`,
      provinceId: String(Math.floor(id / 10_000) * 10_000),
      merchantCityId: String(id),
    })
  }
})

settings.alsoSeed(all => {
  const provincedata = { name: '湖北', adcode: '420000', center: { lat: 30.59, lng: 114.3 } }
  const value = JSON.stringify({ provincedata })
  all.push({ merchantCode: NOODLE_CHAIN, type: 'chain', code: 'chain.amap.geo', value })
})

earlierTrade.alsoSeed(all => all.set(NOODLE_CHAIN, { orders: 4860, amount: 12_345_600, customers: 3120 }))

cards.alsoSeed((all, world) => {
  const add = (id: string, userId: string, merchantCode: string, fields: Partial<StoredCard> = {}) => {
    const { nickname: name, phone, headimg } = people(world).get(userId)!.user
    const merchant = findEnterprise(world, merchantCode)
    all.set(id, {
      ...all.get('7012')!,
      id,
      userId,
      userCode: `U${userId}`,
      name,
      phone,
      headimg,
      wx: `wx_${userId}`,
      email: '',
      merchantCode,
      albumUrl: JSON.stringify(merchant.albumBg),
      role: 0,
      position: '合伙人',
      parentUserId: merchant.userId,
      groupId: undefined,
      hot: Number(id) % 97,
      ...fields,
    })
  }
  add(NETWORKER_CARD, NETWORKER, NOODLE_CHAIN, { role: 2, position: '创始人', parentUserId: undefined })
  partners.forEach(({ id, userId }, place) => {
    add(id, userId, NOODLE_CHAIN, place % 5 ? { position: '美食推荐官' } : { role: 1, position: '区域经理' })
  })
  add('7551', NETWORKER, FLAGSHIP, { role: 1, position: '品牌顾问' })
  add('7552', NETWORKER, 'M1010', { role: 1, position: '渠道合伙人' })
  add('7553', NETWORKER, 'M1018', {})
  add('7554', NETWORKER, 'M1013', { position: '特约顾问' })
  add('7555', NETWORKER, 'M5101', { role: 1, position: '督导' })
  add('7556', NETWORKER, 'M1019', { status: 2 })
  add('7557', NETWORKER, 'M1022', { position: '书友' })
  const temporary = { merchantCode: TEMPORARY, name: '游客', position: '' }
  add('7558', NETWORKER, NOODLE_CHAIN, { ...temporary, parentUserId: undefined })
})

/** The cards that he has collected: 45 people of other enterprises. */
const acquaintances = (world: World) =>
  livingCards(world)
    .filter(card => Number(card.id) < 7100 && card.status === VALID)
    .filter(card => findEnterprise(world, card.merchantCode).status === 1)
    .slice(0, 45)

const tiesTo = (world: World, known: StoredCard[]) =>
  known.map((card, place) => ({ userId: NETWORKER, clerkId: card.id, time: world.now() - place * DAY }))

collections.alsoSeed((all, world) => {
  all.push(...tiesTo(world, acquaintances(world)))
  // One of them has exchanged cards with him.
  const { userId } = cards(world).get('7003')!
  all.push({ userId, clerkId: NETWORKER_CARD, time: world.now() - 3 * DAY })
})
browsings.alsoSeed((all, world) => all.push(...tiesTo(world, acquaintances(world).slice(0, 24))))

exchanges.alsoSeed((all, world) => {
  const add = (clerkId: string, hisClerkId: string, status: Exchange['status'], daysAgo: number) => {
    const [userId, hisUserId] = [clerkId, hisClerkId].map(id => cards(world).get(id)!.userId)
    all.push({ userId, clerkId, hisUserId, hisClerkId, status, time: world.now() - daysAgo * DAY })
  }
  add('7057', NETWORKER_CARD, 'applied', 0.1)
  add('7058', NETWORKER_CARD, 'applied', 1)
  add(NETWORKER_CARD, '7002', 'applied', 2)
  add('7003', NETWORKER_CARD, 'done', 3)
  add(NETWORKER_CARD, '7004', 'applied', 9)
})

/** His cards are listed by how often they were shared. */
sentShares.alsoSeed((all, world) => {
  for (const [thingId, count] of Object.entries({ 7551: 12, 7552: 8, 7553: 5, 7554: 3, 7555: 2 }))
    for (let n = 1; n <= count; n++)
      all.push({ kind: 'clerk', userId: NETWORKER, thingId, time: world.now() - n * DAY })
  all.sort((one, other) => one.time - other.time)
})

visits.alsoSeed((all, world) => {
  for (let n = 8; n >= 1; n--) {
    const time = world.now() - n * DAY
    const record = { clerkId: NETWORKER_CARD, merchantCode: NOODLE_CHAIN }
    all.push({
      kind: 'clerk',
      visitorId: String(3000 + n),
      thingId: NETWORKER_CARD,
      record,
      time,
      lastTime: time,
    })
  }
})

/** The largest one holds him, a temporary card, three cards that he has collected and twenty others. */
export const demoOccasions = { two: '1', five: '2', large: '3' }

occasions.alsoSeed((all, world) => {
  const add = (id: string, groupName: string, clerkIds: string[], daysAgo: number) => {
    const { userId, headimg } = cards(world).get(clerkIds[0])!
    const time = world.now() - daysAgo * DAY
    all.set(id, { id, userId, groupName, headimg, clerkIds, createdTime: time, modifiedTime: time })
  }
  const strangers = partners.slice(0, 20).map(one => one.id)
  add(demoOccasions.two, '周五茶叙', ['7002', NETWORKER_CARD], 12)
  add(demoOccasions.five, '西南食材选品会', ['7004', '7005', '7012', '7020', NETWORKER_CARD], 5)
  add(
    demoOccasions.large,
    '餐饮连锁年度交流会',
    [NETWORKER_CARD, '7001', '7904', '7003', '7008', ...strangers],
    1,
  )
})
