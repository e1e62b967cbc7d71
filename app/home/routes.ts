import { firstRoute, route } from '../shell/route'
import type { DragonListParams } from './goodsList/dragonQuery'
import type { RecommendParams } from './goodsList/Recommend'
import MainHome from './MainHome'
import type { SearchHistoryParams } from './search/SearchHistory'

export const homeRoutes = {
  MainHome: firstRoute(MainHome),
  SearchHistory: route<SearchHistoryParams>(() => import('./search/SearchHistory')),
}

export const recommendRoutes = {
  MerchantDragonList: route<DragonListParams>(() => import('./goodsList/MerchantDragonList')),
  Recommend: route<RecommendParams>(() => import('./goodsList/Recommend')),
  SpecialOfferEventPage: route(() => import('./goodsList/SpecialOfferEventPage')),
  BoutiqueShopping: route<DragonListParams>(() => import('./mall/BoutiqueShopping')),
  SelectedGoodsPage: route(() => import('./mall/SelectedGoodsPage')),
  ProductMallPage: route(() => import('./mall/ProductMallPage')),
}
