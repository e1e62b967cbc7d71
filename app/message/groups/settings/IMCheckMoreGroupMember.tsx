import { useState } from 'react'
import { Page } from '../../../component/layout/Page'
import { colors } from '../../../component/theme'
import { groupRights } from '../../../core/groups/groupRights'
import { useMount } from '../../../core/hooks/lifetime'
import { useScreen } from '../../../core/hooks/useScreen'
import { d } from '../../../core/state'
import type { GroupMemberChange } from '../../../core/types/groups'
import { loadAdmins } from '../api'
import type { AllMembersParams } from '../params'
import { FaceGrid } from './FaceGrid'
import { loadMembers, openAdding, openMemberCard, openMembers } from './members'

/** A grid of all members. */
export default function IMCheckMoreGroupMember({
  groupData,
  groupMembersList = [],
  onMembersChanged,
}: AllMembersParams) {
  const { latest } = useScreen()
  const [members, setMembers] = useState(groupMembersList)
  const [admins, setAdmins] = useState<string[]>([])

  const reload = async () => {
    const answer = await latest(loadMembers(groupData))
    if (answer) setMembers(answer)
  }
  useMount(async () => {
    if (!members.length) reload()
    setAdmins((await loadAdmins(groupData.groupId)) ?? [])
  })

  const follow = async (changing: Promise<GroupMemberChange | null>) => {
    const change = await changing
    if (!change) return
    await reload()
    onMembersChanged?.(change)
  }

  const { invite, remove } = groupRights(groupData, admins, d.user?.id)
  const params = { groupData, groupMembersList: members }
  return (
    <Page back title={`全部群成员(${members.length}人)`} scroll={false} backgroundColor={colors.surface}>
      <FaceGrid
        namesFirst
        members={members}
        onMember={member => openMemberCard(groupData, member)}
        onAdd={invite && (() => follow(openAdding(params)))}
        onRemove={remove && (() => follow(openMembers('IMDeleteGroupMembers', params)))}
      />
    </Page>
  )
}
