import { route } from '../core/routing/route'
import type { AgreementRecord } from '../core/types/agreement'
import type { MerchantServiceItem } from '../core/types/fees'
import type { TypeDetailParams } from './apply/CheckinMerchantTypeDetail'
import type { EnterParams } from './apply/CheckinOrder'
import type { ServicesPageParams } from './apply/CheckinServicesHtmlPage'
import type { EnterTicketParams, Tickets } from './codes/MerchantEnterTicket'
import type { PastTicketParams } from './codes/MerchantPastTicket'
import type { EnterpriseNames, NameParams } from './editors/MerchantEnterInputName'
import type { ItemEditorParams } from './editors/MerchantInfoItemEditor'
import type { NatureChoice, NatureParams } from './editors/MerchantNatureSelect'
import type { EsignPageParams } from './esign/EsignHtmlContent'
import type { SignConfirmParams } from './esign/ProtocolSignConfirm'
import type { ProtocolSubmitParams } from './esign/ProtocolSubmit'
import type { CouponParams } from './fees/feeRules'
import type { ProtocolParams } from './fees/MerchantEnterProtocol'
import type { UpgradeRenewParams } from './fees/PeriodOrder'
import type { AddServicesParams } from './fees/ServiceOrder'
import type { TypeBuyParams } from './fees/TypeOrder'
import type { UpgradeParams } from './fees/UpgradeOrder'
import type { TransferParams } from './openOrder/CorporateAccountInformation'
import type { StepInfoParams } from './openOrder/PaymentStepInfo'

/** Check-in, fees, the enterprise's data and e-signing. */
export const MerchantCheckinRoutes = {
  CheckinMerchantTypeDetail: route<TypeDetailParams>(() => import('./apply/CheckinMerchantTypeDetail')),
  CheckinServicesHtmlPage: route<ServicesPageParams>(() => import('./apply/CheckinServicesHtmlPage')),
  MerchantCheckinSelect: route(() => import('./apply/MerchantCheckinSelect')),
  MerchantEnter: route<EnterParams>(() => import('./apply/MerchantEnter')),
  MerchantEnterPromoter: route<{ promoterCode?: string }, string>(
    () => import('./codes/MerchantEnterPromoter'),
  ),
  MerchantEnterTicket: route<EnterTicketParams, Tickets>(() => import('./codes/MerchantEnterTicket')),
  MerchantPastTicket: route<PastTicketParams, string>(() => import('./codes/MerchantPastTicket')),
  MerchantEnterInputName: route<NameParams, EnterpriseNames>(
    () => import('./editors/MerchantEnterInputName'),
  ),
  MerchantInfoItemEditor: route<ItemEditorParams, string>(() => import('./editors/MerchantInfoItemEditor')),
  MerchantNatureSelect: route<NatureParams, NatureChoice>(() => import('./editors/MerchantNatureSelect')),
  EsignHtmlContent: route<EsignPageParams>(() => import('./esign/EsignHtmlContent')),
  PersonalProtocolSign: route(() => import('./esign/PersonalProtocolSign')),
  ProtocolDetailPage: route<{ data: AgreementRecord }>(() => import('./esign/ProtocolDetailPage')),
  ProtocolSign: route<{ showTitleBar?: boolean }>(() => import('./esign/ProtocolSign')),
  ProtocolSignConfirm: route<SignConfirmParams>(() => import('./esign/ProtocolSignConfirm')),
  ProtocolSubmit: route<ProtocolSubmitParams>(() => import('./esign/ProtocolSubmit')),
  ProtocolSubmitAudit: route(() => import('./esign/ProtocolSubmitAudit')),
  MerchantAddServices: route<AddServicesParams, MerchantServiceItem[]>(
    () => import('./fees/MerchantAddServices'),
  ),
  MerchantEnterProtocol: route<ProtocolParams>(() => import('./fees/MerchantEnterProtocol')),
  MerchantRenew: route<CouponParams>(() => import('./fees/MerchantRenew')),
  MerchantTypeBuy: route<TypeBuyParams>(() => import('./fees/MerchantTypeBuy')),
  MerchantTypeBuyIntro: route(() => import('./fees/MerchantTypeBuyIntro')),
  MerchantUpgrade: route<UpgradeParams>(() => import('./fees/MerchantUpgrade')),
  MerchantUpgradeRenew: route<UpgradeRenewParams>(() => import('./fees/MerchantUpgradeRenew')),
  CheckinOfficeDocTemplate: route(() => import('./materials/CheckinOfficeDocTemplate')),
  CheckinPictureExample: route<{ go_back_key?: string }>(() => import('./materials/CheckinPictureExample')),
  MerchantEnterCertificate: route<{ go_back_key?: string }>(
    () => import('./materials/MerchantEnterCertificate'),
  ),
  MerchantInfoAuditEdit: route(() => import('./materials/MerchantInfoAuditEdit')),
  CorporateAccountInformation: route<TransferParams>(() => import('./openOrder/CorporateAccountInformation')),
  PaymentStepInfo: route<StepInfoParams>(() => import('./openOrder/PaymentStepInfo')),
}
