import { route } from '../core/routing/route'
import type { EstateAttachment } from '../core/types/estate'
import type { EstateGoodParams } from './goods/RealEstateGoodDetail'
import type { LayoutParams } from './LayoutDetail'

export const estatePageRoutes = {
  RealEstateGoodDetail: route<EstateGoodParams>(() => import('./goods/RealEstateGoodDetail')),
  LayoutDetail: route<LayoutParams>(() => import('./LayoutDetail')),
  ProjectDetail: route<{ orderRealEstateAttach?: EstateAttachment | null }>(() => import('./ProjectDetail')),
}
