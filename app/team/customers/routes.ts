import { route } from '../../core/routing/route'
import type { CustomerRankRow, TeamCountRecord } from '../types'
import type { ClientDetailParams } from './partner/ClientDetail'
import type { SearchClientsParams } from './partner/SearchClients'
import type { CompanyClient, LinkedGoods, RelatedEnterprise } from './types'

const clientRoutes = {
  RelateEnterpriseList: route<{ showLeftView?: boolean }>(() => import('./partner/RelateEnterpriseList')),
  Clients: route<RelatedEnterprise & { status?: string }>(() => import('./partner/Clients')),
  ClientDetail: route<ClientDetailParams>(() => import('./partner/ClientDetail')),
}

const companyClientRoutes = {
  ClientsManage: route(() => import('./company/ClientsManage')),
  ClientDetailByCompany: route<{ item: CompanyClient }>(() => import('./company/ClientDetailByCompany')),
  GoodsByClient: route<LinkedGoods & { customerCode: string }>(() => import('./company/GoodsByClient')),
}

export const customerRoutes = {
  ...clientRoutes,
  ...companyClientRoutes,
  TeamUserAgentBank: route<{ data: TeamCountRecord }>(() => import('./teamUser/TeamUserAgentBank')),
  TeamUserMerchantDetail: route<{ data: CustomerRankRow }>(() => import('./teamUser/TeamUserMerchantDetail')),
  TeamUserRelationSearch: route<{ code?: string; role?: number }>(
    () => import('./teamUser/TeamUserRelationSearch'),
  ),

  // Nothing in the client opens these.
  SearchClients: route<SearchClientsParams>(() => import('./partner/SearchClients')),
  TeamUserShareSearch: route<{ code: string }>(() => import('./teamUser/TeamUserShareSearch')),
}
