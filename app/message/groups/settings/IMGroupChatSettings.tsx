import { View } from 'react-native'
import { SwitchRow } from '../../../component/form/SwitchRow'
import { Page } from '../../../component/layout/Page'
import { w1 } from '../../../component/screenScale'
import { colors } from '../../../component/theme'
import { ImGroupJoinMode } from '../../../core/groups/groupRights'
import { useListen, useMount } from '../../../core/hooks/lifetime'
import { useModel } from '../../../core/hooks/Model'
import { useScreen } from '../../../core/hooks/useScreen'
import { openView } from '../../../core/routing/open'
import type { SettingsParams } from '../params'
import { BlockSwitch, LeaveRow, MemberRows } from './CommonSettings'
import { FaceGrid } from './FaceGrid'
import { GroupSettings, rightsIn } from './GroupSettings'
import { openMemberCard } from './members'
import { ChoiceRow, LinkRow, MoreMembersRow, SettingSection } from './SettingRows'

const JOIN_MODES = [
  { verify: ImGroupJoinMode.automatic, title: '通过名片申请后自动加入' },
  { verify: ImGroupJoinMode.onRequest, title: '名片用户需主动加入' },
]

/** The settings of enterprise and partner groups. */
export default function IMGroupChatSettings(params: SettingsParams) {
  const screen = useScreen()
  const [state, settings] = useModel(() => new GroupSettings(screen, params, true))
  const { group, members, admins, isMuted } = state
  useMount(settings.load)
  useListen('MerchantClerkEdit', settings.renewMembers)

  const openAdmins = () =>
    openView('IMAdministratorList', {
      groupData: group,
      groupMembersList: members,
      onAdminsChanged: settings.loadOffices,
    })

  const { invite, remove, rename, appoint, setJoinMode, mute, dissolve: isOwner } = rightsIn(state)
  const faces = isOwner ? 18 : 20
  const rows = (
    <View>
      {members.length >= faces ? (
        <MoreMembersRow onPress={settings.showMembers} />
      ) : (
        <View style={{ height: w1(12) }} />
      )}
      <SettingSection>
        {rename && <LinkRow title="群聊名称" value={group.name} onPress={settings.rename} />}
        {appoint && <LinkRow title="管理员" value={`${admins.length}人`} onPress={openAdmins} />}
      </SettingSection>
      <MemberRows settings={settings} />
      <SettingSection>
        {setJoinMode &&
          JOIN_MODES.map(({ verify, title }) => (
            <ChoiceRow
              key={verify}
              title={title}
              selected={group.verify === verify}
              onPress={() => settings.setJoinMode(verify)}
            />
          ))}
      </SettingSection>
      <SettingSection>
        {mute && <SwitchRow title="禁止成员聊天" state={isMuted ? 1 : 0} onChange={settings.mute} />}
        <BlockSwitch settings={settings} />
      </SettingSection>
      <LeaveRow settings={settings} />
    </View>
  )

  return (
    <Page
      back
      status={state.hasFailed ? 'error' : 'content'}
      onRetry={settings.load}
      title={params.peopleNumber === undefined ? '群聊信息' : `群聊信息(${members.length}人)`}
      scroll={false}
      backgroundColor={colors.surface}
    >
      <FaceGrid
        members={members.slice(0, faces)}
        onMember={member => openMemberCard(group, member)}
        onAdd={invite && settings.addMembers}
        onRemove={remove && (() => settings.manageMembers('IMDeleteGroupMembers'))}
        footer={rows}
      />
    </Page>
  )
}
