import { ImGroupType } from '../../../core/groups/groupRights'
import { groupOf, type MemberScreenParams } from '../params'
import { AgentPicker } from './AgentPicker'
import { agentPages } from './agentPages'

/**
 * Chooses agents for a group, like `CreatingAgentGroup`. This screen creates the group through the messaging
 * service, and sends only user ids.
 */
export default function MerchantsChannelSelectAgency(params: MemberScreenParams) {
  const group = groupOf(params)
  return (
    <AgentPicker
      group={group}
      load={agentPages(group)}
      invitation={{
        form: 'ids',
        nobodyChosen: group ? '请选择邀请的成员' : '请选择需要邀请的代理商',
        invited: '邀请成功',
        group: { type: ImGroupType.agents },
        longestName: 30,
      }}
    />
  )
}
