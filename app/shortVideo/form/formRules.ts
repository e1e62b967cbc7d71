import type { GoodsEvent } from '../../core/types/goods'
import type { ShortVideoPublishRequest } from '../../core/types/shortVideo'
import { goodsCover } from '../../core/utils/goodsMedia'
import { fen2yuan } from '../../core/utils/money'

export interface VideoDraft {
  merchantCode?: string
  id?: number | string
  videoUrl: string
  cover?: string
  title: string
  eventCode?: string
}

export const publishRequest = (draft: VideoDraft, isDraft: 0 | 1): ShortVideoPublishRequest => {
  const { merchantCode, id, videoUrl, cover, title, eventCode } = draft
  const video = { type: 'video', value: videoUrl, image: cover || undefined }
  return {
    merchantCode,
    id,
    url: videoUrl,
    eventCodes: eventCode,
    isDraft,
    jsonUrl: JSON.stringify(title ? [video, { type: 'text', value: title }] : [video]),
    description: title || undefined,
  }
}

const KINDS: Record<string, string> = {
  virtual: '虚拟商品',
  deposit: '定金商品',
  logistics: '物流商品',
  service: '到店商品',
  estate: '定金商品',
}

/** The texts about goods in the form and in the list to choose from. */
export const goodsSummary = (goods: GoodsEvent) => {
  const kind = goods.product?.typeCode ?? ''
  return {
    picture: goodsCover(goods.fileJson),
    title: goods.title,
    price: `¥${fen2yuan(goods.minPrice ?? goods.onshelf?.onshelfSkus?.at(-1)?.price ?? 0)}`,
    kind: kind === 'logistics' && goods.addressType === 'merchant' ? KINDS.service : (KINDS[kind] ?? ''),
    playType: goods.typeCode === 'original' ? '原价商品' : goods.typeCodeName,
  }
}
