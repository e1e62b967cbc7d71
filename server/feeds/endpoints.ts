import { feedCalls } from '../../app/core/calls/feeds'
import { isWithin } from '../catalogue/industries'
import { answers } from '../core/answers'
import { among, isOf, sorted } from '../core/filters'
import { pageOf, sliceOf } from '../core/paging'
import { findEnterprise } from '../enterprises/enterprises'
import { goodsOnSale } from '../goods/query'
import { showGoods } from '../goods/show'
import { openRooms } from '../live/rooms'
import { advertPhoto } from '../pictures/address'
import { isPublic, playVolumeOf, shortVideos, showVideo } from '../shortVideos/store'
import type { StoredVideo } from '../shortVideos/types'
import { adverts } from './adverts'

/** A ground on which the advert itself stands out. */
const paler = (colour: string) => {
  const parts = colour.match(/../g)!.map(part => Math.round(255 - (255 - Number.parseInt(part, 16)) * 0.4))
  return `#${parts.map(part => part.toString(16).padStart(2, '0')).join('')}`
}

export const feedEndpoints = answers(feedCalls, {
  merchantLiveListAsync({ tagCode, skip, limit }, { world }) {
    const rooms = openRooms(world).filter(
      room => !tagCode || isWithin(findEnterprise(world, room.merchantCode).tagCode, tagCode),
    )
    return sliceOf(rooms, { skip, limit })
  },

  /** Goods that cost less here than elsewhere. */
  eventFastSpecialPageAsync(query, { world, visitor }) {
    const reduced = goodsOnSale(world, {}).filter(goods => goods.playSkus.some(sku => sku.referencePrice))
    return pageOf(reduced, query, goods => showGoods(world, goods, visitor))
  },

  getVideoListAsync(query, { world }) {
    const found = shortVideos(world).filter(
      video =>
        isPublic(world, video) && isOf(query.merchantCode, video.merchantCode) && among(query.statuses, 1),
    )
    const plays = query.sortType === 'hot' ? (video: StoredVideo) => playVolumeOf(world, video) : undefined
    return pageOf(sorted(found, plays, query.sortOrder), query, video => showVideo(world, video))
  },

  advertMerchant: ({ position = '' }, { origin }) =>
    adverts
      .filter(advert => advert.position === position)
      .map(({ title, colour, target, param }, number) => ({
        url: advertPhoto(position, number),
        color1: paler(colour),
        color2: `${paler(colour)},#F5F6F8`,
        pageType: target.startsWith('/') ? 'web' : 'app',
        pageUrl: target.startsWith('/') ? origin + target : target,
        pageParam: param,
        title,
      })),
})
