import {
  get,
  gives,
  givesList,
  givesNothing,
  givesOrNull,
  givesPage,
  IM_URL,
  ORDER_URL,
  type Page,
  params,
  post,
} from '../call'
import type { ClerkCard, ImUser } from '../types/card'
import type {
  ClerkCondition,
  ForwardGroup,
  GroupJoinApplication,
  GroupMember,
  ImGroup,
  ImGroupChange,
  ImGroupCreateRequest,
} from '../types/groups'

export const groupCalls = {
  HuanXinImGroupInfo: get(`${IM_URL}/group/info`, (groupId: string) => ({ groupId }), gives<ImGroup>),
  huanXinImGroupJoinedgroups: get(
    `${IM_URL}/group/joined`,
    (userId: string) => ({ userId }),
    givesList<ImGroup>,
  ),
  /** `json` is the JSON text of the group to make. Answers its id. */
  huanXinImGroupCreate: post(`${IM_URL}/group/create`, (json: string) => ({ json }), gives<string>),
  HuanXinImGroupMembersList: get(
    `${IM_URL}/group/members`,
    (groupId: string) => ({ groupId }),
    gives<ImUser[]>,
  ),
  /** A person as his partners in chats see him. */
  HuanXinImUserInfo: get(`${IM_URL}/user/info`, (userId: string) => ({ userId }), gives<ImUser>),
  ImGroupAddmembedr: post(
    `${IM_URL}/group/member/add`,
    (groupId: string, userId: string) => ({ groupId, userId }),
    givesNothing,
  ),
  /** The user leaves a group. */
  leaveGroup: post(`${IM_URL}/group/leave`, (groupId: string) => ({ groupId }), givesNothing),
  /** The user ids of a group's members. */
  HuanXinImGroupMembers: get(
    `${IM_URL}/group/memberIds`,
    (groupId: string) => ({ groupId }),
    gives<string[]>,
  ),
  getMultipleGroupsGroupUserPage: get(
    `${IM_URL}/multipleGroups/groupUser/page`,
    params<{ index: number; limit: number; groupId: string }>,
    gives<Page<GroupMember>>,
  ),
  /** The user ids of the members who are muted. */
  HuanXinImGroupMuteList: get(
    `${IM_URL}/group/mute/list`,
    (groupId: string) => ({ groupId }),
    givesList<string>,
  ),
  im_group_groupAdmins: get(
    `${IM_URL}/group/admins`,
    (groupId: string) => ({ groupId }),
    givesList<{ userId: string }>,
  ),
  /** The version of something that clients keep a copy of. */
  redis_version: get(`${IM_URL}/redis/version`, (key: string) => ({ key }), gives<number>),
  /** The groups of an owner that the user is in. */
  getMultipleGroupsUserInGroupList: get(
    `${IM_URL}/multipleGroups/userInGroup/list`,
    params<{ owner: string; userId: string }>,
    givesList<ImGroup>,
  ),
  /** With a `groupId`: the groups of the head store and the branches of that group's enterprise. */
  huanXinImForwardGroupJoinedgroups: get(
    `${IM_URL}/group/forward/joined`,
    params<{ userId: string; keyword?: string; type?: number; groupId?: string }>,
    givesList<ForwardGroup>,
  ),
  /** Answers the id of the new group. */
  postMultipleGroupsCreate: post(
    `${IM_URL}/multipleGroups/create`,
    params<ImGroupCreateRequest>,
    gives<string>,
  ),
  postMultipleGroupsMerchantGroupApplyAdd: post(
    `${IM_URL}/multipleGroups/merchantGroupApply/add`,
    params<{ merchantCode: string; clerkId: string }>,
    givesNothing,
  ),
  ImGroupDelete: post(`${IM_URL}/group/delete`, (groupId: string) => ({ groupId }), givesNothing),
  /** Who the platform's customer service is. */
  HuanXinImUserGetCSID: get(`${IM_URL}/user/customerService`, () => ({}), gives<{ newId?: string }>),
  HuanXinImGroupUpdate: post(`${IM_URL}/group/update`, params<ImGroupChange>, givesNothing),
}

