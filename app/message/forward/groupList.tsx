import { groupCalls } from '../../core/calls/groups'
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

export default class GroupList extends SharePicker<GroupListParams> {
  protected get share() {
    return { shareData: this.params.shareData ?? {}, goBackKey: this.goBackKey }
  }

  protected async loadTargets() {
    const answer = await huanXinImGroupJoinedgroups(d.user?.id ?? '')
    if (answer.success)
      return (answer.data ?? []).map(group => ({ type: 1, ...group, userId: group.groupId }))
    toast(answer.message)
    return null
  }

  renderContentView() {
    return this.renderPicker('选择一个群聊')
  }
}
