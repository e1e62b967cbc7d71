import { groupCalls } from '../calls/groups'
import { service } from '../service'
import { hostModule } from './hostModule'

/** Unread messages of one conversation: `type` 0 with a person, 1 in a group. */
export interface UnreadConversation {
  userId: string
  count: number | string
  type: 0 | 1
}

/** The messaging service, which only the host application can reach. */
export interface ImClient {
  imLogin(userId: string, password: string): void
  imLogOut(): void
  leaveGroup(groupId: string): void
  getTheSessionList(callback: (conversations: UnreadConversation[]) => void): void
}

const { leaveGroup } = service({ leaveGroup: groupCalls.leaveGroup })

export const imNative = hostModule<ImClient>('OpenNativeModule', {
  imLogin: () => undefined,
  imLogOut: () => undefined,
  leaveGroup,
  getTheSessionList: callback => callback([]),
})
