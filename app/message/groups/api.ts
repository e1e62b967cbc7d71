import { groupCalls, groupManageCalls } from '../../core/calls/groups'
import { service } from '../../core/service'

/** The services of groups. */
export const groupPayApi = service({ ...groupCalls, ...groupManageCalls })

/** The ids of a group's administrators; null when they cannot be had. */
export const loadAdmins = async (groupId: string): Promise<string[] | null> => {
  const { success, data } = await groupPayApi.im_group_groupAdmins(groupId)
  return success ? data.map(({ userId }) => String(userId)) : null
}

/** The code of a group's enterprise: from its record, else that of its owner. */
export const enterpriseOfGroup = async (group: { merchantCode?: string; owner?: string }): Promise<string> =>
  group.merchantCode ||
  (group.owner && (await groupPayApi.HuanXinImUserInfo(group.owner)).data?.merchantCode) ||
  ''
