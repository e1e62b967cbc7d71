import { useState } from 'react'
import { groupRights } from '../../../core/groups/groupRights'
import { d } from '../../../core/state'
import type { GroupMember, ImGroup } from '../../../core/types/groups'
import { loadAdmins } from '../api'
import type { Choosable } from '../picker/candidates'

/** Which members of a group the user may remove. */
export function useRemovalRights(group: ImGroup) {
  const [admins, setAdmins] = useState<string[]>([])

  /** Marks the members whom the user may not remove as blocked. Resolves to null after a failure. */
  const withRights = async (
    loading: GroupMember[] | null | Promise<GroupMember[] | null>,
  ): Promise<Choosable[] | null> => {
    const [members, found] = await Promise.all([loading, loadAdmins(group.groupId)])
    setAdmins(found ?? [])
    if (!members || !found) return null
    const { canRemove } = groupRights(group, found, d.user?.id)
    return members.map(member => ({ ...member, isBlocked: !canRemove(member.userId) }))
  }

  return {
    withRights,
    canRemove: groupRights(group, admins, d.user?.id).remove,
    /** Whether a member is the owner or an administrator, as props of his row. */
    officeOf: ({ userId }: GroupMember) => ({
      isOwner: userId === group.owner,
      isAdmin: admins.includes(userId),
    }),
  }
}
