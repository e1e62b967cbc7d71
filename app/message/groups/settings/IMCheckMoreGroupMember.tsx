import { Page } from '../../../component/layout/Page'
import { colors } from '../../../component/theme'
import { groupRights } from '../../../core/groups/groupRights'
import { d } from '../../../core/state'
import type { GroupMember, GroupMemberChange } from '../../../core/types/groups'
import { BaseScreen } from '../../../shell/BaseScreen'
import { loadAdmins } from '../api'
import type { InGroup } from '../params'
import { FaceGrid } from './FaceGrid'
import { loadMembers, openAdding, openMemberCard, openMemberScreen } from './members'

/** The faces of all members. */
export default class IMCheckMoreGroupMember extends BaseScreen<
  InGroup,
  { members: GroupMember[]; admins: string[] }
> {
  state = { members: this.params.groupMembersList ?? [], admins: [] as string[] }
  private group = this.params.groupData!

  async componentDidMount() {
    if (!this.state.members.length) this.reload()
    this.setState({ admins: (await loadAdmins(this.group.groupId)) ?? [] })
  }

  private async reload() {
    const members = await this.latest(loadMembers(this.group))
    if (members) this.setState({ members })
  }

  private returnCallback = async (change: GroupMemberChange) => {
    await this.reload()
    this.params.returnCallback?.(change)
  }

  renderContentView() {
    const { members, admins } = this.state
    const { invite, remove } = groupRights(this.group, admins, d.user?.id)
    const params = { groupData: this.group, groupMembersList: members, returnCallback: this.returnCallback }
    return (
      <Page
        title={`全部群成员(${members.length}人)`}
        back={this.getBackView()}
        scroll={false}
        backgroundColor={colors.surface}
      >
        <FaceGrid
          namesFirst
          members={members}
          onMember={member => openMemberCard(this.group, member)}
          onAdd={invite && (() => openAdding(params))}
          onRemove={remove && (() => openMemberScreen('IMDeleteGroupMembers', params))}
        />
      </Page>
    )
  }
}
