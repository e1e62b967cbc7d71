import { useCallback } from 'react'
import { BarButton } from '../../../component/bars/BarButton'
import { useReply } from '../../../core/hooks/useReply'
import { d } from '../../../core/state'
import { toast } from '../../../core/toast'
import { groupPayApi } from '../api'
import type { InGroup } from '../params'
import type { Candidate } from '../picker/candidates'
import { GroupMemberCheckRow } from '../picker/GroupMemberCheckRow'
import { LetterSectionList } from '../picker/LetterSectionList'
import { PickerPage } from '../picker/PickerPage'
import { useCandidates } from '../picker/useCandidates'

export interface AddAdministratorParams {
  adminList?: { userId: string }[]
}

/** Makes one member an administrator. */
export default function IMAddAdministrator({
  groupData,
  groupMembersList = [],
  adminList,
}: InGroup<AddAdministratorParams>) {
  const reply = useReply<'IMAddAdministrator'>()
  const people = useCandidates(async () => groupMembersList)
  const { entries, chosen, choose, markOf } = people

  const isAdmin = useCallback(
    ({ userId }: Candidate) => adminList?.some(admin => admin.userId === userId) ?? false,
    [adminList],
  )

  const press = useCallback(
    (entry: Candidate) => {
      if (isAdmin(entry)) toast('该成员已是管理员')
      else if (entry.userId !== d.user?.id) choose([entry])
    },
    [isAdmin, choose],
  )

  const appoint = async () => {
    const [member] = chosen
    if (!member) return toast('请选择一个群成员')
    const { success, message } = await groupPayApi.im_group_addGroupAdmin(groupData.groupId, member.userId)
    toast(success ? '添加成功' : message)
    if (success) reply(member)
  }

  return (
    <PickerPage people={people} title="添加管理员" right={<BarButton onPress={appoint}>添加</BarButton>}>
      <LetterSectionList
        entries={entries}
        renderRow={entry => (
          <GroupMemberCheckRow
            single
            entry={entry}
            mark={markOf(entry)}
            isAdmin={isAdmin(entry)}
            isOwner={entry.userId === groupData.owner}
            onPress={press}
          />
        )}
      />
    </PickerPage>
  )
}
