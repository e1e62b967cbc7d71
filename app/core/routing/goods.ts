import type { GoodsEvent } from '../types/goods'
import { jsonParse } from '../utils/json'
import { isVideo } from '../utils/mediaAddress'
import { judgeIsEstate } from '../utils/productLabels'
import { open } from './open'

/** Entry of the short-video feed, made from goods whose media end in a video. */
export interface GoodsVideoItem {
  id?: number | string
  orderEvent: GoodsEvent & { image: string; name: string; typeCode: string }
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

const videoOf = (goods?: GoodsEvent): string | null => {
  const last = jsonParse(goods?.fileJson)?.illustration?.at?.(-1)
  return typeof last === 'string' && isVideo(last) ? last : null
}

export const goodsVideoItem = (goods: GoodsEvent): GoodsVideoItem => {
  const url = videoOf(goods)
  const order = (goods as GoodsEvent & { bizVideoOrderInfo?: any }).bizVideoOrderInfo
  return {
    id: order?.id ?? goods.id,
    orderEvent: {
      ...goods,
      image: goods.fileJson,
      name: goods.title,
      typeCode: (goods.product?.typeCode ?? '') as any,
    },
    title: goods.title,
    description: goods.description,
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

const isPlayable = (item: GoodsVideoItem) =>
  Boolean(item.id && item.jsonUrl && item.merchantCode && item.orderEvent.code)

/** Opens goods: their page, or the feed of the list's videos when the tapped goods have one. */
export const openProductItem = (opening: GoodsOpening): void => {
  const { data, eventCode, typeCode, listData, index = 0, checkVideo } = opening
  if (listData && checkVideo && videoOf(listData[index])) {
    const items = listData.map(goodsVideoItem)
    const playable = items.filter(isPlayable)
    if (playable.length) {
      return open('ShortVideoDetailList', {
        productMerchantCode: opening.productMerchantCode,
        pageLimit: 20,
        index: items.slice(0, index).filter(isPlayable).length,
        productLenght: listData.length,
        data: playable,
        productListType: opening.productListType,
        uiType: 'C',
      })
    }
  }
  if (data || eventCode) open(judgeIsEstate(typeCode), opening)
}
