import { SwitchRow } from '../../../component/form/SwitchRow'
import { emit } from '../../../core/events'
import { groupRights } from '../../../core/groups/groupRights'
import { forgetGroupLists, leaveGroup } from '../../../core/im'
import { imNative } from '../../../core/native/im'
import { d } from '../../../core/state'
import { toast } from '../../../core/toast'
import type { GroupMember, GroupMemberChange, ImGroup } from '../../../core/types/groups'
import { AlertDialog } from '../../../core/utils/alerts'
import { BaseScreen } from '../../../shell/BaseScreen'
import { groupPayApi } from '../api'
import type { InGroup, SettingsParams } from '../params'
import { loadMembers, openMemberScreen } from './members'
import { LeaveButton, LinkRow, Section } from './SettingRows'

interface State {
  group: ImGroup
  members: GroupMember[]
  admins: string[]
  isMuted: boolean
  isBlocked: boolean
  /** The faces of an agent group carry their crosses. */
  isRemoving: boolean
}

/** What the settings of all kinds of groups share: members, the own card, blocking and leaving. */
export class SettingsScreen extends BaseScreen<SettingsParams, State> {
  state: State = {
    group: this.params.groupData ?? { groupId: '', name: '' },
    members: this.params.groupMembersList ?? this.params.groupHeadList ?? [],
    admins: [],
    isMuted: false,
    isBlocked: false,
    isRemoving: false,
  }

  protected get groupId() {
    return this.state.group.groupId
  }

  protected get rights() {
    return groupRights(this.state.group, this.state.admins, d.user?.id)
  }

  protected get memberParams(): InGroup {
    const { group: groupData, members: groupMembersList } = this.state
    return {
      groupData,
      groupMembersList,
      MerchantData: this.params.MerchantData,
      returnCallback: this.membersChanged,
    }
  }

  componentDidMount() {
    this.loadGroup()
    this.loadMembers()
    imNative.imGetGroupSpecification(
      this.groupId,
      state => this.setState({ isBlocked: state === '1' }),
      () => {},
    )
  }

  protected async loadGroup() {
    const answer = await this.latest(groupPayApi.HuanXinImGroupInfo(this.groupId), 'group')
    if (answer?.success) this.setState({ group: answer.data })
  }

  protected async loadMembers() {
    const members = await this.latest(loadMembers(this.state.group), 'members')
    if (members) this.setState({ members })
    return members
  }

  protected async reportMembers({ type, jsonName, peopleNumber }: GroupMemberChange) {
    const counted = this.state.members.length + (type === 'add' ? peopleNumber : -peopleNumber)
    const checkList = (await this.loadMembers()) ?? undefined
    this.params.refreshMemberList?.({
      checkList,
      jsonStr: jsonName,
      peopleNumber: checkList?.length ?? counted,
    })
  }

  protected membersChanged = (change: GroupMemberChange) => void this.reportMembers(change)

  private block = (flag: number) => {
    const isBlocked = flag === 1
    this.setState({ isBlocked })
    const failed = () => {
      this.setState({ isBlocked: !isBlocked })
      toast('设置失败，请稍后重试')
    }
    imNative.imBlockGroup(this.groupId, () => {}, failed)
  }

  private closeWithChat() {
    if (this.goBackKey) this.exitFrom(this.goBackKey)
    else this.exitView()
  }

  private dissolve = async () => {
    const { success, message } = await groupPayApi.ImGroupDelete(this.groupId)
    if (!success) return toast(message)
    await forgetGroupLists()
    emit('GroupCreatedSuccessfully')
    emit('MessageCallbackRefresh')
    toast('群聊已解散')
    this.closeWithChat()
  }

  private quit = async () => {
    if (!(await leaveGroup(this.groupId))) return toast('退出群聊失败，请稍后重试')
    toast('已退出群聊')
    this.closeWithChat()
  }

  private chooseCard = () =>
    this.openView('IMSelectGroupCard', { groupData: this.state.group, onChosen: () => this.loadMembers() })

  protected renderMemberRows() {
    const { members } = this.state
    const own = members.find(({ userId }) => userId === d.user?.id)
    return (
      <Section>
        <LinkRow
          title="群成员"
          value={`${members.length}人`}
          onPress={() => openMemberScreen('IMGroupMembersManager', this.memberParams)}
        />
        <LinkRow title="我在本群的名片" value={own?.name} onPress={this.chooseCard} />
      </Section>
    )
  }

  protected renderBlockSwitch() {
    return <SwitchRow title="屏蔽群消息" state={this.state.isBlocked ? 1 : 0} onChange={this.block} />
  }

  protected renderLeaveButton() {
    return (
      <Section>
        {this.rights.dissolve ? (
          <LeaveButton
            title="解散群聊"
            onPress={() => AlertDialog('提示', '解散后所有成员都将退出，确定解散该群聊吗？', this.dissolve)}
          />
        ) : (
          <LeaveButton
            title="退出群聊"
            onPress={() => AlertDialog('提示', '退出后将不再收到该群的消息，确定退出吗？', this.quit)}
          />
        )}
      </Section>
    )
  }
}
