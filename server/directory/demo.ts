import { BENCHMARK_OFFER } from '../../app/core/appConstants'
import { DAY } from '../../app/core/utils/dates'
import { industry, isOfficial } from '../catalogue/industries'
import { runUntil } from '../checkin/membership'
import { between, chance, oneOf } from '../core/random'
import { words } from '../core/table'
import { piece } from '../core/world'
import { enterprises } from '../enterprises/enterprises'
import { offerOf, sourceOf } from '../goods/seed'
import { goodsStore } from '../goods/store'
import { BARE_ROW, withoutReference } from '../homes/demoRecords'
import { people } from '../people/people'
import { logo, portrait, shopPhoto } from '../pictures/address'
import { cities } from '../places/areas'
import { directoryTable } from './table'

/** Sells the benchmark programme. */
const PROGRAMME_SELLER = 'M5033'
const STREETS = words('人民路 解放路 中山路 建设路 文化路 滨河路')

/** The codes of the enterprises that the platform shows as examples to others. */
export const benchmarks = piece(
  () => new Set(words('M1001 M1002 M1004 M1007 M1009 M1010 M1016 M5001 M5009 M5021 M5030 M5035')),
)

const ownerOf = (code: string) => ({ id: code.slice(1), phone: `1360000${code.slice(1)}` })

people.alsoSeed(all => {
  for (const { code, shortName, icons } of directoryTable) {
    const { id, phone } = ownerOf(code)
    const look = { nickname: `${shortName}掌柜`, headimg: portrait(words(icons)[0]) }
    const user = { id, phone, username: phone, code: `U${id}`, ...look }
    all.set(id, { id, phone, password: '123456', pin: '123456', user })
  }
})

enterprises.alsoSeed((all, world) => {
  for (const [place, { code, city, tag, shortName, name, icons, intro }] of directoryTable.entries()) {
    const { id, province, lng, lat } = cities.find(one => one.name === city)!
    const { id: userId, phone } = ownerOf(code)
    const pictures = [0, 1].map(variant => shopPhoto(words(icons), variant))
    const checkInST = world.now() - between(3, 160, code) * DAY
    all.set(code, {
      // A plain enterprise lends what is not set here.
      ...all.get('M1019')!,
      id: 501 + place,
      code,
      userId,
      phone,
      name,
      shortName,
      intro,
      checkInST,
      headimg: logo(words(icons)),
      bgUrls: pictures,
      albumBg: pictures,
      hot: between(120, 790, code),
      tagCode: tag,
      tagName: industry(tag).name,
      chatroomId: undefined,
      isLive: 0,
      isPrivate: 0,
      merchantType: isOfficial(tag) ? 'official' : 'merchant',
      addr: `${province === city ? '' : province}${city}市${oneOf(STREETS, code)}${between(8, 400, name)}号`,
      lng: Number((lng + chance(`${code}lng`) * 0.08 - 0.04).toFixed(5)),
      lat: Number((lat + chance(`${code}lat`) * 0.08 - 0.04).toFixed(5)),
      provinceId: String(Math.floor(id / 10_000) * 10_000),
      merchantCityId: String(id),
    })
    runUntil(world, all.get(code)!, checkInST + 365 * DAY)
  }
})

goodsStore.alsoSeed(({ sources, events }, world) => {
  const row = {
    ...BARE_ROW,
    shop: PROGRAMME_SELLER,
    kind: 'virtual',
    title: '标杆商家展示位 一年',
    line: '进入标杆商家展示，附赠主页诊断',
    yuan: '1980',
    icons: 'trophy sparkles',
  }
  const source = sourceOf(world, row, 'P5001')
  const goods = { ...offerOf(world, source, 5001, row), code: BENCHMARK_OFFER, totalNum: 2, total: 2 }
  sources.set(source.code, source)
  events.set(goods.code, { ...goods, playSkus: withoutReference(goods) })
})
