import { route } from '../core/routing/route'
import type { Enterprise } from '../core/types/enterprise'
import type { ClientListParams } from './partner/ClientListByCopartner'
import type { CopartnerParams } from './partner/CopartnerDetail'
import type { TeamSalesmanParams } from './ranking/TeamSalesman'
import type { SellListParams } from './sales/SellListByCopartner'
import type { PartnerRow, TeamCountRecord } from './types'

/** The team as its enterprise sees it. */
const teamManageRoutes = {
  ClientListByCopartner: route<ClientListParams>(() => import('./partner/ClientListByCopartner')),
  CopartnerDetailByCompany: route<{ copartnerInfo: PartnerRow }>(
    () => import('./partner/CopartnerDetailByCompany'),
  ),
  CopartnerListByMore: route(() => import('./ranking/CopartnerListByMore')),
  SellListByCopartner: route<SellListParams>(() => import('./sales/SellListByCopartner')),
  TeamManageIndex: route<{ merchantInfo?: Enterprise }>(() => import('./home/TeamManageIndex')),
}

/** The team as one of its partners sees it. */
const copartnerRoutes = {
  CopartnerDetail: route<CopartnerParams>(() => import('./partner/CopartnerDetail')),
  OwnerClients: route<{ merchantCode: string }>(() => import('./ranking/OwnerClients')),
}

export const teamRoutes = {
  ...teamManageRoutes,
  ...copartnerRoutes,
  BusinessTeamHome: route<{ merchantInfo?: Enterprise }>(() => import('./home/BusinessTeamHome')),
  BusinessTeamList: route(() => import('./ranking/BusinessTeamList')),
  TeamManagerDetails: route<{ data: TeamCountRecord }>(() => import('./partner/TeamManagerDetails')),
  TeamSalesman: route<TeamSalesmanParams>(() => import('./ranking/TeamSalesman')),
  TeamSalesmanDetails: route<{ data: TeamCountRecord }>(() => import('./partner/TeamSalesmanDetails')),
}
