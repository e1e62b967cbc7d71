import { groupCalls, groupManageCalls } from '../../core/calls/groups'
import { service } from '../../core/service'

/** The service calls of groups. */
export const groupPayApi = service({ ...groupCalls, ...groupManageCalls })

/** The user ids of a group's administrators, or null after a failure. */
export const loadAdmins = async (groupId: string): Promise<string[] | null> => {
  const { success, data } = await groupPayApi.im_group_groupAdmins(groupId)
  return success ? data.map(({ userId }) => String(userId)) : null
}

/**
 * The code of a group's enterprise, "" if it has none, or null after a failure. If the group's record lacks it, it is
 * that of the owner.
 */
export const enterpriseOfGroup = async ({
  merchantCode = '',
  owner,
}: {
  merchantCode?: string
  owner?: string
}): Promise<string | null> => {
  if (merchantCode || !owner) return merchantCode
  const { success, data } = await groupPayApi.HuanXinImUserInfo(owner)
  return success ? (data.merchantCode ?? '') : null
}
