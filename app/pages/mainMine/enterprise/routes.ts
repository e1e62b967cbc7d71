import { route } from '../../../core/routing/route'
import type { Tag } from '../../../core/types/basics'
import type { PermissionManagerParams } from './delegation/PermissionMerchantManager'
import type { PendingNoticeParams } from './MerchantsChannelPendingNotice'
import type { IndustryEditParams } from './settings/MerchantIndustryEdit'
import type { AddressEditParams } from './settings/MineMerchantManageEditAdrr'
import type { ItemParams } from './settings/MineMerchantManageEditItem'

export const enterpriseRoutes = {
  ManagedMerchantSelect: route(() => import('./delegation/ManagedMerchantSelect')),
  MerchantActivityNewTagSelect: route<IndustryEditParams, Tag>(
    () => import('./settings/MerchantIndustryEdit'),
  ),
  MerchantAlbumManager: route(() => import('./pictures/MerchantAlbumManager')),
  MerchantCertificateList: route(() => import('./pictures/MerchantCertificateList')),
  MerchantCertificateShow: route<{ code?: string }>(() => import('./pictures/MerchantCertificateShow')),
  MerchantIndustryEdit: route<IndustryEditParams, Tag>(() => import('./settings/MerchantIndustryEdit')),
  MerchantQualificationEdit: route(() => import('./pictures/MerchantQualificationEdit')),
  MerchantsChannelPendingNotice: route<PendingNoticeParams>(() => import('./MerchantsChannelPendingNotice')),
  MerchantTakedownDetail: route(() => import('./MerchantTakedownDetail')),
  MineMerchantManage: route(() => import('./workbench/MineMerchantManage')),
  MineMerchantManageEditItem: route<ItemParams, string>(
    () => import('./settings/MineMerchantManageEditItem'),
  ),
  MineMerchantManageEditAdrr: route<AddressEditParams>(() => import('./settings/MineMerchantManageEditAdrr')),
  PermissionMerchantManager: route<PermissionManagerParams>(
    () => import('./delegation/PermissionMerchantManager'),
  ),
}
