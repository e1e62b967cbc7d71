import { d } from '../../../core/state'
import { toast } from '../../../core/toast'
import type { GroupMember } from '../../../core/types/groups'
import { groupPayApi } from '../api'
import type { Candidate } from '../picker/candidates'
import { GroupMemberCheckRow } from '../picker/GroupMemberCheckRow'
import { LetterSectionList } from '../picker/LetterSectionList'
import { MemberPicker } from '../picker/MemberPicker'

export interface AddAdministratorParams {
  adminList?: { userId: string }[]
  addCallback?: (member: GroupMember) => void
}

/** Makes one member an administrator. */
export default class IMAddAdministrator extends MemberPicker<AddAdministratorParams> {
  private isAdmin({ userId }: Candidate) {
    return Boolean(this.params.adminList?.some(admin => admin.userId === userId))
  }

  private choose = (entry: Candidate) => {
    if (this.isAdmin(entry)) toast('该成员已是管理员')
    else if (entry.userId !== d.user?.id) this.update({ chosen: new Set([entry.id]) })
  }

  private appoint = async () => {
    const [member] = this.chosenEntries
    if (!member || !this.group) return toast('请选择一个群成员')
    const { success, message } = await groupPayApi.im_group_addGroupAdmin(this.group.groupId, member.userId)
    toast(success ? '添加成功' : message)
    if (!success) return
    this.params.addCallback?.(member)
    this.exitView()
  }

  private renderRow = (entry: Candidate) => (
    <GroupMemberCheckRow
      single
      entry={entry}
      mark={this.markOf(entry)}
      isAdmin={this.isAdmin(entry)}
      isOwner={entry.userId === this.group?.owner}
      onPress={this.choose}
    />
  )

  renderContentView() {
    return this.renderPage({
      title: '添加管理员',
      right: this.getPressView('添加', this.appoint),
      children: <LetterSectionList entries={this.state.entries} renderRow={this.renderRow} />,
    })
  }
}
