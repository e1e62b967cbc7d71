import { StyleSheet } from 'react-native'
import { w1 } from '../../../component/screenScale'
import { EmptyView } from '../../../component/states/EmptyView'
import { AppText } from '../../../component/text/AppText'
import { colors, radius, type } from '../../../component/theme'
import { removalQuestion } from '../../../core/groups/groupTexts'
import { toast } from '../../../core/toast'
import { AlertDialog } from '../../../core/utils/alerts'
import { searchByName } from '../../../core/utils/searchByName'
import { LongList } from '../../../large_list/LongList'
import type { Candidate } from '../picker/candidates'
import { GroupMemberCheckRow, rowHeight } from '../picker/GroupMemberCheckRow'
import { pickerState } from '../picker/MemberPicker'
import { SearchBand } from '../picker/SearchBand'
import { RemovalPicker } from './RemovalPicker'

/** Removes the chosen members, after a question. */
export default class IMDeleteGroupMembers extends RemovalPicker<{ text: string }> {
  state = { ...pickerState, text: '' }

  protected async fetch() {
    const members = this.params.groupMembersList ?? []
    return (await this.loadRights()) ? members.map(one => ({ ...one, name: one.nickname || one.name })) : null
  }

  private confirm = () => {
    if (this.chosenEntries.length) AlertDialog('', removalQuestion(this.chosenEntries), this.remove)
    else toast('请选择要移除的成员')
  }

  private renderRow = (entry: Candidate) => (
    <GroupMemberCheckRow
      entry={entry}
      mark={this.markOf(entry)}
      {...this.officeOf(entry)}
      onPress={this.toggle}
    />
  )

  renderContentView() {
    const { entries, chosen, text } = this.state
    const button = <AppText style={styles.pill}>{`完成(${this.chosenEntries.length})`}</AppText>
    return this.renderPage({
      title: '删除成员',
      barProps: { rightView: this.getPressView(button, this.confirm) },
      header: <SearchBand value={text} placeholder="搜索" onChangeText={text => this.setState({ text })} />,
      children: (
        <LongList
          items={text ? searchByName(entries, text, ({ name }) => name) : entries}
          heightOf={rowHeight}
          drawItem={this.renderRow}
          extraData={chosen}
          empty={<EmptyView noticeString="没有可选成员" />}
        />
      ),
    })
  }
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
