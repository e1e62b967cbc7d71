import type { ShortVideoRecord } from '../../app/core/types/shortVideo'
import { DELETED } from '../../app/core/types/source'
import { between } from '../core/random'
import { piece, type World } from '../core/world'
import { findEnterprise } from '../enterprises/enterprises'
import { goodsStore, type StoredGoods } from '../goods/store'

export interface StoredVideo {
  id: number
  merchantCode: string
  /** Address of the film, and of its cover. */
  film: string
  cover: string
  title: string
  status: ShortVideoRecord['status']
  reason: string
  playVolume: number
  eventCode: string | null
}

const filmOf = ({ fileJson }: StoredGoods): string | null => {
  const last: string = JSON.parse(fileJson).illustration.at(-1)
  return last.endsWith('.mp4') ? last : null
}

/** Short videos, newest first. At the start every goods with a film has one of its maker's. */
export const shortVideos = piece((world): StoredVideo[] =>
  [...goodsStore(world).events.values()]
    .filter(goods => filmOf(goods) && goods.status === 1)
    .map((goods, place) => ({
      id: 301 + place,
      merchantCode: goods.storeCode,
      film: filmOf(goods)!,
      cover: JSON.parse(goods.fileJson).illustration[0],
      title: goods.description,
      status: 1,
      reason: '',
      playVolume: between(200, 90_000, goods.code),
      eventCode: goods.code,
    })),
)

export const showVideo = (world: World, video: StoredVideo): ShortVideoRecord => {
  const { id, title, status, reason, playVolume, film, cover, merchantCode, eventCode } = video
  const { name, headimg, bgUrls } = findEnterprise(world, merchantCode)
  const goods = goodsStore(world).events.get(eventCode ?? '')
  return {
    ...{ id, title, status, reason, playVolume, merchantCode },
    merchantName: name,
    merchantHeadImg: headimg,
    description: title,
    jsonUrl: JSON.stringify([
      { type: 'video', value: film, image: cover },
      { type: 'text', value: title },
    ]),
    typeCode: goods?.typeCode ?? 'original',
    orderEvent:
      goods && goods.status !== DELETED
        ? {
            code: goods.code,
            name: goods.title,
            title: goods.title,
            image: goods.fileJson,
            minPrice: Math.min(...goods.onshelfSkus.map(sku => sku.price)),
            typeCode: goodsStore(world).sources.get(goods.productCode)!.typeCode,
            merchant: { code: merchantCode, name, bgUrls },
          }
        : null,
  }
}
