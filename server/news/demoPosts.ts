import type { NewsAction, NewsBlock } from '../../app/core/types/news'
import { ON_SHELF } from '../../app/core/types/source'
import { HOUR } from '../../app/core/utils/dates'
import { getEventTypeCodeName } from '../../app/core/utils/productLabels'
import { livingCards, showCard } from '../cards/cards'
import { between } from '../core/random'
import { words } from '../core/table'
import type { World } from '../core/world'
import { enterprises, findEnterprise } from '../enterprises/enterprises'
import { goodsStore } from '../goods/store'
import { type Article, articles } from '../learning/articles'
import { goodsPhoto } from '../pictures/address'
import { articleLink } from './articlePage'
import { panoramaLink } from './panorama'
import { news, type StoredNews } from './store'
import { newsTable, orchardTable, recruitTable } from './table'
import { typesOf } from './types'
import { branchCodesOf, contentFrom, emptyPost, REFUSAL_REASON, syncCopies } from './writing'

type Row = (typeof newsTable)[number]

const pictureBlocks = (icons: string[], count: number): NewsBlock[] =>
  Array.from({ length: count }, (_, variant) => ({ type: 'image', value: goodsPhoto(icons, variant) }))

const written = (description: string, media: NewsBlock[] = []) => ({
  description,
  ...contentFrom(JSON.stringify([{ type: 'text', value: description }, ...media])),
})

const goodsOf = (world: World, storeCode: string) =>
  [...goodsStore(world).events.values()].filter(one => one.storeCode === storeCode)

const aged = (world: World, hours: number) => {
  const time = world.now() - Math.round(hours * HOUR)
  return { createdTime: time, modifiedTime: time }
}

const fromRow = (world: World, row: Row, id: number, hours: number): StoredNews => {
  const { type, typeName } = typesOf(world, row.shop).find(one => one.typeName === row.type)!
  const linked = goodsOf(world, row.shop).find(one => one.title === row.goods)
  return {
    ...emptyPost(world, findEnterprise(world, row.shop), String(id)),
    ...written(row.text, pictureBlocks(words(row.icons), Number(row.photos))),
    ...aged(world, hours),
    type,
    typeName,
    clerk: 1,
    eventCodes: linked ? [linked.code] : [],
    likes: between(3, 900, row.text),
    shares: between(0, 120, `${row.text}shared`),
  }
}

const partnerOf = (world: World, merchantCode: string, last: boolean) => {
  const all = livingCards(world).filter(one => one.merchantCode === merchantCode)
  const { headimg, name, position, merchantName } = showCard(world, all.at(last ? -1 : 0)!)
  const counts = { count: between(200, 4000, name), shares: between(10, 190, name) }
  return JSON.stringify({ headimg, name, position, merchantName, ...counts, time: world.now() - 30 * HOUR })
}

/** One of every kind of content, state and entry: the enterprise, and what sets the post apart. Ids count from 701. */
const specials = (world: World): [shop: string, post: Partial<StoredNews>][] => {
  const onSale = goodsOf(world, 'M1001').filter(
    one => one.status === ON_SHELF && !one.draft && one.typeCode !== 'inreward',
  )
  const [offer] = onSale
  const orchard = `/pictures/panorama/deciduous-tree.peach.house-with-garden.basket/0.png`
  const hills = `/pictures/panorama/herb.teapot.evergreen-tree.house/1.png`
  const origin = { type: 'T101', typeName: '产地' }
  const article = (action: NewsAction, { id, title, picture }: Article) => ({
    action,
    params: JSON.stringify({ url: articleLink(id) }),
    ...written(title, [{ type: 'image', value: picture }]),
  })
  return [
    [
      'M1001',
      {
        ...origin,
        ...written('跟着采摘车，进园子看一圈。', [{ type: 'video', value: '/objects/demo/fruit.mp4' }]),
      },
    ],
    [
      'M1001',
      {
        ...origin,
        ...written('站在桃园正中间，转一圈。', [
          { type: 'link', value: panoramaLink(orchard), image: orchard, is3D: true },
        ]),
      },
    ],
    [
      'M1001',
      {
        ...written('这周值得买的六样，都在这里了。', pictureBlocks(['basket', 'grapes'], 2)),
        eventCodes: onSale.slice(0, 6).map(({ code }) => code),
      },
    ],
    [
      'M1001',
      written('开店第一个月的账，我们写成了文章。', [
        { type: 'link', value: articleLink(1), image: articles[0].picture },
      ]),
    ],
    ['M1001', { fileUrls: [0, 1, 2].map(variant => goodsPhoto(['lemon', 'tangerine'], variant)) }],
    [
      'M1001',
      { ...written('企业团购手册已更新，可开专票。', pictureBlocks(['wrapped-gift'], 1)), platform: 1 },
    ],
    [
      'M1001',
      {
        ...written('吃了包治百病的桃子（违规宣传）', pictureBlocks(['peach'], 1)),
        status: -1,
        reason: REFUSAL_REASON,
      },
    ],
    [
      'M1002',
      written('茶山全景，云还没散。', [{ type: 'web', value: { value: panoramaLink(hills), image: hills } }]),
    ],
    ['M1005', { ...written('锦里店今晚加炒一锅花生。', pictureBlocks(['peanuts'], 1)), status: 2 }],
    [
      'M1004',
      {
        ...written('山野集全部门店，腊味今天同时上架。', pictureBlocks(['hot-pepper', 'jar'], 3)),
        syncBranchCodes: branchCodesOf(world, 'M1004'),
      },
    ],
    [
      'M1009',
      {
        action: 'merchant',
        ...written(
          '知木入驻了：自己画图，自己开料，十年质保。',
          pictureBlocks(['chair', 'couch-and-lamp'], 3),
        ),
        likes: 36,
      },
    ],
    [
      'M1007',
      {
        action: 'live',
        params: JSON.stringify({
          merchantCode: 'M1007',
          merchantUserId: findEnterprise(world, 'M1007').userId,
        }),
      },
    ],
    [
      'M1001',
      {
        action: 'event',
        ...written(offer.title, pictureBlocks(['tangerine', 'basket'], 1)),
        params: JSON.stringify({
          eventCode: offer.code,
          productTypeCode: goodsStore(world).sources.get(offer.productCode)!.typeCode,
          price: Math.min(...offer.onshelfSkus.map(sku => sku.price)),
          addressTypeName: '快递发货',
          activityTypeName: getEventTypeCodeName(offer.typeCode),
        }),
      },
    ],
    ['M1002', { action: 'clerk', params: partnerOf(world, 'M1002', false) }],
    ['M1001', { action: 'clerkHot', params: partnerOf(world, 'M1001', false) }],
    ['M1001', { action: 'clerkNew', params: partnerOf(world, 'M1001', true) }],
    ['', article('h5', articles[1])],
    ['', article('news', articles[2])],
  ]
}

news.alsoSeed((all, world) => {
  all.push(
    ...newsTable.map((row, place) => fromRow(world, row, 501 + place, (place + 0.3) * 7)),
    ...orchardTable.map((row, place) => fromRow(world, row, 601 + place, 30 + place * place * 48)),
    ...recruitTable.map((row, place) => fromRow(world, row, 651 + place, 26 + place * 19)),
    ...specials(world).map(([shop, post], place) => ({
      ...emptyPost(world, enterprises(world).get(shop), String(701 + place)),
      ...aged(world, 4 + place * 5),
      ...post,
    })),
  )
  all.sort((a, b) => b.createdTime - a.createdTime)
  for (const post of all.filter(one => one.syncBranchCodes.length)) syncCopies(world, post)
})
