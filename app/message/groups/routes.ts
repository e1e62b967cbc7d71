import { route } from '../../core/routing/route'
import type { AddAdministratorParams } from './admins/IMAddAdministrator'
import type { AdministratorListParams } from './admins/IMAdministratorList'
import type { DeleteAdministratorParams } from './admins/IMDeleteAdministratorList'
import type { SelectGroupCardParams } from './cards/IMSelectGroupCard'
import type { EnterpriseChoiceParams, InGroup, MemberScreenParams, SettingsParams } from './params'

export const IMGroupRoutes = {
  IMMyGroupList: route(() => import('./list/IMMyGroupList')),
  IMCreateGroup: route(() => import('./list/IMCreateGroup')),
  IMSelectGroupCard: route<SelectGroupCardParams>(() => import('./cards/IMSelectGroupCard')),
  IMGroupChatSettings: route<SettingsParams>(() => import('./settings/IMGroupChatSettings')),
  AgentGroupChatSettings: route<SettingsParams>(() => import('./settings/AgentGroupChatSettings')),
  IMCheckMoreGroupMember: route<InGroup>(() => import('./settings/IMCheckMoreGroupMember')),
  IMGroupMembersManager: route<InGroup>(() => import('./settings/IMGroupMembersManager')),
  IMDeleteGroupMembers: route<InGroup>(() => import('./settings/IMDeleteGroupMembers')),
  IMAdministratorList: route<AdministratorListParams>(() => import('./admins/IMAdministratorList')),
  IMAddAdministrator: route<InGroup<AddAdministratorParams>>(() => import('./admins/IMAddAdministrator')),
  IMDeleteAdministratorList: route<InGroup<DeleteAdministratorParams>>(
    () => import('./admins/IMDeleteAdministratorList'),
  ),
  IMInviteGroupMembers: route<MemberScreenParams>(() => import('./invite/IMInviteGroupMembers')),
  IMSelectInvitedMerchants: route<MemberScreenParams>(() => import('./invite/IMSelectInvitedMerchants')),
  IMCreatePartnerGroup: route<MemberScreenParams>(() => import('./invite/IMCreatePartnerGroup')),
  MultiEnterpriseGroupPicker: route<MemberScreenParams>(() => import('./invite/MultiEnterpriseGroupPicker')),
  IMSelectedPartner: route<EnterpriseChoiceParams>(() => import('./invite/IMSelectedPartner')),
  IMSelectBusinessList: route<EnterpriseChoiceParams>(() => import('./invite/IMSelectBusinessList')),
  CreatingAgentGroup: route<MemberScreenParams>(() => import('./invite/CreatingAgentGroup')),
  MerchantsChannelSelectAgency: route<MemberScreenParams>(
    () => import('./invite/MerchantsChannelSelectAgency'),
  ),
  IMinvitationBranch: route<MemberScreenParams>(() => import('./invite/IMinvitationBranch')),
  IMGroupApply: route<{ merchantCode?: string }>(() => import('./applications/IMGroupApply')),
  IMAuditToList: route<{ merchantCode?: string }>(() => import('./applications/IMAuditToList')),
}
