import type { GoodsEvent } from './goods'

/** One element of the media list that short videos and news keep as JSON text in `jsonUrl`. */
export interface MediaBlock {
  type: 'text' | 'video' | 'image' | 'link' | 'web'
  value: any
  /** Cover of a video. */
  image?: string
}

/** A goods event shown as a short video. */
export interface GoodsVideo {
  orderEvent: GoodsEvent & { image: string }
  title: string
  description: string
  jsonUrl: string
  url?: string
  merchantHeadImg: string
  merchantName: string
  merchantCode: string
  id?: string | number
  userId?: string
  playVolume?: number
}
