import { route } from '../core/routing/route'
import type { GoodsEvent } from '../core/types/goods'
import type { NewsTypeRecord } from '../core/types/news'
import type { ActivityAttendListParams } from './activity/ActivityAttendList'
import type { ActivityPublishDoneParams } from './activity/ActivityPublishDone'
import type { ComlpaintsParams } from './Comlpaints'
import type { MerchantNewsDetailParams } from './detail/MerchantNewsDetail'
import type { NewsGoodsSelectParams } from './form/NewsGoodsSelect'
import type { PostFormParams } from './form/PostForm'
import type { ExhibitionNewsListParams } from './lists/ExhibitionNewsList'
import type { NewsFeedParams } from './lists/useNewsFeed'
import type { ShowcaseParams } from './showcase/MerchantExhibition'
import type { MerchantNewsTypeManagerParams } from './types/MerchantNewsTypeManager'

export const merchantNewsRoutes = {
  Comlpaints: route<ComlpaintsParams>(() => import('./Comlpaints')),
  HomeMerchantNewsPage: route<NewsFeedParams>(() => import('./lists/HomeMerchantNewsPage')),
  MerchantDynamicPage: route<NewsFeedParams>(() => import('./lists/MerchantDynamicPage')),
  MerchantExhibition: route<ShowcaseParams>(() => import('./showcase/MerchantExhibition')),
  MerchantNewsAdd: route<PostFormParams>(() => import('./form/MerchantNewsAdd')),
  MerchantNewsDetail: route<MerchantNewsDetailParams>(() => import('./detail/MerchantNewsDetail')),
  MerchantNewsEdit: route<PostFormParams>(() => import('./form/MerchantNewsEdit')),
  MerchantNewsManager: route<ShowcaseParams>(() => import('./showcase/MerchantNewsManager')),
  MerchantNewsTypeManager: route<MerchantNewsTypeManagerParams, NewsTypeRecord>(
    () => import('./types/MerchantNewsTypeManager'),
  ),
  NewsGoodsSelect: route<NewsGoodsSelectParams, GoodsEvent[]>(() => import('./form/NewsGoodsSelect')),

  // Nothing in the client opens these routes.
  ActivityAttendList: route<ActivityAttendListParams>(() => import('./activity/ActivityAttendList')),
  ActivityPublishDone: route<ActivityPublishDoneParams>(() => import('./activity/ActivityPublishDone')),
  ExhibitionNewsList: route<ExhibitionNewsListParams>(() => import('./lists/ExhibitionNewsList')),
  NewsSearchResults: route(() => import('./lists/NewsSearchPage')),
}
