import { between } from '../core/random'
import type { World } from '../core/world'
import { goodsStore, type StoredGoods } from '../goods/store'
import { VIDEO_IDS } from './plays'
import type { StoredVideo } from './types'

const SHOP = 'M1001'
const SHOP_FILM = '/objects/demo/fruit.mp4'
const ANGLES = ['', '开箱实拍：', '老客回购：', '店主推荐：', '今日上新：']
const LONGEST_TITLE = 26

const mediaOf = ({ fileJson }: StoredGoods): string[] => JSON.parse(fileJson).illustration
const filmOf = (goods: StoredGoods) => mediaOf(goods).find(address => address.endsWith('.mp4'))

/** Takes the goods in turn; every round has another title and, where there is one, another cover. */
const videosOf = (all: StoredGoods[], count: number) =>
  Array.from({ length: all.length && count }, (_, place) => {
    const goods = all[place % all.length]
    const round = Math.floor(place / all.length)
    const pictures = mediaOf(goods).filter(address => address !== filmOf(goods))
    return {
      merchantCode: goods.storeCode,
      film: filmOf(goods) ?? SHOP_FILM,
      cover: pictures[round % pictures.length],
      title: (round ? ANGLES[round % ANGLES.length] + goods.title : goods.description).slice(
        0,
        LONGEST_TITLE,
      ),
      isDraft: false,
      status: 1 as const,
      reason: '',
      playVolume: between(200, 26_000, `${goods.code}/${round}`),
      eventCode: goods.code,
    }
  })

export const demoVideos = (world: World): StoredVideo[] => {
  const onSale = [...goodsStore(world).events.values()].filter(
    goods => goods.status === 1 && goods.typeCode !== 'inreward',
  )
  const own = videosOf(
    onSale.filter(goods => goods.storeCode === SHOP),
    25,
  )
  const others = videosOf(
    onSale.filter(goods => goods.storeCode !== SHOP && filmOf(goods)),
    20,
  )
  const unseen = (place: number, change: Partial<StoredVideo>): Omit<StoredVideo, 'id'> => ({
    ...own[place],
    status: 0,
    playVolume: 0,
    ...change,
  })
  const all = [
    unseen(1, { title: '凌晨四点的果园，带你看采摘' }),
    unseen(2, { title: '全网最甜，不甜包赔', status: -1, reason: '标题含有绝对化用语，请修改后重新提交' }),
    unseen(3, { title: '三招挑到好果子', isDraft: true }),
    unseen(4, { title: '打包间的一天', isDraft: true }),
    unseen(5, { title: '', isDraft: true, eventCode: null }),
    ...own.flatMap((video, place) => [video, ...others.slice(place, place + 1)]),
  ]
  return all.map((video, place) => ({ ...video, id: VIDEO_IDS + all.length - place }))
}
