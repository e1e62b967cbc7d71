import type { GoodsEvent } from '../../app/core/types/goods'
import { between } from '../core/random'
import { piece, type World } from '../core/world'

/** One ping serves posts, videos and the films of goods, so each kind has its own range of ids. */
const GOODS_FILM_IDS = 2_000_000
export const VIDEO_IDS = 3_000_000

/** Finds a film among the addresses of a `fileJson`. */
const FILM = /\.(mp4|mov|avi|flv|rmvb|mkv|3gp|mpe?g|m4v|webm)["?]/i

const plays = piece(() => new Map<number, number>())

export const playsOf = (world: World, id: number): number => plays(world).get(id) ?? 0

/** Counts a view ping, unless it names a post. */
export const countPlay = (world: World, newsId: string | undefined): void => {
  const id = Number(newsId)
  if (id > GOODS_FILM_IDS) plays(world).set(id, playsOf(world, id) + 1)
}

/** The film of goods as a short video; null for goods without one. */
export const filmOrderOf = (
  world: World,
  goods: Pick<GoodsEvent, 'id' | 'code' | 'fileJson'>,
  userId: string,
): GoodsEvent['bizVideoOrderInfo'] => {
  if (!FILM.test(goods.fileJson)) return
  const id = GOODS_FILM_IDS + Number(goods.id)
  return { id, userId, playVolume: between(200, 9000, goods.code) + playsOf(world, id) }
}
