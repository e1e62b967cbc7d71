/** Loads a group's members, and opens the screens that change them. */
import { ImGroupType } from '../../../core/groups/groupRights'
import { personalBusinessCardDetails } from '../../../core/messenger/groupEntry'
import { loadGroupMembers } from '../../../core/messenger/groupMembers'
import { openView } from '../../../core/routing/open'
import { openFor } from '../../../core/routing/openFor'
import { withSign } from '../../../core/routing/slowOpening'
import { startOpening } from '../../../core/routing/startOpening'
import type { GroupMember, GroupMemberChange, ImGroup } from '../../../core/types/groups'
import type { RouteName } from '../../../core/types/navigation'
import { enterpriseOfGroup, groupPayApi } from '../api'
import type { AllMembersParams, InGroup } from '../params'
import { dataOrToast } from '../picker/candidates'

export const loadMembers = async (group: ImGroup): Promise<GroupMember[] | null> =>
  loadGroupMembers({ ...group, merchantCode: (await enterpriseOfGroup(group)) ?? '' })

const loadMemberIds = async (group: ImGroup) =>
  dataOrToast(
    await (group.type === ImGroupType.enterprise
      ? groupPayApi.HuanXinImMerchantCodeGroupMembers(group.groupId, (await enterpriseOfGroup(group)) ?? '')
      : groupPayApi.HuanXinImGroupMembers(group.groupId)),
  )

/** Null after a toast, or when the user has gone on meanwhile. */
const withMemberIds = async (route: RouteName, params: InGroup) => {
  const isWanted = startOpening(route)
  const groupUserArr = await withSign(loadMemberIds(params.groupData), isWanted)
  return groupUserArr && isWanted() ? { ...params, groupUserArr } : null
}

export type MemberRoute = 'IMDeleteGroupMembers' | 'IMGroupMembersManager'

/** Opens a screen that removes members. Resolves to the change, or null. */
export const openMembers = async (route: MemberRoute, params: InGroup): Promise<GroupMemberChange | null> => {
  const group = await withMemberIds(route, params)
  return group && openFor(route, { ...group, type: 'check', checkListArr: params.groupMembersList })
}

export const openAllMembers = async (
  params: InGroup,
  onMembersChanged: AllMembersParams['onMembersChanged'],
): Promise<void> => {
  const group = await withMemberIds('IMCheckMoreGroupMember', params)
  if (group) openView('IMCheckMoreGroupMember', { ...group, onMembersChanged })
}

/** Opens the picker for new members that fits the group's type. Resolves to the change, or null. */
export const openAdding = async (params: InGroup): Promise<GroupMemberChange | null> => {
  const { type } = params.groupData
  if (type === ImGroupType.agents) return openFor('CreatingAgentGroup', params)
  if (type !== ImGroupType.enterprise) return openFor('IMCreatePartnerGroup', params)
  const group = await withMemberIds('IMSelectInvitedMerchants', params)
  return group && openFor('IMSelectInvitedMerchants', { ...group, pageType: 'invitation', type: 'join' })
}

/** Opens a member's business card. Only members of enterprise groups have one here. */
export const openMemberCard = ({ type }: ImGroup, member: GroupMember): void => {
  if (type === ImGroupType.enterprise) personalBusinessCardDetails(member)
}
