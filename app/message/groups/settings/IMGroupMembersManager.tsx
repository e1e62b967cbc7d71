import { StyleSheet, View } from 'react-native'
import { BarButton } from '../../../component/bars/BarButton'
import { colors } from '../../../component/theme'
import { ImGroupType } from '../../../core/groups/groupRights'
import { getGroupMemberInfoList } from '../../../core/messenger/groupMembers'
import type { GroupMember } from '../../../core/types/groups'
import { enterpriseOfGroup, groupPayApi } from '../api'
import type { InGroup } from '../params'
import { type Candidate, dataOrToast, loadClerks, without } from '../picker/candidates'
import { GroupMemberCheckRow } from '../picker/GroupMemberCheckRow'
import { LetterSectionList } from '../picker/LetterSectionList'
import { MemberPickerFooter, SelectAll } from '../picker/MemberPickerFooter'
import { PickerPage } from '../picker/PickerPage'
import { useCandidates } from '../picker/useCandidates'
import { useMembership } from '../picker/useMembership'
import { loadMembers, openMemberCard } from './members'
import { useRemovalRights } from './useRemovalRights'

const membersOf = ({ groupData, checkListArr, groupUserArr }: InGroup) =>
  checkListArr?.length && groupUserArr
    ? getGroupMemberInfoList(checkListArr, groupUserArr)
    : loadMembers(groupData)

const candidatesFor = async ({
  groupData,
  checkListArr,
  groupUserArr,
}: InGroup): Promise<GroupMember[] | null> => {
  if (checkListArr?.length && groupUserArr?.length) return without(checkListArr, groupUserArr)
  const [candidates, ids] = await Promise.all([
    groupData.type === ImGroupType.enterprise
      ? enterpriseOfGroup(groupData).then(code => (code === null ? null : loadClerks(code)))
      : (checkListArr ?? []),
    groupPayApi.HuanXinImGroupMembers(groupData.groupId).then(dataOrToast),
  ])
  return candidates && without(candidates, ids ?? [])
}

/** Lists the members of a group (`check`) or the people who can be added to it (`join`) by their first letters. */
export default function IMGroupMembersManager(params: InGroup) {
  const { groupData: group, type } = params
  const isJoining = type === 'join'
  const { withRights, canRemove, officeOf } = useRemovalRights(group)
  const people = useCandidates(() => (isJoining ? candidatesFor(params) : withRights(membersOf(params))))
  const { entries, status, chosen, isAllChosen, toggle, toggleAll, markOf } = people
  const membership = useMembership({ group, chosen, isLoading: status === 'loading' })
  const showsMarks = isJoining || canRemove

  const renderRow = (entry: Candidate) => (
    <GroupMemberCheckRow
      entry={entry}
      mark={showsMarks ? markOf(entry) : undefined}
      {...officeOf(entry)}
      onPress={showsMarks ? toggle : member => openMemberCard(group, member)}
    />
  )

  return (
    <PickerPage
      people={people}
      membership={membership}
      title={isJoining ? '选择好友' : '群成员'}
      right={isJoining && <BarButton onPress={membership.invite}>添加</BarButton>}
      header={
        isJoining &&
        entries.length > 0 && (
          <View style={styles.bar}>
            <SelectAll selected={isAllChosen} onPress={toggleAll} />
          </View>
        )
      }
      foot={
        !isJoining &&
        canRemove && (
          <MemberPickerFooter
            hasChosen
            title="移除成员"
            isAllChosen={isAllChosen}
            peopleNumber={chosen.length}
            onToggleAll={toggleAll}
            onPress={membership.remove}
          />
        )
      }
    >
      <LetterSectionList entries={entries} renderRow={renderRow} />
    </PickerPage>
  )
}

const styles = StyleSheet.create({ bar: { backgroundColor: colors.surface } })
