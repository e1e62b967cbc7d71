import { firstRoute, route } from '../core/routing/route'
import type { DragonListParams } from '../pages/merchantDragonList/dragonQuery'
import type { RecommendParams } from '../pages/merchantDragonList/Recommend'
import MainHome from './MainHome'
import type { SearchHistoryParams } from './search/SearchHistory'

export const homeRoutes = {
  MainHome: firstRoute(MainHome),
  SearchHistory: route<SearchHistoryParams>(() => import('./search/SearchHistory')),
}

export const recommendRoutes = {
  MerchantDragonList: route<DragonListParams>(() => import('../pages/merchantDragonList/MerchantDragonList')),
  Recommend: route<RecommendParams>(() => import('../pages/merchantDragonList/Recommend')),
  SpecialOfferEventPage: route(() => import('../pages/merchantDragonList/SpecialOfferEventPage')),

  // No screen opens these.
  BoutiqueShopping: route<DragonListParams>(() => import('./mall/BoutiqueShopping')),
  SelectedGoodsPage: route(() => import('./mall/SelectedGoodsPage')),
  ProductMallPage: route(() => import('./mall/ProductMallPage')),
}
