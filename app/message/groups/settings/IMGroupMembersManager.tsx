import { StyleSheet, View } from 'react-native'
import { colors } from '../../../component/theme'
import { ImGroupType } from '../../../core/groups/groupRights'
import { getGroupMemberInfoList } from '../../../core/messenger/groupMembers'
import { enterpriseOfGroup, groupPayApi } from '../api'
import { type Candidate, dataOrToast, loadClerks, without } from '../picker/candidates'
import { GroupMemberCheckRow } from '../picker/GroupMemberCheckRow'
import { LetterSectionList } from '../picker/LetterSectionList'
import { MemberPickerFooter, SelectAll } from '../picker/MemberPickerFooter'
import { loadMembers, openMemberCard } from './members'
import { RemovalPicker } from './RemovalPicker'

/** By letters: the members of a group (`check`), or the people who can be added to it (`join`). */
export default class IMGroupMembersManager extends RemovalPicker {
  private isJoining = this.params.type === 'join'

  protected fetch() {
    return this.isJoining ? this.fetchCandidates() : this.fetchMembers()
  }

  private async fetchMembers() {
    const { checkListArr, groupUserArr } = this.params
    const held =
      checkListArr?.length && groupUserArr ? getGroupMemberInfoList(checkListArr, groupUserArr) : null
    const [members, hasRights] = await Promise.all([held ?? loadMembers(this.group!), this.loadRights()])
    return hasRights ? members : null
  }

  private async fetchCandidates() {
    const group = this.group!
    const { checkListArr, groupUserArr } = this.params
    if (checkListArr?.length && groupUserArr?.length) return without(checkListArr, groupUserArr)
    const [candidates, ids] = await Promise.all([
      group.type === ImGroupType.enterprise
        ? enterpriseOfGroup(group).then(loadClerks)
        : (checkListArr ?? []),
      groupPayApi.HuanXinImGroupMembers(group.groupId).then(dataOrToast),
    ])
    return candidates && without(candidates, ids ?? [])
  }

  protected canChoose(entry: Candidate) {
    return this.isJoining || super.canChoose(entry)
  }

  private get showsMarks() {
    return this.isJoining || this.rights.remove
  }

  private press = (entry: Candidate) =>
    this.showsMarks ? this.toggle(entry) : openMemberCard(this.group!, entry)

  private renderRow = (entry: Candidate) => (
    <GroupMemberCheckRow
      entry={entry}
      mark={this.showsMarks ? this.markOf(entry) : undefined}
      {...this.officeOf(entry)}
      onPress={this.press}
    />
  )

  renderContentView() {
    const { isJoining } = this
    const { entries } = this.state
    return this.renderPage({
      title: isJoining ? '选择好友' : '群成员',
      right: isJoining && this.getPressView('添加', this.invite),
      header: isJoining && entries.length > 0 && (
        <View style={styles.bar}>
          <SelectAll selected={this.isAllChosen} onPress={this.toggleAll} />
        </View>
      ),
      foot: !isJoining && this.rights.remove && (
        <MemberPickerFooter
          itemSlected
          title="移除成员"
          slectedAll={this.isAllChosen}
          peopleNumber={this.chosenEntries.length}
          openSelectAll={this.toggleAll}
          createGroup={this.remove}
        />
      ),
      children: <LetterSectionList entries={entries} renderRow={this.renderRow} />,
    })
  }
}

const styles = StyleSheet.create({ bar: { backgroundColor: colors.surface } })
