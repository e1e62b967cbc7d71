import { ImGroupType } from '../../../core/groups/groupRights'
import { groupOf, type MemberScreenParams } from '../params'
import { AgentPicker } from './AgentPicker'
import { agentPages } from './agentPages'

/** The agent picker that founds through the messaging service, and sends user ids alone. */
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
