import { EmptyView } from '../../../component/states/EmptyView'
import { getGroupMemberInfoList } from '../../../core/messenger/groupMembers'
import { toast } from '../../../core/toast'
import type { GroupMember } from '../../../core/types/groups'
import { LongList } from '../../../large_list/LongList'
import { groupPayApi } from '../api'
import type { Candidate } from '../picker/candidates'
import { GroupMemberCheckRow, rowHeight } from '../picker/GroupMemberCheckRow'
import { MemberPicker } from '../picker/MemberPicker'
import { loadMembers } from '../settings/members'

export interface DeleteAdministratorParams {
  deleteCallback?: (member: GroupMember) => void
}

/** Takes the office from administrators, one at a time. `groupUserArr` holds their ids. */
export default class IMDeleteAdministratorList extends MemberPicker<DeleteAdministratorParams> {
  protected async fetch() {
    const members = this.params.groupMembersList ?? (await loadMembers(this.group!))
    return members && getGroupMemberInfoList(members, this.params.groupUserArr ?? [])
  }

  private choose = ({ id }: Candidate) => this.update({ chosen: new Set([id]) })

  private dismiss = async () => {
    const [admin] = this.chosenEntries
    if (!admin || !this.group) return toast('请选择一个管理员')
    const { success, message } = await groupPayApi.im_group_deletGroupAdmin(this.group.groupId, admin.userId)
    toast(success ? '移除成功' : message)
    if (!success) return
    this.update({ entries: this.state.entries.filter(entry => entry !== admin), chosen: new Set() })
    this.params.deleteCallback?.(admin)
  }

  renderContentView() {
    return this.renderPage({
      title: '管理员',
      right: this.getPressView('移除', this.dismiss),
      children: (
        <LongList
          items={this.state.entries}
          heightOf={rowHeight}
          extraData={this.state.chosen}
          drawItem={entry => (
            <GroupMemberCheckRow single entry={entry} mark={this.markOf(entry)} onPress={this.choose} />
          )}
          empty={<EmptyView noticeString="暂无管理员" />}
        />
      ),
    })
  }
}
