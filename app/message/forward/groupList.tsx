/*
 * Loads the groups that the user is in and offers them in `SharePicker`, which asks for the note
 * and opens the chosen group.
 */
import { groupCalls } from '../../core/calls/groups'
import { goBackKeyOf } from '../../core/routing/open'
import { service } from '../../core/service'
import { d } from '../../core/state'
import { toast } from '../../core/toast'
import type { ShareRequest } from '../shareMessage'
import { SharePicker } from './SharePicker'

export interface GroupListParams {
  shareData: ShareRequest
  goBackKey?: string
}

const { huanXinImGroupJoinedgroups } = service(groupCalls)

const loadGroups = async () => {
  const answer = await huanXinImGroupJoinedgroups(d.user?.id ?? '')
  // `type: 1` stands first, so a type in the group's own data wins. `userId` stands last and is
  // the group id in any case. Missing data gives an empty list, not a failure.
  if (answer.success) return (answer.data ?? []).map(group => ({ type: 1, ...group, userId: group.groupId }))
  toast(answer.message)
  // Null makes the picker show its error state, from which the user can retry.
  return null
}

/** Shares something into a group that the user is in. */
export default function GroupList(params: GroupListParams) {
  return (
    <SharePicker
      title="选择一个群聊"
      shareData={params.shareData}
      goBackKey={goBackKeyOf(params)}
      loadTargets={loadGroups}
    />
  )
}
