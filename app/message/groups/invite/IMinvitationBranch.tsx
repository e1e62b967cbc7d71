import { useState } from 'react'
import { branchCalls } from '../../../core/calls/branches'
import { service } from '../../../core/service'
import { d } from '../../../core/state'
import { toast } from '../../../core/toast'
import type { ImGroup } from '../../../core/types/groups'
import { groupPayApi } from '../api'
import type { Invitation } from '../picker/useMembership'
import { type AgentPage, AgentPicker, dataForPage, memberIdsOf } from './AgentPicker'

const { branchList } = service(branchCalls)

const INVITATION: Invitation = {
  form: 'ids',
  welcome: true,
  nobodyChosen: '请选择需要邀请的分店',
  invited: '邀请成功',
}

/** Invites the owners of a head store's branches into its enterprise group. */
export default function IMinvitationBranch() {
  const [group, setGroup] = useState<ImGroup>()

  const load = async (): Promise<AgentPage> => {
    const groups = await groupPayApi.getMultipleGroupsMerchantGroupList({ owner: d.user?.id ?? '' })
    const own = dataForPage(groups)?.[0]
    setGroup(own)
    if (!own) {
      toast('暂无企业群')
      return { rows: [], last: true, members: [] }
    }
    const members = await memberIdsOf(own)
    const merchantCode = d.user?.merchantCode
    const branches = merchantCode ? dataForPage(await branchList({ merchantCode })) : []
    return { rows: branches.map(agent => ({ code: agent.code, agent })), last: true, members }
  }

  return <AgentPicker title="邀请分店加入" group={group} invitation={INVITATION} load={load} />
}
