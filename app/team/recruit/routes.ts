import { route } from '../../core/routing/route'
import type { Enterprise } from '../../core/types/enterprise'
import type { ApplyParams } from './apply/application'
import type { StaffingAd } from './calls'

export const recruitRoutes = {
  MerchantClerkSearch: route(() => import('./apply/MerchantClerkSearch')),
  MerchantClertApply: route<ApplyParams>(() => import('./apply/MerchantClertApply')),
  TeamRecruitDynamicDetail: route<{ data: StaffingAd }>(() => import('./square/TeamRecruitDynamicDetail')),
  TeamRecruitManage: route<{ merchantInfo?: Enterprise }>(() => import('./advert/TeamRecruitManage')),
  TeamRecruitShare: route<{ data: StaffingAd }>(() => import('./square/TeamRecruitShare')),
  TeamRecruitSquare: route(() => import('./square/TeamRecruitSquare')),
  TeamRecruitSquareExample: route<{ go_back_key?: string }>(
    () => import('./square/TeamRecruitSquareExample'),
  ),
  TeamSalesmanRecruitPublic: route<{ merchantInfo?: Enterprise }>(
    () => import('./advert/TeamSalesmanRecruitPublic'),
  ),
}
