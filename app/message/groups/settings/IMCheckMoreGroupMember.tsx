import { useState } from 'react'
import { Page } from '../../../component/layout/Page'
import { colors } from '../../../component/theme'
import { groupRights } from '../../../core/groups/groupRights'
import { useListen, useMount } from '../../../core/hooks/lifetime'
import { useScreen } from '../../../core/hooks/useScreen'
import { d } from '../../../core/state'
import type { GroupMember, GroupMemberChange } from '../../../core/types/groups'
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
  const [hasFailed, setFailed] = useState(false)

  const load = async (known?: GroupMember[]) => {
    const loading = known?.length ? known : loadMembers(groupData)
    const answers = await latest(Promise.all([loading, loadAdmins(groupData.groupId)]))
    if (!answers) return
    const [found, leading] = answers
    if (found) setMembers(found)
    if (leading) setAdmins(leading)
    setFailed(!found || !leading)
  }
  useMount(() => load(members))
  // The user's own portrait leads to his card, which he may edit there.
  useListen('MerchantClerkEdit', async () => {
    const found = await latest(loadMembers(groupData), 'names')
    if (found) setMembers(found)
  })

  const follow = async (changing: Promise<GroupMemberChange | null>) => {
    const change = await changing
    if (!change) return
    await load()
    onMembersChanged?.(change)
  }

  const { invite, remove } = groupRights(groupData, admins, d.user?.id)
  const params = { groupData, groupMembersList: members }
  return (
    <Page
      back
      title={`全部群成员(${members.length}人)`}
      scroll={false}
      backgroundColor={colors.surface}
      status={hasFailed ? 'error' : 'content'}
      onRetry={() => load()}
    >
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
