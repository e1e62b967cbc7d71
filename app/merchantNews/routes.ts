import { route } from '../core/routing/route'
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
  ActivityAttendList: route<ActivityAttendListParams>(() => import('./activity/ActivityAttendList')),
  ActivityPublishDone: route<ActivityPublishDoneParams>(() => import('./activity/ActivityPublishDone')),
  Comlpaints: route<ComlpaintsParams>(() => import('./Comlpaints')),
  ExhibitionNewsList: route<ExhibitionNewsListParams>(() => import('./lists/ExhibitionNewsList')),
  HomeMerchantNewsPage: route<NewsFeedParams>(() => import('./lists/HomeMerchantNewsPage')),
  MerchantDynamicPage: route<NewsFeedParams>(() => import('./lists/MerchantDynamicPage')),
  MerchantExhibition: route<ShowcaseParams>(() => import('./showcase/MerchantExhibition')),
  MerchantNewsAdd: route<PostFormParams>(() => import('./form/MerchantNewsAdd')),
  MerchantNewsDetail: route<MerchantNewsDetailParams>(() => import('./detail/MerchantNewsDetail')),
  MerchantNewsEdit: route<PostFormParams>(() => import('./form/MerchantNewsEdit')),
  MerchantNewsManager: route<ShowcaseParams>(() => import('./showcase/MerchantNewsManager')),
  MerchantNewsTypeManager: route<MerchantNewsTypeManagerParams>(
    () => import('./types/MerchantNewsTypeManager'),
  ),
  NewsGoodsSelect: route<NewsGoodsSelectParams>(() => import('./form/NewsGoodsSelect')),
  NewsSearchResults: route(() => import('./lists/NewsSearchPage')),
}
