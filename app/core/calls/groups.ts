import { get, gives, post } from '../call'
import type { ImGroup } from '../types/groups'

export const groupCalls = {
  HuanXinImGroupInfo: get('/im/group/info', (groupId: string) => ({ groupId }), gives<ImGroup>),
  huanXinImGroupJoinedgroups: get('/im/group/joined', (userId: string) => ({ userId }), gives<ImGroup[]>),
  /** `json` is the JSON text of the group to make. */
  huanXinImGroupCreate: post('/im/group/create', (json: string) => ({ json }), gives<{ groupId: string }>),
  ImGroupAddmembedr: post(
    '/im/group/member/add',
    (groupId: string, userId: string) => ({ groupId, userId }),
    gives<null>,
  ),
}
