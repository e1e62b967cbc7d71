import type { FeedVideo } from './feedVideo'

export interface FeedParams {
  /** The videos that the opener has loaded, and the index of the one to show first. */
  data?: readonly FeedVideo[]
  index?: number
  pageLimit?: number
  /** 'C' is the viewer's layout, 'B' that of the enterprise. */
  uiType?: 'B' | 'C'
  merchantCode?: string
}

export interface ProductFeedParams extends FeedParams {
  /** 'product_home' or 'product_special' if the videos belong to goods of the home page. */
  productListType?: string
  /** The number of goods that the opener has loaded, including those without a video. */
  productLenght?: number
  productMerchantCode?: string
}

export type FeedSource = 'homeGoods' | 'specialGoods' | 'managed' | 'public'

export const sourceOf = ({ productListType, uiType }: ProductFeedParams): FeedSource => {
  if (productListType === 'product_home') return 'homeGoods'
  if (productListType === 'product_special') return 'specialGoods'
  return !productListType && uiType === 'B' ? 'managed' : 'public'
}

export const PAGE_LIMIT = 10

/** The number of the page after those that the opener has loaded. */
export const nextPageOf = (params: ProductFeedParams): number => {
  const { data, pageLimit = PAGE_LIMIT, productListType, productLenght: productLength } = params
  const held = (productListType && productLength) || data?.length || 0
  return Math.ceil(held / pageLimit) + 1
}
