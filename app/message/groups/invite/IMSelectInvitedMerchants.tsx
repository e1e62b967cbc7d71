import { d } from '../../../core/state'
import { enterpriseOfGroup } from '../api'
import { groupOf, type MemberScreenParams } from '../params'
import { ClerkPicker } from './ClerkPicker'

/**
 * Invites card holders who are not in the group yet. For a new group these are the card holders of the user's own
 * enterprise.
 */
export default function IMSelectInvitedMerchants(params: MemberScreenParams) {
  const group = groupOf(params)
  return (
    <ClerkPicker
      params={params}
      loadMerchantCode={async () => (group ? enterpriseOfGroup(group) : (d.user?.merchantCode ?? ''))}
      excluded={params.groupUserArr}
    />
  )
}
