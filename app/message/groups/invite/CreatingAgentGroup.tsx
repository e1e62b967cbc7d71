import { ImGroupType } from '../../../core/groups/groupRights'
import { d } from '../../../core/state'
import { groupOf, type MemberScreenParams } from '../params'
import { AgentPicker } from './AgentPicker'
import { agentPages } from './agentPages'

/** Creates a group of a brand and the owners of its agents, or invites them into it. */
export default function CreatingAgentGroup(params: MemberScreenParams) {
  const group = groupOf(params)
  return (
    <AgentPicker
      group={group}
      load={agentPages(group)}
      invitation={{
        form: 'agents',
        nobodyChosen: '请选择需要邀请的代理商',
        invited: '邀请成功',
        group: { type: ImGroupType.agents, merchantCode: d.user?.merchantCode ?? undefined },
      }}
    />
  )
}
