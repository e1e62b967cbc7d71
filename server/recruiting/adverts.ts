import { DAY } from '../../app/core/utils/dates'
import { between, oneOf } from '../core/random'
import { words } from '../core/table'
import { piece, type World } from '../core/world'
import { enterpriseTable } from '../enterprises/table'
import { goodsStore } from '../goods/store'
import { detailPhoto } from '../pictures/address'

export interface StoredAdvert {
  id: string
  merchantCode: string
  description: string
  jsonUrl: string
  createdTime: number
}

/** Far above the ids of news posts: the square drops an advert when a post of the same id is deleted. */
const FIRST_ID = 9_000_001

const OFFERS = [
  '不用囤货，不用发货，分享名片就能拿佣金，有专人带你上手。',
  '时间自由，佣金按单结算，欢迎社区团长和爱分享的你。',
  '提供素材与培训，自己卖有提成，带团队还有管理奖励。',
]

const lastId = piece(() => ({ value: FIRST_ID + enterpriseTable.length }))

export const nextAdvertId = (world: World): string => String(++lastId(world).value)

/** Whether the goods of an enterprise pay its partners. */
const paysPartners = (world: World, merchantCode: string) =>
  [...goodsStore(world).events.values()].some(
    ({ storeCode, typeCode }) => storeCode === merchantCode && typeCode === 'inreward',
  )

/** The adverts, by the code of their enterprise. */
export const adverts = piece(
  world =>
    new Map(
      enterpriseTable
        .filter(({ code, status }) => status === '1' && code !== 'M1001' && paysPartners(world, code))
        .map(({ code, shortName, icons }, place): [string, StoredAdvert] => {
          const description = `${shortName}招募事业合伙人：${oneOf(OFFERS, code)}`
          const jsonUrl = JSON.stringify([
            { type: 'image', value: detailPhoto(words(icons), place % 3) },
            { type: 'text', value: description },
          ])
          const createdTime = world.now() - between(1, 40, code) * DAY
          return [
            code,
            { id: String(FIRST_ID + place), merchantCode: code, description, jsonUrl, createdTime },
          ]
        }),
    ),
)

export const advertById = (world: World, id = ''): StoredAdvert | undefined =>
  [...adverts(world).values()].find(advert => advert.id === id)
