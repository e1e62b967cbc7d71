import { View } from 'react-native'
import { Page } from '../../../component/layout/Page'
import { colors } from '../../../component/theme'
import { removalQuestion } from '../../../core/groups/groupTexts'
import { removeMembers } from '../../../core/groups/membership'
import type { GroupMember } from '../../../core/types/groups'
import { AlertDialog } from '../../../core/utils/alerts'
import { FaceGrid } from './FaceGrid'
import { openAdding } from './members'
import { LinkRow, Section } from './SettingRows'
import { SettingsScreen } from './SettingsScreen'

/** The settings of a brand's group of agents. */
export default class AgentGroupChatSettings extends SettingsScreen {
  componentDidMount() {
    super.componentDidMount()
    this.listen('groupNameChange', () => this.loadGroup())
  }

  private rename = () => {
    const { groupInfoData } = this.state
    this.openView('MineNickName', {
      nickname: groupInfoData.name,
      type: 'group',
      groupData: groupInfoData,
      modifyTheImages: groupInfoData.headimg,
      selectIndex: groupInfoData.verify,
    })
  }

  private remove = (member: GroupMember) =>
    AlertDialog('提示', removalQuestion([{ name: member.merchantName || member.name }]), async () => {
      const change = await removeMembers(this.groupId, [member])
      if (change) this.membersChanged(change)
    })

  renderContentView() {
    const { groupInfoData, members, isRemoving } = this.state
    const { invite, remove, rename, canRemove } = this.rights
    const right =
      remove &&
      members.length > 0 &&
      this.getPressView(isRemoving ? '完成' : '移除', () => this.setState({ isRemoving: !isRemoving }))
    return (
      <Page
        title={`群聊设置（${members.length}人）`}
        back={this.getBackView()}
        right={right}
        scroll={false}
        backgroundColor={colors.surface}
      >
        <FaceGrid
          ofAgents
          members={members}
          onAdd={invite && (() => openAdding(this.memberParams))}
          deleterOf={({ userId }) => (isRemoving && canRemove(userId) ? this.remove : undefined)}
          footer={
            <View>
              <Section>
                {rename && <LinkRow title="群聊名称" value={groupInfoData.name} onPress={this.rename} />}
              </Section>
              {this.renderMemberRows()}
              <Section>{this.renderBlockSwitch()}</Section>
              {this.renderLeaveButton()}
            </View>
          }
        />
      </Page>
    )
  }
}
