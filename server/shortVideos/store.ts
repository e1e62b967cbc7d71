import type { ShortVideoRecord } from '../../app/core/types/shortVideo'
import { DELETED } from '../../app/core/types/source'
import { piece, type World } from '../core/world'
import { findEnterprise } from '../enterprises/enterprises'
import { isListed } from '../enterprises/ranks'
import { goodsStore } from '../goods/store'
import { demoVideos } from './demo'
import { playsOf } from './plays'
import type { StoredVideo } from './types'

/** Short videos, newest first. A deleted one is removed. */
export const shortVideos = piece(demoVideos)

/** Whether everybody sees a video: it is published, and its enterprise in force. */
export const isPublic = (world: World, { status, isDraft, merchantCode }: StoredVideo): boolean =>
  status === 1 && !isDraft && isListed(findEnterprise(world, merchantCode))

export const playVolumeOf = (world: World, video: StoredVideo): number =>
  video.playVolume + playsOf(world, video.id)

export const showVideo = (world: World, video: StoredVideo): ShortVideoRecord => {
  const { id, title, status, reason, film, cover, merchantCode, eventCode } = video
  const { name, headimg, bgUrls } = findEnterprise(world, merchantCode)
  const goods = goodsStore(world).events.get(eventCode ?? '')
  return {
    id,
    title,
    status,
    reason,
    merchantCode,
    playVolume: playVolumeOf(world, video),
    merchantName: name,
    merchantHeadImg: headimg,
    description: title,
    jsonUrl: JSON.stringify([
      { type: 'video', value: film, image: cover },
      ...(title ? [{ type: 'text', value: title }] : []),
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
        : undefined,
  }
}
