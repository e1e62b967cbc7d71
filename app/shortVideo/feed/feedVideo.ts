import type { MediaBlock } from '../../core/types/shortVideo'
import { jsonParse } from '../../core/utils/json'
import { processed, toUrl } from '../../core/utils/mediaAddress'

/** The fields of a short video that a feed needs. Goods with a video are converted to this. */
export interface FeedVideo {
  id?: number | string
  merchantCode?: string
  merchantName?: string
  merchantHeadImg?: string
  jsonUrl: string | null
  title?: string
  description?: string
  status: number
  reason?: string
  playVolume?: number
  typeCode?: string
  orderEvent?: {
    code: string
    name?: string
    title?: string
    image?: string
    minPrice?: number
    typeCode?: string
    merchant?: object
  } | null
  source?: string
}

/** The address of the first video in a record, or empty. */
export const getSource = (record?: FeedVideo): string => {
  const blocks: unknown = jsonParse(record?.jsonUrl)
  const block: MediaBlock | undefined = Array.isArray(blocks)
    ? blocks.find(one => one?.type === 'video')
    : undefined
  return toUrl(block?.value)
}

/** The address of a small picture of a video's first frame. */
export const openingShot = (url: string): string =>
  processed(url, 'video/snapshot,t_200,f_jpg,w_200,h_0,m_fast')

/** The share of a video that stays in sight, at least, where it fills the screen. */
const KEPT = 3 / 4

/**
 * Whether a video fills the screen, which cuts off its edges. One that would lose too much stays whole, as on an open
 * foldable. Both are given as width by height.
 */
export const fillsScreen = (screen: number, video = 0): boolean =>
  Math.min(video / screen, screen / video) >= KEPT

/** The goods of a video, with the fields that the share panel needs. */
export const sharedGoods = ({ orderEvent: goods, merchantName, merchantHeadImg, description }: FeedVideo) =>
  goods && {
    ...goods,
    fileJson: goods.image,
    maxPrice: goods.minPrice,
    product: { typeCode: goods.typeCode },
    merchant: goods.merchant ?? { name: merchantName, bgUrls: [merchantHeadImg] },
    title: goods.title || description,
  }
