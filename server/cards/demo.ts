import { DAY } from '../../app/core/utils/dates'
import type { Control } from '../core/control'
import { words } from '../core/table'
import { enterprises, findEnterprise } from '../enterprises/enterprises'
import { offerOf, sourceOf } from '../goods/seed'
import { goodsStore } from '../goods/store'
import type { GoodsRow } from '../goods/table'
import { news } from '../news/store'
import { contentFrom, emptyPost } from '../news/writing'
import { detailPhoto, goodsPhoto } from '../pictures/address'
import { cards, findCard, type StoredCard, TEMPORARY } from './cards'
import { cardVisitors } from './holder'
import { greetingSets } from './styles'

/** The enterprise whose cards have long lists. */
export const FULL_SHOP = 'M1020'

export const demoCards = {
  business: '7001',
  festival: '7031',
  video: '7035',
  placard: '7039',
  hidden: '7009',
  full: '7020',
  pending: '7901',
  invalid: '7902',
  void: '7903',
  temporary: '7904',
}

enterprises.alsoSeed(all => {
  all.get('M1009')!.allowSee = 0
  all.get('M1011')!.certified = 0
})

cards.alsoSeed(all => {
  const write = (id: string, fields: Partial<StoredCard>) => Object.assign(all.get(id)!, fields)
  const [{ imgUrl, bgmUrl, bgskin, boxUrl, clerkskin, pendant }, , night] = greetingSets
  write(demoCards.business, {
    voiceUrl: '/objects/demo/greeting.mp3',
    videoUrl: '/objects/demo/fruit.mp4',
    videoDesc: '跟着采摘车，进园子看一圈。',
  })
  write(demoCards.festival, {
    styleType: 'festival',
    imgUrl,
    bgmUrl,
    boxUrl,
    bgskinUrl: bgskin,
    clerkskinUrl: clerkskin,
    pendantUrl: pendant,
    blessing: '新茶贺新岁，万事皆回甘',
  })
  write(demoCards.video, {
    styleType: 'video',
    videoUrl: '/objects/demo/cake.mp4',
    clerkskinUrl: night.bgskin,
  })
  write(demoCards.placard, {
    styleType: 'placard',
    albumUrl: JSON.stringify([0, 1, 2].map(n => detailPhoto(words('dress coat handbag'), n))),
  })

  // 邓红缨 owns 蜀小锅 and has no card there.
  all.delete('7016')

  // Further cards of people who hold one already.
  const add = (id: string, of: string, fields: Partial<StoredCard>) =>
    all.set(id, {
      ...all.get(of)!,
      id,
      groupId: undefined,
      parentUserId: undefined,
      role: 0,
      position: '合伙人',
      ...fields,
    })
  const { merchantCode, styleId, clerkskinUrl, bgskinUrl } = all.get('7019')!
  const atStudio = { merchantCode, styleId, clerkskinUrl, bgskinUrl }
  add(demoCards.pending, '7036', { ...atStudio, status: 2 })
  add(demoCards.invalid, '7034', { ...atStudio, status: 0 })
  add(demoCards.void, '7038', { ...atStudio, status: -1, isVoid: true })
  add(demoCards.temporary, '7040', {
    merchantCode: TEMPORARY,
    company: '栗子录音棚',
    addr: '广东省广州市黄埔区科学大道18号',
    position: '录音师',
  })
})

cardVisitors.alsoSeed((all, world) => {
  for (const clerkId of [demoCards.business, demoCards.video, demoCards.placard])
    for (let n = 1; n <= 8; n++) all.push({ userId: String(2010 + n), clerkId, time: world.now() - n * DAY })
})

const CATCH = [
  { name: '鲜活虾蟹', icons: 'crab shrimp lobster', things: words('青蟹 花蟹 基围虾 九节虾 小青龙') },
  { name: '冰鲜海鱼', icons: 'fish tropical-fish lemon', things: words('金鲳鱼 马鲛鱼 黄花鱼 石斑鱼 带鱼') },
  { name: '贝类干货', icons: 'oyster squid spiral-shell', things: words('生蚝 扇贝 鱿鱼干 瑶柱 花甲') },
]
const PACKS = ['尝鲜装', '家庭装', '礼盒装']

goodsStore.alsoSeed(({ sources, events }, world) => {
  const offers = CATCH.flatMap(({ name, icons, things }, kind) =>
    things.flatMap(thing =>
      PACKS.map((pack, size) => ({ name, icons, kind, size, title: `南沙${thing} ${pack}` })),
    ),
  )
  const known = [...events.values()].filter(one => one.storeCode === FULL_SHOP && one.typeCode === 'inreward')
  offers.slice(known.length).forEach(({ name, icons, kind, size, title }, place) => {
    const number = 9001 + place
    const row = {
      shop: FULL_SHOP,
      kind: 'logistics',
      play: `inreward ${3 + size * 2}+2`,
      title,
      line: '凌晨靠岸，当天发出',
      yuan: String(39 + place + size * 40),
      stock: '200',
      specs: '',
      icons,
      freight: '',
      category: '',
      state: '',
    } satisfies GoodsRow
    const source = sourceOf(world, row, `P${number}`)
    const goods = {
      ...offerOf(world, source, number, row),
      categoryCodes: [{ typeCode: `${FULL_SHOP}C${11 + kind}`, name }],
    }
    sources.set(source.code, source)
    events.set(goods.code, goods)
  })
})

news.alsoSeed((all, world) => {
  for (let n = 1; n <= 25; n++) {
    const { icons, things } = CATCH[n % CATCH.length]
    const description = `渔港日记 第${26 - n}篇：今早的${things[n % things.length]}很肥，靠岸就装箱。`
    const blocks = [
      { type: 'text', value: description },
      { type: 'image', value: goodsPhoto(words(icons), n % 4) },
    ]
    const time = world.now() - (500 + n) * DAY
    all.push({
      ...emptyPost(world, findEnterprise(world, FULL_SHOP), String(800 + n)),
      ...contentFrom(JSON.stringify(blocks)),
      description,
      clerk: 1,
      createdTime: time,
      modifiedTime: time,
    })
  }
})

export const cardControls: Record<string, Control> = {
  /** {id, status}; -1 makes the card void, which is not the same as deleted. */
  card: ({ id, status }, world) =>
    void Object.assign(cards(world).get(id) ?? findCard(world, id), { status, isVoid: status === -1 }),
  /** {merchantCode, allowed} */
  cardsVisible({ merchantCode, allowed }, world) {
    findEnterprise(world, merchantCode).allowSee = allowed ? 1 : 0
  },
}
