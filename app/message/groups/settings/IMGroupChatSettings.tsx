import { View } from 'react-native'
import { SwitchRow } from '../../../component/form/SwitchRow'
import { Page } from '../../../component/layout/Page'
import { w1 } from '../../../component/screenScale'
import { colors } from '../../../component/theme'
import { ImGroupJoinMode, MUTE_ALL_TIME } from '../../../core/groups/groupRights'
import { toast } from '../../../core/toast'
import type { GroupMemberChange } from '../../../core/types/groups'
import { groupPayApi, loadAdmins } from '../api'
import { dataOrToast } from '../picker/candidates'
import { FaceGrid } from './FaceGrid'
import { openAdding, openMemberCard, openMemberScreen } from './members'
import { ChoiceRow, LinkRow, MoreMembersRow, Section } from './SettingRows'
import { SettingsScreen } from './SettingsScreen'

const JOIN_MODES = [
  { verify: ImGroupJoinMode.automatic, title: '通过名片申请后自动加入' },
  { verify: ImGroupJoinMode.onRequest, title: '名片用户需主动加入' },
]

/** The settings of enterprise and partner groups. */
export default class IMGroupChatSettings extends SettingsScreen {
  componentDidMount() {
    super.componentDidMount()
    this.loadRights()
  }

  private loadRights = async () => {
    const both = Promise.all([loadAdmins(this.groupId), groupPayApi.HuanXinImGroupMuteList(this.groupId)])
    const answers = await this.latest(both, 'rights')
    if (!answers) return
    const isAdminiList = answers[0] ?? this.state.isAdminiList
    const isBan = answers[1].success ? answers[1].data.length > 0 : this.state.isBan
    this.setState({ isAdminiList, isBan }, () => {
      if (isBan && isAdminiList.length && this.rights.mute)
        groupPayApi.HuanXinImGroupMuteRemove(this.groupId, JSON.stringify(isAdminiList))
    })
  }

  /** A removed member may have been an administrator. */
  protected async reportMembers(change: GroupMemberChange) {
    this.loadRights()
    await super.reportMembers(change)
  }

  /** Answers whether it was done. */
  private async setMute(isOn: boolean) {
    const { groupId } = this
    const listed = dataOrToast(
      await (isOn ? groupPayApi.HuanXinImGroupMembers(groupId) : groupPayApi.HuanXinImGroupMuteList(groupId)),
    )
    const ids = isOn ? listed?.filter(this.rights.canBeMuted) : listed
    if (!ids) return false
    if (!ids.length) {
      if (isOn) toast('无可禁言成员')
      return !isOn
    }
    const { success, message } = await (isOn
      ? groupPayApi.HuanXinImGroupMuteAdd(groupId, JSON.stringify(ids), MUTE_ALL_TIME)
      : groupPayApi.HuanXinImGroupMuteRemove(groupId, JSON.stringify(ids)))
    if (!success) toast(message)
    return success
  }

  /** Quick taps on the switch reach the platform in their order. */
  private muting: Promise<unknown> = Promise.resolve()

  private mute = (flag: number) => {
    const isBan = flag === 1
    this.setState({ isBan })
    this.muting = this.muting.then(
      async () => (await this.setMute(isBan)) || this.setState({ isBan: !isBan }),
    )
  }

  private rename = () => {
    const { groupInfoData } = this.state
    this.openView('MineNickName', {
      nickname: groupInfoData.name,
      type: 'group',
      groupData: groupInfoData,
      selectIndex: groupInfoData.verify,
      modifyTheSccess: change => {
        this.setState({ groupInfoData: { ...this.state.groupInfoData, name: change.name } })
        this.params.refreshMemberList?.(change)
      },
    })
  }

  private async setJoinMode(verify: 0 | 1) {
    const { groupId, headimg, maxusers, name, description } = this.state.groupInfoData
    const change = { groupId, tags: '未设置', headimg, maxusers, name, description, pbl: true, verify }
    const { success, message } = await groupPayApi.HuanXinImGroupUpdate(change)
    if (success) this.setState({ groupInfoData: { ...this.state.groupInfoData, verify } })
    else toast(message)
  }

  private openAdmins = () => {
    const { groupInfoData: groupData, members: groupMembersList } = this.state
    this.openView('IMAdministratorList', {
      groupData,
      groupMembersList,
      administratorChangeCallback: this.loadRights,
    })
  }

  private renderRows(hasMore: boolean) {
    const { groupInfoData, isAdminiList, isBan } = this.state
    const { rename, appoint, setJoinMode, mute } = this.rights
    return (
      <View>
        {hasMore ? (
          <MoreMembersRow onPress={() => openMemberScreen('IMCheckMoreGroupMember', this.memberParams)} />
        ) : (
          <View style={{ height: w1(12) }} />
        )}
        <Section>
          {rename && <LinkRow title="群聊名称" value={groupInfoData.name} onPress={this.rename} />}
          {appoint && <LinkRow title="管理员" value={`${isAdminiList.length}人`} onPress={this.openAdmins} />}
        </Section>
        {this.renderMemberRows()}
        <Section>
          {setJoinMode &&
            JOIN_MODES.map(({ verify, title }) => (
              <ChoiceRow
                key={verify}
                title={title}
                selected={groupInfoData.verify === verify}
                onPress={() => this.setJoinMode(verify)}
              />
            ))}
        </Section>
        <Section>
          {mute && <SwitchRow title="禁止成员聊天" state={isBan ? 1 : 0} onChange={this.mute} />}
          {this.renderBlockSwitch()}
        </Section>
        {this.renderLeaveButton()}
      </View>
    )
  }

  renderContentView() {
    const { groupInfoData, members } = this.state
    const { invite, remove, dissolve: isOwner } = this.rights
    const faces = isOwner ? 18 : 20
    const title = this.params.peopleNumber === undefined ? '群聊信息' : `群聊信息(${members.length}人)`
    return (
      <Page title={title} back={this.getBackView()} scroll={false} backgroundColor={colors.surface}>
        <FaceGrid
          members={members.slice(0, faces)}
          onMember={member => openMemberCard(groupInfoData, member)}
          onAdd={invite && (() => openAdding(this.memberParams))}
          onRemove={remove && (() => openMemberScreen('IMDeleteGroupMembers', this.memberParams))}
          footer={this.renderRows(members.length >= faces)}
        />
      </Page>
    )
  }
}
