import { branchCalls } from '../../../core/calls/branches'
import { service } from '../../../core/service'
import { d } from '../../../core/state'
import { toast } from '../../../core/toast'
import type { ImGroup } from '../../../core/types/groups'
import { groupPayApi } from '../api'
import { dataOrToast } from '../picker/candidates'
import type { Invitation } from '../picker/MemberPicker'
import CreatingAgentGroup from './CreatingAgentGroup'

const { branchList } = service(branchCalls)

/** Invites the owners of a head store's branches into its enterprise group. */
export default class IMinvitationBranch extends CreatingAgentGroup {
  protected title = '邀请分店加入'
  private ownGroup?: ImGroup

  protected get group() {
    return this.ownGroup
  }

  protected async loadMembers() {
    const { success, message, data } = await groupPayApi.getMultipleGroupsMerchantGroupList({
      owner: d.user?.id ?? '',
    })
    this.ownGroup = success ? data?.[0] : undefined
    if (this.ownGroup) return super.loadMembers()
    toast(success ? '暂无企业群' : message)
    return success
  }

  protected async fetchPage() {
    const merchantCode = d.user?.merchantCode
    const branches = merchantCode && this.ownGroup ? dataOrToast(await branchList({ merchantCode })) : []
    return branches && { rows: branches.map(agent => ({ code: agent.code, agent })), last: true }
  }

  protected get invitation(): Invitation {
    return { form: 'ids', welcome: true, nobodyChosen: '请选择需要邀请的分店', invited: '邀请成功' }
  }
}
