import { useState } from 'react'
import { branchCalls } from '../../../core/calls/branches'
import { service } from '../../../core/service'
import { d } from '../../../core/state'
import { toast } from '../../../core/toast'
import type { ImGroup } from '../../../core/types/groups'
import { NoPage } from '../../../large_list/paging'
import { groupPayApi } from '../api'
import { dataOrToast } from '../picker/candidates'
import type { Invitation } from '../picker/useMembership'
import { type AgentPage, AgentPicker, memberIdsOf } from './AgentPicker'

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

  const load = async (): Promise<AgentPage | null> => {
    const { success, message, data } = await groupPayApi.getMultipleGroupsMerchantGroupList({
      owner: d.user?.id ?? '',
    })
    if (!success) throw new NoPage(message)
    const own = data?.[0]
    setGroup(own)
    if (!own) {
      toast('暂无企业群')
      return { rows: [], last: true, members: [] }
    }
    const members = await memberIdsOf(own)
    if (!members) return null
    const merchantCode = d.user?.merchantCode
    const branches = merchantCode ? dataOrToast(await branchList({ merchantCode })) : []
    return branches && { rows: branches.map(agent => ({ code: agent.code, agent })), last: true, members }
  }

  return <AgentPicker title="邀请分店加入" group={group} invitation={INVITATION} load={load} />
}
