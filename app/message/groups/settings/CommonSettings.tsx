import { SwitchRow } from '../../../component/form/SwitchRow'
import { useModel } from '../../../core/hooks/Model'
import { openFor } from '../../../core/routing/openFor'
import { d } from '../../../core/state'
import type { Flag } from '../../../core/types/basics'
import { AlertDialog } from '../../../core/utils/alerts'
import { type GroupSettings, rightsIn } from './GroupSettings'
import { LeaveButton, LinkRow, SettingSection } from './SettingRows'

// Rows that the settings of all kinds of groups have.

interface Props {
  settings: GroupSettings
}

export function MemberRows({ settings }: Props) {
  const [{ group, members }] = useModel(settings)
  const own = members.find(({ userId }) => userId === d.user?.id)
  const chooseCard = async () => {
    if (await openFor('IMSelectGroupCard', { groupData: group })) settings.loadMembers()
  }
  return (
    <SettingSection>
      <LinkRow
        title="群成员"
        value={`${members.length}人`}
        onPress={() => settings.manageMembers('IMGroupMembersManager')}
      />
      <LinkRow title="我在本群的名片" value={own?.name} onPress={chooseCard} />
    </SettingSection>
  )
}

export function BlockSwitch({ settings }: Props) {
  const [{ isBlocked }] = useModel(settings)
  /** The messenger never delivers what is written while a group is blocked. */
  const change = (flag: Flag) =>
    flag
      ? AlertDialog('提示', '屏蔽期间的群消息不会补发，解除屏蔽后也看不到，确定屏蔽吗？', () =>
          settings.block(flag),
        )
      : settings.block(flag)
  return <SwitchRow title="屏蔽群消息" state={isBlocked ? 1 : 0} onChange={change} />
}

/** The owner dissolves the group, everybody else leaves it. */
export function LeaveRow({ settings }: Props) {
  const [state] = useModel(settings)
  const [title, question, leave] = rightsIn(state).dissolve
    ? (['解散群聊', '解散后所有成员都将退出，确定解散该群聊吗？', settings.dissolve] as const)
    : (['退出群聊', '退出后将不再收到该群的消息，确定退出吗？', settings.quit] as const)
  return (
    <SettingSection>
      <LeaveButton title={title} onPress={() => AlertDialog('提示', question, leave)} />
    </SettingSection>
  )
}
