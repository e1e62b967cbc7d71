import { route } from '../../core/routing/route'
import type { HomeParams } from './homeParams'

export const realEstateRoutes = {
  GuideRealEstate: route<HomeParams>(() => import('./GuideRealEstate')),
  ProjectListPage: route<{ code: string }>(() => import('./lists/ProjectListPage')),
  RealEstateGoodList: route<{ code: string }>(() => import('./lists/RealEstateGoodList')),
  ProductListByRealEstate: route<{ code: string }>(() => import('./lists/ProductListByRealEstate')),

  // Nothing in the client opens this route.
  RealEstate: route<HomeParams>(() => import('./RealEstate')),
}
