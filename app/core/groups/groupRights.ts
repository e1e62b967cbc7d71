/** Who may do what in a group. The screens and the local platform share it, so it stays free of React Native. */
import type { ImGroup } from '../types/groups'

export const ImGroupType = { enterprise: 1, agents: 2, partners: 3 } as const
/** Whether card holders are added without asking, or join by themselves. */
export const ImGroupJoinMode = { automatic: 0, onRequest: 1 } as const
/** Milliseconds for which "mute all" lasts. */
export const MUTE_ALL_TIME = 100_000_000

export const groupRights = (
  { type, owner }: Pick<ImGroup, 'type' | 'owner'>,
  admins: readonly string[],
  viewer: string | undefined,
) => {
  const isOwner = viewer !== undefined && String(owner) === viewer
  const isAgentGroup = type === ImGroupType.agents
  const manages = isOwner || (!isAgentGroup && admins.includes(viewer ?? ''))
  const ownsEnterpriseGroup = isOwner && type === ImGroupType.enterprise
  const isPlainMember = (userId: string) => userId !== String(owner) && !admins.includes(userId)
  return {
    invite: manages,
    remove: manages,
    rename: manages,
    mute: manages && !isAgentGroup,
    appoint: ownsEnterpriseGroup,
    setJoinMode: ownsEnterpriseGroup,
    dissolve: isOwner,
    quit: !isOwner,
    canRemove: (userId: string) => manages && userId !== viewer && (isOwner || isPlainMember(userId)),
    canBeMuted: isPlainMember,
  }
}

export type GroupRights = ReturnType<typeof groupRights>
