import { BarButton } from '../../../component/bars/BarButton'
import { EmptyView } from '../../../component/states/EmptyView'
import { getGroupMemberInfoList } from '../../../core/messenger/groupMembers'
import { toast } from '../../../core/toast'
import { LongList } from '../../../large_list/LongList'
import { groupPayApi } from '../api'
import type { InGroup } from '../params'
import { GroupMemberCheckRow, rowHeight } from '../picker/GroupMemberCheckRow'
import { PickerPage } from '../picker/PickerPage'
import { useCandidates } from '../picker/useCandidates'
import { loadMembers } from '../settings/members'

export interface DeleteAdministratorParams {
  /** An administrator was dismissed. The screen stays open for the next one. */
  onDismissed?: () => void
}

/** Dismisses administrators, one at a time. `groupUserArr` has their user ids. */
export default function IMDeleteAdministratorList({
  groupData,
  groupMembersList,
  groupUserArr = [],
  onDismissed,
}: InGroup<DeleteAdministratorParams>) {
  const people = useCandidates(async () => {
    const members = groupMembersList ?? (await loadMembers(groupData))
    return members && getGroupMemberInfoList(members, groupUserArr)
  })
  const { entries, chosen, choose, drop, markOf } = people

  const dismiss = async () => {
    const [admin] = chosen
    if (!admin) return toast('请选择一个管理员')
    const { success, message } = await groupPayApi.im_group_deletGroupAdmin(groupData.groupId, admin.userId)
    toast(success ? '移除成功' : message)
    if (!success) return
    drop(admin)
    onDismissed?.()
  }

  return (
    <PickerPage people={people} title="管理员" right={<BarButton onPress={dismiss}>移除</BarButton>}>
      <LongList
        items={entries}
        heightOf={rowHeight}
        renderItem={entry => (
          <GroupMemberCheckRow
            single
            entry={entry}
            mark={markOf(entry)}
            onPress={person => choose([person])}
          />
        )}
        empty={<EmptyView noticeString="暂无管理员" />}
      />
    </PickerPage>
  )
}
