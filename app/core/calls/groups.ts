import { get, gives, givesNothing, givesOrNull, type Page, params, post } from '../call'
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
  HuanXinImGroupInfo: get('/im/group/info', (groupId: string) => ({ groupId }), gives<ImGroup>),
  huanXinImGroupJoinedgroups: get('/im/group/joined', (userId: string) => ({ userId }), gives<ImGroup[]>),
  /** `json` is the JSON text of the group to make. Answers its id. */
  huanXinImGroupCreate: post('/im/group/create', (json: string) => ({ json }), gives<string>),
  HuanXinImGroupMembersList: get('/im/group/members', (groupId: string) => ({ groupId }), gives<ImUser[]>),
  /** A person as his partners in chats see him. */
  HuanXinImUserInfo: get('/im/user/info', (userId: string) => ({ userId }), gives<ImUser>),
  ImGroupAddmembedr: post(
    '/im/group/member/add',
    (groupId: string, userId: string) => ({ groupId, userId }),
    givesNothing,
  ),
  /** The user himself goes. */
  leaveGroup: post('/im/group/leave', (groupId: string) => ({ groupId }), givesNothing),
  /** The ids of the members. */
  HuanXinImGroupMembers: get('/im/group/memberIds', (groupId: string) => ({ groupId }), gives<string[]>),
  getMultipleGroupsGroupUserPage: get(
    '/im/multipleGroups/groupUser/page',
    params<{ index: number; limit: number; groupId: string }>,
    gives<Page<GroupMember>>,
  ),
  /** The ids of those who may not speak. */
  HuanXinImGroupMuteList: get('/im/group/mute/list', (groupId: string) => ({ groupId }), gives<string[]>),
  im_group_groupAdmins: get(
    '/im/group/admins',
    (groupId: string) => ({ groupId }),
    gives<{ userId: string }[]>,
  ),
  /** The version of something that clients keep a copy of. */
  redis_version: get('/im/redis/version', (key: string) => ({ key }), gives<number>),
  /** The groups of an owner that the user is in. */
  getMultipleGroupsUserInGroupList: get(
    '/im/multipleGroups/userInGroup/list',
    params<{ owner: string; userId: string }>,
    gives<ImGroup[]>,
  ),
  /** With a `groupId`: the groups of the head store and the branches of that group's enterprise. */
  huanXinImForwardGroupJoinedgroups: get(
    '/im/group/forward/joined',
    params<{ userId: string; keyword?: string; type?: number; groupId?: string }>,
    gives<ForwardGroup[]>,
  ),
  /** Answers the id of the new group. */
  postMultipleGroupsCreate: post('/im/multipleGroups/create', params<ImGroupCreateRequest>, gives<string>),
  postMultipleGroupsMerchantGroupApplyAdd: post(
    '/im/multipleGroups/merchantGroupApply/add',
    params<{ merchantCode: string; clerkId: string }>,
    givesNothing,
  ),
  ImGroupDelete: post('/im/group/delete', (groupId: string) => ({ groupId }), givesNothing),
  /** Who the platform's customer service is. */
  HuanXinImUserGetCSID: get('/im/user/customerService', () => ({}), gives<{ newId?: string }>),
  HuanXinImGroupUpdate: post('/im/group/update', params<ImGroupChange>, givesNothing),
}

const people = (groupId: string, ids: string) => ({ groupId, ids })
const person = (groupId: string, userId: string) => ({ groupId, userId })

/** Members, administrators, mutes and applications. `ids`, `cards`, `users` and `status` lists are JSON text. */
export const groupManageCalls = {
  HuanXinImMerchantCodeGroupMembers: get(
    '/im/group/merchant/memberIds',
    (groupId: string, merchantCode: string) => ({ groupId, merchantCode }),
    gives<string[]>,
  ),
  ImGroupAddmember: post('/im/group/members/add', people, givesNothing),
  ImGroupJsonAddmember: post(
    '/im/group/members/addWithCards',
    (groupId: string, ids: string, cards: string) => ({ groupId, ids, cards }),
    givesNothing,
  ),
  /** `users` maps user ids to their card's id, or in an agent group to their enterprise's code. */
  postMultipleGroupsAddUsers: post(
    '/im/multipleGroups/groupUser/add',
    params<{ groupId: string; users: string }>,
    givesNothing,
  ),
  ImGroupRemovemembers: post('/im/group/members/remove', people, givesNothing),
  HuanXinImGroupMuteAdd: post(
    '/im/group/mute/add',
    (groupId: string, ids: string, duration: number) => ({ groupId, ids, duration }),
    givesNothing,
  ),
  HuanXinImGroupMuteRemove: post('/im/group/mute/remove', people, givesNothing),
  im_group_addGroupAdmin: post('/im/group/admins/add', person, givesNothing),
  im_group_deletGroupAdmin: post('/im/group/admins/remove', person, givesNothing),
  /** Sets the user's name and portrait inside one group. */
  imGroupChangeNickName: post('/im/group/nickname', (json: string) => ({ json }), givesNothing),
  /** The cards of these enterprises that may be chosen as partners. */
  clerk_apply_check_listByRoleSmall: get(
    '/order/biz/user/merchant/clerk/listByRoleSmall',
    (merchantCodes: string) => ({ merchantCodes }),
    gives<ClerkCard[]>,
  ),
  getMultipleGroupsClerkPage: get(
    '/im/multipleGroups/clerk/page',
    params<{
      index: number
      limit: number
      merchantCode: string
      groupId: string
      userId?: string
      condition: ClerkCondition
    }>,
    gives<Page<ClerkCard>>,
  ),
  getMultipleGroupsMerchantGroupApplyPage: get(
    '/im/multipleGroups/merchantGroupApply/page',
    params<{ index: number; limit: number; status: string; merchantCode: string }>,
    givesOrNull<Page<GroupJoinApplication>>,
  ),
  postMultipleGroupsMerchantGroupApplyAudit: post(
    '/im/multipleGroups/merchantGroupApply/audit',
    params<{ ids: string; userId?: string; status: 1 | 2; groupId?: string }>,
    givesNothing,
  ),
  /** The enterprise groups that the user owns. */
  getMultipleGroupsMerchantGroupList: get(
    '/im/multipleGroups/merchantGroup/list',
    params<{ owner: string }>,
    givesOrNull<ImGroup[]>,
  ),
  /** The user's own cards, counted in rows. The call of the same name in `myCards.ts` takes a filter. */
  getClerkMineListByFilter: get(
    '/im/multipleGroups/clerk/mine',
    (offset: number, limit: number) => ({ offset, limit }),
    givesOrNull<ClerkCard[]>,
  ),
}
