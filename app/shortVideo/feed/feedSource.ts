import type { FeedVideo } from './feedVideo'

export interface FeedParams {
  /** What the opener has loaded, and the place of the video to show first. */
  data?: readonly FeedVideo[]
  index?: number
  pageLimit?: number
  /** 'C' is the viewer's layout, 'B' that of the enterprise. */
  uiType?: 'B' | 'C'
  merchantCode?: string
}

export interface ProductFeedParams extends FeedParams {
  /** 'product_home' or 'product_special' where the records are goods of the home. */
  productListType?: string
  /** How many goods the opener held, also those without a video. */
  productLength?: number
  productMerchantCode?: string
}

export type FeedSource = 'homeGoods' | 'specialGoods' | 'managed' | 'public'

export const sourceOf = ({ productListType, uiType }: ProductFeedParams): FeedSource => {
  if (productListType === 'product_home') return 'homeGoods'
  if (productListType === 'product_special') return 'specialGoods'
  return !productListType && uiType === 'B' ? 'managed' : 'public'
}

export const PAGE_LIMIT = 10

/** The page that follows those which the opener holds. */
export const nextPageOf = (params: ProductFeedParams): number => {
  const { data, pageLimit = PAGE_LIMIT, productListType, productLength } = params
  const held = (productListType && productLength) || data?.length || 0
  return Math.ceil(held / pageLimit) + 1
}
