import { route } from '../core/routing/route'
import type { EstateAttachment } from '../core/types/estate'
import type { ProductOpening } from '../product/detail/referral'
import type { LayoutParams } from './LayoutDetail'

export const estatePageRoutes = {
  RealEstateGoodDetail: route<ProductOpening>(() => import('./goods/RealEstateGoodDetail')),
  LayoutDetail: route<LayoutParams>(() => import('./LayoutDetail')),
  ProjectDetail: route<{ orderRealEstateAttach?: EstateAttachment | null }>(() => import('./ProjectDetail')),
}
