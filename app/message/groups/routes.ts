import { route } from '../../core/routing/route'
import type { ClerkCard } from '../../core/types/card'
import type { GroupMember, GroupMemberChange, ImGroup } from '../../core/types/groups'
import type { AddAdministratorParams } from './admins/IMAddAdministrator'
import type { AdministratorListParams } from './admins/IMAdministratorList'
import type { DeleteAdministratorParams } from './admins/IMDeleteAdministratorList'
import type {
  AllMembersParams,
  EnterpriseChoice,
  InGroup,
  MemberScreenParams,
  SettingsParams,
} from './params'

export const IMGroupRoutes = {
  IMMyGroupList: route(() => import('./list/IMMyGroupList')),
  IMCreateGroup: route(() => import('./list/IMCreateGroup')),
  IMSelectGroupCard: route<{ groupData: ImGroup }, ClerkCard>(() => import('./cards/IMSelectGroupCard')),
  IMGroupChatSettings: route<SettingsParams>(() => import('./settings/IMGroupChatSettings')),
  AgentGroupChatSettings: route<SettingsParams>(() => import('./settings/AgentGroupChatSettings')),
  IMCheckMoreGroupMember: route<AllMembersParams>(() => import('./settings/IMCheckMoreGroupMember')),
  IMGroupMembersManager: route<InGroup, GroupMemberChange>(() => import('./settings/IMGroupMembersManager')),
  IMDeleteGroupMembers: route<InGroup, GroupMemberChange>(() => import('./settings/IMDeleteGroupMembers')),
  IMAdministratorList: route<AdministratorListParams>(() => import('./admins/IMAdministratorList')),
  IMAddAdministrator: route<InGroup<AddAdministratorParams>, GroupMember>(
    () => import('./admins/IMAddAdministrator'),
  ),
  IMDeleteAdministratorList: route<InGroup<DeleteAdministratorParams>>(
    () => import('./admins/IMDeleteAdministratorList'),
  ),
  IMSelectInvitedMerchants: route<MemberScreenParams, GroupMemberChange>(
    () => import('./invite/IMSelectInvitedMerchants'),
  ),
  IMCreatePartnerGroup: route<MemberScreenParams, GroupMemberChange>(
    () => import('./invite/IMCreatePartnerGroup'),
  ),
  IMSelectedPartner: route<object, EnterpriseChoice[]>(() => import('./invite/IMSelectedPartner')),
  IMSelectBusinessList: route<object, EnterpriseChoice[]>(() => import('./invite/IMSelectBusinessList')),
  CreatingAgentGroup: route<MemberScreenParams, GroupMemberChange>(
    () => import('./invite/CreatingAgentGroup'),
  ),
  MerchantsChannelSelectAgency: route<MemberScreenParams, GroupMemberChange>(
    () => import('./invite/MerchantsChannelSelectAgency'),
  ),
  IMinvitationBranch: route<object, GroupMemberChange>(() => import('./invite/IMinvitationBranch')),
  IMGroupApply: route<{ merchantCode?: string }>(() => import('./applications/IMGroupApply')),

  // Nothing in the client opens these routes.
  IMInviteGroupMembers: route<MemberScreenParams, GroupMemberChange>(
    () => import('./invite/IMInviteGroupMembers'),
  ),
  MultiEnterpriseGroupPicker: route<MemberScreenParams, GroupMemberChange>(
    () => import('./invite/MultiEnterpriseGroupPicker'),
  ),
  IMAuditToList: route<{ merchantCode?: string }>(() => import('./applications/IMAuditToList')),
}
