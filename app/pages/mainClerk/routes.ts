import { route } from '../../core/routing/route'
import type { ClerkCard } from '../../core/types/card'
import type { Occasion } from '../../core/types/occasion'
import type { DailyPosterTemplate } from './calls'
import type { OccasionDetailParams } from './occasions/MerchantClerkOccasionDetail'
import type { OccasionQrcodeParams } from './occasions/MerchantClerkOccasionQrcode'
import type { PointsParams } from './points/PointsDetail'
import type { RecruitPosterParams } from './posters/TeamRecruitNormalPoster'

const clerkSearchRoutes = {
  SearchListInClerk: route(() => import('./search/SearchListInClerk')),
  SearchBusinessCard: route(() => import('./search/SearchBusinessCard')),
}

const clerkToolRoutes = {
  PointsDetail: route<PointsParams>(() => import('./points/PointsDetail')),
  BrewHository: route(() => import('./browsing/BrewHository')),
  ExchangeClerkRecord: route(() => import('./addressBook/ExchangeClerkRecord')),
  DailyPosterList: route(() => import('./posters/DailyPosterList')),
  DailyPosterDetail: route<DailyPosterTemplate>(() => import('./posters/DailyPosterDetail')),
  TeamRecruitNormalPoster: route<RecruitPosterParams>(() => import('./posters/TeamRecruitNormalPoster')),
}

const occasionRoutes = {
  MerchantClerkOccasionList: route(() => import('./occasions/MerchantClerkOccasionList')),
  MerchantClerkBrowsingOccasion: route(() => import('./occasions/MerchantClerkBrowsingOccasion')),
  MerchantClerkOccasionNew: route(() => import('./occasions/MerchantClerkOccasionNew')),
  MerchantClerkOccasionJoin: route<{ id?: string }>(() => import('./occasions/MerchantClerkOccasionJoin')),
  MerchantClerkOccasionDetail: route<OccasionDetailParams>(
    () => import('./occasions/MerchantClerkOccasionDetail'),
  ),
  MerchantClerkOccasionQrcode: route<OccasionQrcodeParams>(
    () => import('./occasions/MerchantClerkOccasionQrcode'),
  ),
  MerchantClerkOccasionEditInfo: route<{ data: Occasion }, string>(
    () => import('./occasions/MerchantClerkOccasionEditInfo'),
  ),
  MerchantClerkTempNew: route(() => import('./occasions/MerchantClerkTempNew')),
}

export const mainClerkRoutes = {
  ...clerkSearchRoutes,
  ...clerkToolRoutes,
  ...occasionRoutes,
  MyBusinessCardList: route(() => import('./MyBusinessCardList')),
  MerchantClerkTeam: route(() => import('./hub/MerchantClerkTeam')),
  MerchantClerkMineCompany: route(() => import('./hub/MerchantClerkMineCompany')),
  MerchantClerkApplyList: route<{ show?: string; permissionCode?: string | null }>(
    () => import('./hub/MerchantClerkApplyList'),
  ),
  MerchantClerkFavorite: route(() => import('./addressBook/MerchantClerkFavorite')),
  MerchantClerkManager: route(() => import('./partners/MerchantClerkManager')),
  IMMerchantClerksManager: route<{
    data?: Partial<ClerkCard>
    showHead?: boolean
    permissionCode?: string | null
  }>(() => import('./partners/IMMerchantClerksManager')),
}
