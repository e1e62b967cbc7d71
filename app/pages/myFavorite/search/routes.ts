import { route } from '../../../core/routing/route'
import type { SearchResultsParams } from './SearchAllContentPage'
import type { SearchProductParams } from './SearchProduct'

export const searchRoutes = {
  SearchAllContentPage: route<SearchResultsParams>(() => import('./SearchAllContentPage')),
  MerchantSearchList: route(() => import('./MerchantSearchList')),
  SearchProduct: route<SearchProductParams>(() => import('./SearchProduct')),
}
