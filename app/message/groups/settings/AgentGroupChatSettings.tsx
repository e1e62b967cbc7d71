import { useState } from 'react'
import { View } from 'react-native'
import { BarButton } from '../../../component/bars/BarButton'
import { Page } from '../../../component/layout/Page'
import { colors } from '../../../component/theme'
import { removalQuestion } from '../../../core/groups/groupTexts'
import { removeMembers } from '../../../core/groups/membership'
import { useListen, useMount } from '../../../core/hooks/lifetime'
import { useModel } from '../../../core/hooks/Model'
import { useScreen } from '../../../core/hooks/useScreen'
import { openView } from '../../../core/routing/open'
import type { GroupMember } from '../../../core/types/groups'
import { AlertDialog } from '../../../core/utils/alerts'
import type { SettingsParams } from '../params'
import { BlockSwitch, LeaveRow, MemberRows } from './CommonSettings'
import { FaceGrid } from './FaceGrid'
import { GroupSettings, rightsIn } from './GroupSettings'
import { LinkRow, SettingSection } from './SettingRows'

/** The settings of a brand's group of agents. */
export default function AgentGroupChatSettings(params: SettingsParams) {
  const screen = useScreen()
  const [state, settings] = useModel(() => new GroupSettings(screen, params, false))
  const { group, members } = state
  /** The portraits have buttons for removing members. */
  const [isRemoving, setRemoving] = useState(false)
  useMount(settings.load)
  useListen('groupNameChange', settings.loadGroup)

  const openRenaming = () =>
    openView('MineNickName', {
      nickname: group.name,
      type: 'group',
      groupData: group,
    })

  const askToRemove = (member: GroupMember) =>
    AlertDialog('提示', removalQuestion([{ name: member.merchantName || member.name }]), async () => {
      const change = await removeMembers(group.groupId, [member])
      if (change) settings.membersChanged(change)
    })

  const { invite, remove, rename, canRemove } = rightsIn(state)
  return (
    <Page
      back
      status={state.hasFailed ? 'error' : 'content'}
      onRetry={settings.load}
      title={`群聊设置（${members.length}人）`}
      right={
        remove &&
        members.length > 0 && (
          <BarButton onPress={() => setRemoving(!isRemoving)}>{isRemoving ? '完成' : '移除'}</BarButton>
        )
      }
      scroll={false}
      backgroundColor={colors.surface}
    >
      <FaceGrid
        ofAgents
        members={members}
        onAdd={invite && settings.addMembers}
        deleterOf={({ userId }) => (isRemoving && canRemove(userId) ? askToRemove : undefined)}
        footer={
          <View>
            <SettingSection>
              {rename && <LinkRow title="群聊名称" value={group.name} onPress={openRenaming} />}
            </SettingSection>
            <MemberRows settings={settings} />
            <SettingSection>
              <BlockSwitch settings={settings} />
            </SettingSection>
            <LeaveRow settings={settings} />
          </View>
        }
      />
    </Page>
  )
}
