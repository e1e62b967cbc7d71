import { route } from '../core/routing/route'
import type { SearchParams } from './branches/SearchViewController'
import type { CustomerDataParams } from './CustomerData'
import type { MemberListParams } from './lists/memberRequest'
import type { AgentGoodsParams } from './lists/ViewMoreAgentProduceList'
import type { AgentParams } from './overview/AgentOverview'
import type { PartnerParams } from './overview/PartnerOverview'
import type { StatisticsParams } from './overview/Statistics'
import type { CustomerParams, IdentifierModel } from './types'

export const customerRadarRoutes = {
  AgentOverview: route<AgentParams>(() => import('./overview/AgentOverview')),
  CustomerData: route<CustomerDataParams>(() => import('./CustomerData')),
  CustomerOverview: route<CustomerParams>(() => import('./overview/CustomerOverview')),
  MemberManeger: route<IdentifierModel>(() => import('./MemberManeger')),
  PartnerOverview: route<PartnerParams>(() => import('./overview/PartnerOverview')),
  SearchViewController: route<SearchParams>(() => import('./branches/SearchViewController')),
  Statistics: route<StatisticsParams>(() => import('./overview/Statistics')),
  SubbranchManeger: route<IdentifierModel>(() => import('./branches/SubbranchManeger')),
  ViewMoreAgentProduceList: route<AgentGoodsParams>(() => import('./lists/ViewMoreAgentProduceList')),
  ViewMoreMember: route<MemberListParams>(() => import('./lists/ViewMoreMember')),
  ViewMoreRecordList: route<CustomerParams>(() => import('./lists/ViewMoreRecordList')),
}
