import { get, gives, givesNothing, type Page, params, post } from '../call'
import type { ImUser } from '../types/card'
import type { ForwardGroup, GroupMember, ImGroup, ImGroupChange, ImGroupCreateRequest } from '../types/groups'

export const groupCalls = {
  HuanXinImGroupInfo: get('/im/group/info', (groupId: string) => ({ groupId }), gives<ImGroup>),
  huanXinImGroupJoinedgroups: get('/im/group/joined', (userId: string) => ({ userId }), gives<ImGroup[]>),
  /** `json` is the JSON text of the group to make. */
  huanXinImGroupCreate: post('/im/group/create', (json: string) => ({ json }), gives<{ groupId: string }>),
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
  /** The enterprise groups of an owner that the user is in. */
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
