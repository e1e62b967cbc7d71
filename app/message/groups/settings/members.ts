/** Loading a group's members, and the ways to the screens that change them. */
import { ImGroupType } from '../../../core/groups/groupRights'
import { personalBusinessCardDetails } from '../../../core/messenger/groupEntry'
import { loadGroupMembers } from '../../../core/messenger/groupMembers'
import { open } from '../../../core/routing/open'
import type { GroupMember, ImGroup } from '../../../core/types/groups'
import { enterpriseOfGroup, groupPayApi } from '../api'
import type { InGroup } from '../params'
import { dataOrToast } from '../picker/candidates'

export const loadMembers = async (group: ImGroup): Promise<GroupMember[] | null> =>
  loadGroupMembers({ ...group, merchantCode: await enterpriseOfGroup(group) })

const loadMemberIds = async (group: ImGroup) =>
  dataOrToast(
    await (group.type === ImGroupType.enterprise
      ? groupPayApi.HuanXinImMerchantCodeGroupMembers(group.groupId, await enterpriseOfGroup(group))
      : groupPayApi.HuanXinImGroupMembers(group.groupId)),
  )

export const openMemberScreen = async (
  route: 'IMCheckMoreGroupMember' | 'IMDeleteGroupMembers' | 'IMGroupMembersManager',
  params: InGroup,
): Promise<void> => {
  const groupUserArr = await loadMemberIds(params.groupData)
  if (groupUserArr)
    open(route, { ...params, type: 'check', checkListArr: params.groupMembersList, groupUserArr })
}

export const openAdding = async (params: InGroup): Promise<void> => {
  const { type } = params.groupData
  if (type === ImGroupType.agents) return open('CreatingAgentGroup', params)
  if (type !== ImGroupType.enterprise) return open('IMCreatePartnerGroup', params)
  const groupUserArr = await loadMemberIds(params.groupData)
  if (groupUserArr)
    open('IMSelectInvitedMerchants', { ...params, pageType: 'invitation', type: 'join', groupUserArr })
}

/** Only in an enterprise group does a face lead to its card. */
export const openMemberCard = ({ type }: ImGroup, member: GroupMember): void => {
  if (type === ImGroupType.enterprise) personalBusinessCardDetails(member)
}
