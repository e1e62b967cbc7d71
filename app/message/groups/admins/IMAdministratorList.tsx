import ShieldUser from 'lucide-react-native/icons/shield-user'
import { useState } from 'react'
import { StyleSheet, View } from 'react-native'
import { Page } from '../../../component/layout/Page'
import { w1 } from '../../../component/screenScale'
import { AppText } from '../../../component/text/AppText'
import { colors, radius, type } from '../../../component/theme'
import { useMount } from '../../../core/hooks/lifetime'
import { useScreen } from '../../../core/hooks/useScreen'
import { openView } from '../../../core/routing/open'
import { openFor } from '../../../core/routing/openFor'
import type { GroupMember } from '../../../core/types/groups'
import { loadAdmins } from '../api'
import type { InGroup } from '../params'
import { FaceGrid } from '../settings/FaceGrid'
import { loadMembers, openMemberCard } from '../settings/members'

export type AdministratorListParams = InGroup<{ onAdminsChanged?: () => void }>

const RIGHTS = [
  '群管理员可以拥有以下权限：',
  '· 删除群成员（群主、群管理员除外）',
  '· 禁止成员聊天（群主、群管理员除外）',
  '· 新增群成员',
  '· 修改群聊名称',
]

function Rights() {
  return (
    <View style={styles.header}>
      <View style={styles.icon}>
        <ShieldUser size={w1(32)} color={colors.main} />
      </View>
      <AppText style={styles.title}>群管理员</AppText>
      {RIGHTS.map(line => (
        <AppText key={line} style={styles.right}>
          {line}
        </AppText>
      ))}
    </View>
  )
}

/** The administrators of an enterprise group, for its owner. */
export default function IMAdministratorList({
  groupData,
  groupMembersList,
  onAdminsChanged,
}: AdministratorListParams) {
  const { latest } = useScreen()
  /** Null until the administrators have loaded. */
  const [admins, setAdmins] = useState<string[] | null>(null)
  const [members, setMembers] = useState<GroupMember[]>(groupMembersList ?? [])
  const [hasFailed, setFailed] = useState(false)

  const load = async () => {
    const answers = await latest(
      Promise.all([loadAdmins(groupData.groupId), members.length ? members : loadMembers(groupData)]),
    )
    if (!answers) return
    setAdmins(answers[0])
    setMembers(answers[1] ?? [])
    setFailed(!answers[0] || !answers[1])
  }
  useMount(load)

  const changed = () => {
    load()
    onAdminsChanged?.()
  }

  const params = { groupData, groupMembersList: members }
  const add = async (ids: string[]) => {
    const adminList = ids.map(userId => ({ userId }))
    if (await openFor('IMAddAdministrator', { ...params, adminList })) changed()
  }
  const remove = (groupUserArr: string[]) =>
    openView('IMDeleteAdministratorList', { ...params, groupUserArr, onDismissed: changed })

  return (
    <Page
      back
      title="管理员"
      scroll={false}
      backgroundColor={colors.surface}
      status={hasFailed ? 'error' : 'content'}
      onRetry={load}
    >
      <FaceGrid
        header={<Rights />}
        members={(admins ?? []).map(userId => members.find(one => one.userId === userId) ?? { userId })}
        onMember={member => openMemberCard(groupData, member)}
        onAdd={admins !== null && (() => add(admins))}
        onRemove={admins !== null && (() => remove(admins))}
        footer={admins ? undefined : <AppText style={styles.none}>暂无管理员</AppText>}
      />
    </Page>
  )
}

const styles = StyleSheet.create({
  header: { gap: w1(6), padding: w1(24), borderBottomWidth: w1(10), borderColor: colors.page },
  icon: {
    alignSelf: 'center',
    padding: w1(16),
    borderRadius: radius.pill,
    backgroundColor: `${colors.main}1A`,
  },
  title: { ...type.heading, marginBottom: w1(10), textAlign: 'center' },
  right: { ...type.body, color: colors.muted },
  none: { ...type.body, margin: w1(24), textAlign: 'center', color: colors.hint },
})
