import type { NewsBlock, NewsRecord } from '../../app/core/types/news'
import { DELETED } from '../../app/core/types/source'
import { showRows } from '../core/paging'
import { between } from '../core/random'
import { refuse } from '../core/refusal'
import { words } from '../core/table'
import { piece, type World } from '../core/world'
import { findEnterprise } from '../enterprises/enterprises'
import { showGoods } from '../goods/show'
import { findGoods, goodsStore } from '../goods/store'
import type { Person } from '../people/people'
import { goodsPhoto } from '../pictures/address'
import { newsTable } from './table'

/** A post as it was written; its enterprise and the linked goods are joined when it is shown. */
export type StoredNews = Omit<NewsRecord, 'merchant' | 'eventList' | 'isLike' | 'likeCount'> & {
  eventCodes: string[]
  /** Who likes it; `likes` counts those from before. */
  likedBy: string[]
  likes: number
}

const HOUR = 3_600_000

/** Every enterprise sorts its posts by the same three types. */
const TYPES = ['日常', '上新', '活动', '通知']

const make = (world: World, row: (typeof newsTable)[number], place: number): StoredNews => {
  const { code, userId } = findEnterprise(world, row.shop)
  const icons = words(row.icons)
  const photos = [...Array(Number(row.photos)).keys()].map(variant => goodsPhoto(icons, variant))
  const blocks: NewsBlock[] = [
    { type: 'text', value: row.text },
    ...photos.map(value => ({ type: 'image', value }) as const),
  ]
  const linked = [...goodsStore(world).events.values()].find(
    one => one.title === row.goods && one.storeCode === code,
  )
  const time = world.now() - Math.round((place + 0.3) * 7 * HOUR)
  return {
    id: String(501 + place),
    merchantCode: code,
    userId,
    userCode: `U${userId}`,
    action: '',
    params: '',
    json: JSON.stringify(blocks),
    fileUrls: photos,
    description: row.text,
    type: String(TYPES.indexOf(row.type) + 1),
    typeName: row.type,
    status: 1,
    clerk: 1,
    level: 0,
    syncId: null,
    syncBranchCodes: [],
    platform: 0,
    eventCodes: linked ? [linked.code] : [],
    likedBy: [],
    likes: between(3, 900, row.text),
    shares: between(0, 120, `${row.text}shared`),
    createdTime: time,
    modifiedTime: time,
  }
}

/** The posts of all enterprises, newest first. */
export const news = piece(world => newsTable.map((row, place) => make(world, row, place)))

export const findNews = (world: World, id = ''): StoredNews =>
  news(world).find(one => one.id === id) ?? refuse('动态不存在', 'news.unknown')

export const showNews = (world: World, post: StoredNews, viewer: Person | null): NewsRecord => {
  const { eventCodes, likedBy, likes, ...record } = post
  return {
    ...record,
    merchant: findEnterprise(world, post.merchantCode),
    eventList: showRows(eventCodes, code => showGoods(world, findGoods(world, code), viewer)).filter(
      goods => goods.status !== DELETED,
    ),
    isLike: viewer && likedBy.includes(viewer.id) ? 1 : 0,
    likeCount: likes + likedBy.length,
  }
}
