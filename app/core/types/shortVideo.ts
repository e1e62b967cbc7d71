import type { PlayType } from './goods'
import type { GoodsKind } from './source'

/** One element of the media list that short videos and news keep as JSON text in `jsonUrl`. */
export interface MediaBlock {
  type: 'text' | 'video' | 'image' | 'link' | 'web'
  value: any
  /** Cover of a video. */
  image?: string
}

/** The goods that a short video shows. */
export interface VideoGoods {
  code: string
  name: string
  title: string
  /** JSON text of `GoodsMedia`. */
  image: string
  minPrice: number
  typeCode: GoodsKind
  merchant: { code: string; name: string; bgUrls: string[] }
}

export interface ShortVideoRecord {
  id: number
  merchantCode: string
  merchantName: string
  merchantHeadImg: string
  /** JSON text of a list of `MediaBlock`: the video with its cover, and the title as text. */
  jsonUrl: string
  description: string
  title: string
  /** 1 published, 0 in review, -1 refused for `reason`. */
  status: 1 | 0 | -1
  reason: string
  playVolume: number
  orderEvent?: VideoGoods
  typeCode: PlayType
  /** The player keeps the video's address here. */
  source?: string
}

export type ShortVideoPublishRequest = {
  merchantCode?: string
  /** Id of the video that is edited. */
  id?: number | string
  url: string
  /** The code of the linked goods: one, not a list. */
  eventCodes?: string
  /** 0 submits the video for review. */
  isDraft: 0 | 1
  jsonUrl: string
  description?: string
}
