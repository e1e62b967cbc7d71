import { groupCalls } from '../calls/groups'
import { service } from '../service'
import { hostModule } from './hostModule'

/** The messaging service, which only the host application can reach. */
export interface ImClient {
  imLogin(userId: string, password: string): void
  imLogOut(): void
  leaveGroup(groupId: string): void
}

const { leaveGroup } = service({ leaveGroup: groupCalls.leaveGroup })

export const imNative = hostModule<ImClient>('OpenNativeModule', {
  imLogin: () => undefined,
  imLogOut: () => undefined,
  leaveGroup,
})
