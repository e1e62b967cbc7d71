import type { GoodsEvent } from '../types/goods'
import { goodsMedia } from '../utils/goodsMedia'
import { judgeIsEstate } from '../utils/productLabels'
import { openView } from './open'

/** Entry of the short-video feed, made from goods whose media end in a video. */
export interface GoodsVideoItem {
  id?: number | string
  /** The goods; their kind stands in for the play type. */
  orderEvent: Omit<GoodsEvent, 'typeCode'> & { image: string; name: string; typeCode: string }
  title: string
  description: string
  status: 1
  userId?: string
  playVolume?: number
  /** JSON text of a list with the video, or null. */
  jsonUrl: string | null
  url: string | null
  merchantHeadImg?: string
  merchantName?: string
  merchantCode?: string
}

export interface GoodsOpening {
  data?: GoodsEvent
  eventCode?: string
  typeCode?: string
  /** The goods on the screen, with the place that was tapped. */
  listData?: GoodsEvent[]
  index?: number
  /** Goods with a video open the feed of all such goods. */
  checkVideo?: boolean
  productMerchantCode?: string
  productListType?: string
  [option: string]: any
}

/** Goods as a short video; only those whose media end in a video have one. */
export const goodsVideoItem = (goods: GoodsEvent): GoodsVideoItem => {
  const url = goodsMedia(goods.fileJson).video ?? null
  const order = goods.bizVideoOrderInfo
  return {
    id: order?.id ?? goods.id,
    orderEvent: {
      ...goods,
      image: goods.fileJson,
      name: goods.title,
      typeCode: goods.product?.typeCode ?? '',
    },
    title: goods.title,
    description: goods.description ?? '',
    status: 1,
    userId: order?.userId,
    playVolume: order?.playVolume,
    jsonUrl: url && JSON.stringify([{ type: 'video', value: url }]),
    url,
    merchantHeadImg: goods.merchant?.bgUrls?.[0],
    merchantName: goods.merchant?.name,
    merchantCode: goods.merchant?.code,
  }
}

export const isPlayable = (item: GoodsVideoItem) =>
  Boolean(item.id && item.jsonUrl && item.merchantCode && item.orderEvent.code)

/** Opens goods: their page, or the feed of the list's videos when the tapped goods have one. */
export const openProductItem = (opening: GoodsOpening): void => {
  const { data, eventCode, typeCode, listData, index = 0, checkVideo } = opening
  if (checkVideo && goodsMedia(listData?.[index]?.fileJson).video) {
    const items = listData!.map(goodsVideoItem)
    const playable = items.filter(isPlayable)
    if (playable.length) {
      return openView('ShortVideoDetailList', {
        productMerchantCode: opening.productMerchantCode,
        pageLimit: 20,
        index: items.slice(0, index).filter(isPlayable).length,
        productLenght: items.length,
        data: playable,
        productListType: opening.productListType,
        uiType: 'C',
      })
    }
  }
  if (data || eventCode) openView(judgeIsEstate(data?.product?.typeCode ?? typeCode), opening)
}
