import { get, gives, givesNothing, params, post } from '../call'
import type { ImUser } from '../types/card'
import type { ImGroup, ImGroupChange } from '../types/groups'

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
  HuanXinImGroupUpdate: post('/im/group/update', params<ImGroupChange>, givesNothing),
}
