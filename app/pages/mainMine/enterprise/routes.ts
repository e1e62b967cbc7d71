import { route } from '../../../core/routing/route'
import type { ItemEditorParams } from '../../../merchantCheckin/editors/MerchantInfoItemEditor'
import type { PermissionManagerParams } from './delegation/PermissionMerchantManager'
import type { PendingNoticeParams } from './MerchantsChannelPendingNotice'
import type { IndustryEditParams } from './settings/MerchantIndustryEdit'
import type { AddressEditParams } from './settings/MineMerchantManageEditAdrr'

export const enterpriseRoutes = {
  ManagedMerchantSelect: route(() => import('./delegation/ManagedMerchantSelect')),
  MerchantActivityNewTagSelect: route<IndustryEditParams>(() => import('./settings/MerchantIndustryEdit')),
  MerchantAlbumManager: route(() => import('./pictures/MerchantAlbumManager')),
  MerchantCertificateList: route(() => import('./pictures/MerchantCertificateList')),
  MerchantCertificateShow: route<{ code?: string }>(() => import('./pictures/MerchantCertificateShow')),
  MerchantIndustryEdit: route<IndustryEditParams>(() => import('./settings/MerchantIndustryEdit')),
  MerchantQualificationEdit: route(() => import('./pictures/MerchantQualificationEdit')),
  MerchantsChannelPendingNotice: route<PendingNoticeParams>(() => import('./MerchantsChannelPendingNotice')),
  MerchantTakedownDetail: route(() => import('./MerchantTakedownDetail')),
  MineMerchantManage: route(() => import('./workbench/MineMerchantManage')),
  MineMerchantManageEditItem: route<ItemEditorParams>(() => import('./settings/MineMerchantManageEditItem')),
  MineMerchantManageEditAdrr: route<AddressEditParams>(() => import('./settings/MineMerchantManageEditAdrr')),
  PermissionMerchantManager: route<PermissionManagerParams>(
    () => import('./delegation/PermissionMerchantManager'),
  ),
}
