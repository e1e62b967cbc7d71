import { route } from '../core/routing/route'
import type { CategoryEntry } from '../core/types/category'
import type { FreightTemplate } from '../core/types/freight'
import type { ActingParams } from './acting'
import type { AgentGoodsParams } from './agent/PageAgentGoods'
import type { BrandSourceListParams } from './browse/BrandSourceList'
import type { CategoryPageParams } from './browse/EventCategoryPage'
import type { MerchantEventListParams } from './browse/MerchantEventList'
import type { CategoryBrowseParams } from './browse/MerchantHomeCategorySelectPage'
import type { CategoryPickerParams } from './category/pickerParams'
import type { FreightListParams } from './freight/FreightList'
import type { TemplateEditorParams } from './freight/FreightTemplateEditor'
import type { TemplateUsageParams } from './freight/FreightTemplateUsage'
import type { GoodsManagementParams } from './GroupGoodsManagement'
import type { SourceDetailParams } from './source/GroupGoodsDetail'

export const goodsRoutes = {
  AddFreight: route<TemplateEditorParams>(() => import('./freight/FreightTemplateEditor')),
  AgencyApplyManage: route<{ agentCode?: string }>(() => import('./agency/AgencyApplyManage')),
  BrandSourceList: route<BrandSourceListParams>(() => import('./browse/BrandSourceList')),
  CategoryManager: route(() => import('./category/CategoryManager')),
  EndedGoodsList: route<ActingParams>(() => import('./ended/EndedGoodsList')),
  FreightList: route<FreightListParams, FreightTemplate>(() => import('./freight/FreightList')),
  FreightTemplateUsage: route<TemplateUsageParams>(() => import('./freight/FreightTemplateUsage')),
  GroupApplicationForAgency: route<ActingParams>(() => import('./agency/GroupApplicationForAgency')),
  GroupGoodsDetail: route<SourceDetailParams>(() => import('./source/GroupGoodsDetail')),
  GroupGoodsManagement: route<GoodsManagementParams>(() => import('./GroupGoodsManagement')),
  MerchantCardCategorySelectPage: route<CategoryPickerParams, CategoryEntry[]>(
    () => import('./category/MerchantCardCategorySelectPage'),
  ),
  MerchantEventList: route<MerchantEventListParams>(() => import('./browse/MerchantEventList')),
  PageAgentGoods: route<AgentGoodsParams>(() => import('./agent/PageAgentGoods')),
  PageSelfGoods: route<ActingParams>(() => import('./self/PageSelfGoods')),
  UpdateFreight: route<TemplateEditorParams>(() => import('./freight/FreightTemplateEditor')),

  // Nothing in the client opens MerchantHomeCategorySelectPage, and only that screen opens the other two.
  EventCategoryPage: route<CategoryPageParams>(() => import('./browse/EventCategoryPage')),
  MerchantHomeCategorySelectPage: route<CategoryBrowseParams>(
    () => import('./browse/MerchantHomeCategorySelectPage'),
  ),
  ProductCategoryPage: route<CategoryPageParams>(() => import('./browse/BrandSourceList')),
}
