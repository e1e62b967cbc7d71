import { SwitchRow } from '../../../component/form/SwitchRow'
import { emit } from '../../../core/events'
import { groupRights } from '../../../core/groups/groupRights'
import { forgetGroupLists, leaveGroup } from '../../../core/im'
import { blockGroup, isGroupBlocked } from '../../../core/messenger/messages'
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
  groupInfoData: ImGroup
  members: GroupMember[]
  /** The administrators' user ids. */
  isAdminiList: string[]
  /** Everybody is muted. */
  isBan: boolean
  /** The group's messages are blocked on this phone. */
  isOpengroup: boolean
  /** The faces of an agent group carry their crosses. */
  isRemoving: boolean
}

/** What the settings of all kinds of groups share: members, the own card, blocking and leaving. */
export class SettingsScreen extends BaseScreen<SettingsParams, State> {
  state: State = {
    groupInfoData: this.params.groupData ?? { groupId: '', name: '' },
    members: this.params.groupMembersList ?? this.params.groupHeadList ?? [],
    isAdminiList: [],
    isBan: false,
    isOpengroup: false,
    isRemoving: false,
  }

  protected get groupId() {
    return this.state.groupInfoData.groupId
  }

  protected get rights() {
    return groupRights(this.state.groupInfoData, this.state.isAdminiList, d.user?.id)
  }

  protected get memberParams(): InGroup {
    const { groupInfoData: groupData, members: groupMembersList } = this.state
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
    isGroupBlocked(this.groupId).then(isOpengroup => this.setState({ isOpengroup }))
  }

  protected async loadGroup() {
    const answer = await this.latest(groupPayApi.HuanXinImGroupInfo(this.groupId), 'group')
    if (answer?.success) this.setState({ groupInfoData: answer.data })
  }

  protected async loadMembers() {
    const members = await this.latest(loadMembers(this.state.groupInfoData), 'members')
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

  private block = async (flag: number) => {
    const isOpengroup = flag === 1
    this.setState({ isOpengroup })
    if (await blockGroup(this.groupId, isOpengroup)) return
    this.setState({ isOpengroup: !isOpengroup })
    toast('设置失败，请稍后重试')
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
    this.openView('IMSelectGroupCard', {
      groupData: this.state.groupInfoData,
      onChosen: () => this.loadMembers(),
    })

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
    return <SwitchRow title="屏蔽群消息" state={this.state.isOpengroup ? 1 : 0} onChange={this.block} />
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
