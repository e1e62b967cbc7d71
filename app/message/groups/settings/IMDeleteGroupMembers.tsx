import { useState } from 'react'
import { StyleSheet } from 'react-native'
import { BarButton } from '../../../component/bars/BarButton'
import { w1 } from '../../../component/screenScale'
import { EmptyView } from '../../../component/states/EmptyView'
import { AppText } from '../../../component/text/AppText'
import { colors, radius, type } from '../../../component/theme'
import { removalQuestion } from '../../../core/groups/groupTexts'
import { toast } from '../../../core/toast'
import { AlertDialog } from '../../../core/utils/alerts'
import { searchByName } from '../../../core/utils/searchByName'
import { LongList } from '../../../large_list/LongList'
import type { InGroup } from '../params'
import { GroupMemberCheckRow, rowHeight } from '../picker/GroupMemberCheckRow'
import { PickerPage } from '../picker/PickerPage'
import { SearchBand } from '../picker/SearchBand'
import { useCandidates } from '../picker/useCandidates'
import { useMembership } from '../picker/useMembership'
import { loadMembers } from './members'
import { useRemovalRights } from './useRemovalRights'

/** Removes the chosen members after a confirmation. */
export default function IMDeleteGroupMembers({ groupData: group, groupMembersList }: InGroup) {
  const [text, setText] = useState('')
  const { withRights, officeOf } = useRemovalRights(group)
  const people = useCandidates(async () => {
    // Whoever taps fast comes before the settings have loaded the members.
    const members = groupMembersList?.length ? groupMembersList : await loadMembers(group)
    return withRights(members?.map(one => ({ ...one, name: one.nickname || one.name })) ?? null)
  })
  const { entries, chosen, toggle, markOf } = people
  const membership = useMembership({ group, chosen })

  const confirm = () => {
    if (chosen.length) AlertDialog('', removalQuestion(chosen), membership.remove)
    else toast('请选择要移除的成员')
  }

  return (
    <PickerPage
      people={people}
      membership={membership}
      title="删除成员"
      barProps={{
        rightView: (
          <BarButton onPress={confirm}>
            <AppText style={styles.pill}>{`完成(${chosen.length})`}</AppText>
          </BarButton>
        ),
      }}
      header={<SearchBand value={text} placeholder="搜索" onChangeText={setText} />}
    >
      <LongList
        items={text ? searchByName(entries, text, ({ name }) => name) : entries}
        heightOf={rowHeight}
        renderItem={entry => (
          <GroupMemberCheckRow entry={entry} mark={markOf(entry)} {...officeOf(entry)} onPress={toggle} />
        )}
        empty={<EmptyView noticeString="没有可选成员" />}
      />
    </PickerPage>
  )
}

const styles = StyleSheet.create({
  pill: {
    ...type.note,
    paddingHorizontal: w1(10),
    paddingVertical: w1(6),
    borderRadius: radius.pill,
    overflow: 'hidden',
    color: colors.onMain,
    backgroundColor: colors.main,
  },
})
