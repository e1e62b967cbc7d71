import { route } from '../core/routing/route'
import type { GoodsEvent } from '../core/types/goods'
import type { FeedParams, ProductFeedParams } from './feed/feedSource'
import type { ShortVideoEditParams } from './form/ShortVideoEdit'
import type { ImageSelectParams } from './form/ShortVideoImageSelect'
import type { ShortVideoPublishParams } from './form/ShortVideoPublish'

export const ShortVideoRoutes = {
  MerchantShortVideoHome: route<{ merchantCode?: string }>(() => import('./grids/MerchantShortVideoHome')),
  ShortVideoDetailList: route<ProductFeedParams>(() => import('./feed/ShortVideoDetailList')),
  ShortVideoManager: route(() => import('./recorder/ShortVideoManager')),
  ShortVideoPublish: route<ShortVideoPublishParams>(() => import('./form/ShortVideoPublish')),
  ShortVideoEventSelectPage: route<{ eventCode?: string | null }, GoodsEvent>(
    () => import('./form/ShortVideoEventSelectPage'),
  ),
  ShortVideoImageSelect: route<ImageSelectParams, string>(() => import('./form/ShortVideoImageSelect')),
  ShortVideoPage: route(() => import('./grids/ShortVideoPage')),
  ShortVideoDraftPage: route(() => import('./grids/ShortVideoDraftPage')),
  ShortVideoEdit: route<ShortVideoEditParams>(() => import('./form/ShortVideoEdit')),
  ShortVideoDetailListSecond: route<FeedParams>(() => import('./feed/ShortVideoDetailListSecond')),
}
