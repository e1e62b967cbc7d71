import { route } from '../../core/routing/route'
import type { ProductAgent } from '../../core/types/agency'
import type { Enterprise } from '../../core/types/enterprise'
import type { AwaitingEditParams } from './agency/GroupApplicationForAgencyApply'
import type { SourceAgentsParams } from './agency/MerchantsChannelSourceAgentManagent'
import type { SourceApplyParams } from './agency/MerchantsChannelSourceApply'
import type { NewSourceParams } from './form/NewSourceForm'
import type { SourceEditParams } from './form/ProductEdit'
import type { PlaySelectParams } from './offer/ActivityTypeSelect'
import type { OfferParams } from './offer/offerValues'
import type { PlazaParams } from './plaza/GroupCommanderSourcePlaza'
import type { OnSaleParams } from './sources/MerchantsChannelRelevantOnSale'
import type { SourceManagementParams } from './sources/MerchantsChannelSourceManagement'
import type { NewSuccessParams } from './warehouse/ProductSourceNewSuccess'
import type { SellToAgentParams } from './warehouse/ProductUpdateSellToAgent'
import type { WarehouseParams } from './warehouse/useWarehouse'

export const supplyRoutes = {
  ActivityTypeSelect: route<PlaySelectParams>(() => import('./offer/ActivityTypeSelect')),
  GroupApplicationForAgencyApply: route<AwaitingEditParams>(
    () => import('./agency/GroupApplicationForAgencyApply'),
  ),
  GroupCommanderSourcePlaza: route<PlazaParams>(() => import('./plaza/GroupCommanderSourcePlaza')),
  MerchantsChannelCooperator: route<{ jumpTabIndex?: number }>(
    () => import('./agency/MerchantsChannelCooperator'),
  ),
  MerchantsChannelProxyRecord: route<{ data: ProductAgent }>(
    () => import('./agency/MerchantsChannelProxyRecord'),
  ),
  MerchantsChannelRelevantOnSale: route<OnSaleParams>(
    () => import('./sources/MerchantsChannelRelevantOnSale'),
  ),
  MerchantsChannelSourceAgentManagent: route<SourceAgentsParams>(
    () => import('./agency/MerchantsChannelSourceAgentManagent'),
  ),
  MerchantsChannelSourceApply: route<SourceApplyParams>(() => import('./agency/MerchantsChannelSourceApply')),
  MerchantsChannelSourceManagement: route<SourceManagementParams>(
    () => import('./sources/MerchantsChannelSourceManagement'),
  ),
  ProductActivityNew: route<OfferParams>(() => import('./offer/ProductActivityNew')),
  ProductEdit: route<SourceEditParams>(() => import('./form/ProductEdit')),
  ProductEditVirtual: route<SourceEditParams>(() => import('./form/ProductEdit')),
  ProductSourceNewPage: route<NewSourceParams>(() => import('./form/ProductSourceNewPage')),
  ProductSourceNewSuccess: route<NewSuccessParams>(() => import('./warehouse/ProductSourceNewSuccess')),
  ProductSourceNewVirtualPage: route<NewSourceParams>(() => import('./form/ProductSourceNewVirtualPage')),
  ProductSourceUpdateAgentList: route(() => import('./warehouse/SellToAgentSourceSelect')),
  ProductUpdateSellToAgent: route<SellToAgentParams>(() => import('./warehouse/ProductUpdateSellToAgent')),
  WarehouseManage: route<WarehouseParams>(() => import('./warehouse/WarehouseManage')),

  // Nothing in the client opens these routes.
  AgencyApplyListSample: route(() => import('./samples/AgencyApplyListSample')),
  AgencyManagement: route<{ merchantData?: Partial<Enterprise> }>(() => import('./agency/AgencyManagement')),
  AgencySalesSample: route(() => import('./samples/AgencySalesSample')),
  EndedSourceSampleList: route(() => import('./samples/EndedSourceSampleList')),
  EnterpriseNameForm: route(() => import('./samples/EnterpriseNameForm')),
  OrderNoticeSampleList: route(() => import('./samples/OrderNoticeSampleList')),
  ProductSourceList: route<WarehouseParams>(() => import('./warehouse/ProductSourceList')),
  SellToAgentSourceSelect: route(() => import('./warehouse/SellToAgentSourceSelect')),
  SourceSampleList: route(() => import('./samples/SourceSampleList')),
}