const people = (groupId: string, ids: string) => ({ groupId, ids })
const person = (groupId: string, userId: string) => ({ groupId, userId })

/** Members, administrators, mutes and applications. `ids`, `cards`, `users` and `status` lists are JSON text. */
export const groupManageCalls = {
  HuanXinImMerchantCodeGroupMembers: get(
    `${IM_URL}/group/merchant/memberIds`,
    (groupId: string, merchantCode: string) => ({ groupId, merchantCode }),
    givesList<string>,
  ),
  ImGroupAddmember: post(`${IM_URL}/group/members/add`, people, givesNothing),
  ImGroupJsonAddmember: post(
    `${IM_URL}/group/members/addWithCards`,
    params<{ groupId: string; ids: string; cards: string }>,
    givesNothing,
  ),
  /** `users` maps user ids to their card's id, or in an agent group to their enterprise's code. */
  postMultipleGroupsAddUsers: post(
    `${IM_URL}/multipleGroups/groupUser/add`,
    params<{ groupId: string; users: string }>,
    givesNothing,
  ),
  ImGroupRemovemembers: post(`${IM_URL}/group/members/remove`, people, givesNothing),
  HuanXinImGroupMuteAdd: post(
    `${IM_URL}/group/mute/add`,
    (groupId: string, ids: string, duration: number) => ({ groupId, ids, duration }),
    givesNothing,
  ),
  HuanXinImGroupMuteRemove: post(`${IM_URL}/group/mute/remove`, people, givesNothing),
  im_group_addGroupAdmin: post(`${IM_URL}/group/admins/add`, person, givesNothing),
  im_group_deletGroupAdmin: post(`${IM_URL}/group/admins/remove`, person, givesNothing),
  /** Sets the user's name and portrait inside one group. */
  imGroupChangeNickName: post(`${IM_URL}/group/nickname`, (json: string) => ({ json }), givesNothing),
  /** The cards of these enterprises that may be chosen as partners. */
  clerk_apply_check_listByRoleSmall: get(
    `${ORDER_URL}/biz/user/merchant/clerk/listByRoleSmall`,
    (merchantCodes: string) => ({ merchantCodes }),
    givesList<ClerkCard>,
  ),
  getMultipleGroupsClerkPage: get(
    `${IM_URL}/multipleGroups/clerk/page`,
    params<{
      index: number
      limit: number
      merchantCode: string
      groupId: string
      userId?: string
      condition: ClerkCondition
    }>,
    givesPage<ClerkCard>,
  ),
  getMultipleGroupsMerchantGroupApplyPage: get(
    `${IM_URL}/multipleGroups/merchantGroupApply/page`,
    params<{ index: number; limit: number; status: string; merchantCode: string }>,
    givesOrNull<Page<GroupJoinApplication>>,
  ),
  postMultipleGroupsMerchantGroupApplyAudit: post(
    `${IM_URL}/multipleGroups/merchantGroupApply/audit`,
    params<{ ids: string; userId?: string; status: 1 | 2; groupId?: string }>,
    givesNothing,
  ),
  /** The enterprise groups that the user owns. */
  getMultipleGroupsMerchantGroupList: get(
    `${IM_URL}/multipleGroups/merchantGroup/list`,
    params<{ owner: string }>,
    givesOrNull<ImGroup[]>,
  ),
  /** The user's own cards, counted in rows. The call of the same name in `myCards.ts` takes a filter. */
  getClerkMineListByFilter: get(
    `${IM_URL}/multipleGroups/clerk/mine`,
    (offset: number, limit: number) => ({ offset, limit }),
    givesOrNull<ClerkCard[]>,
  ),
}
