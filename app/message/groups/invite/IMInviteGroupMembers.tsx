import ChevronDown from 'lucide-react-native/icons/chevron-down'
import ChevronUp from 'lucide-react-native/icons/chevron-up'
import { StyleSheet, View } from 'react-native'
import { Press } from '../../../component/buttons/Press'
import { FilterOptionsPopup } from '../../../component/chat/FilterOptionsPopup'
import { w1 } from '../../../component/screenScale'
import { AppText } from '../../../component/text/AppText'
import { colors, type } from '../../../component/theme'
import { ImGroupType } from '../../../core/groups/groupRights'
import { d } from '../../../core/state'
import type { ClerkCondition, GroupMember } from '../../../core/types/groups'
import { groupPayApi } from '../api'
import { type Candidate, dataOrToast, loadClerks, WHOLE_LIST } from '../picker/candidates'
import { GroupMemberCheckRow } from '../picker/GroupMemberCheckRow'
import { LetterSectionList } from '../picker/LetterSectionList'
import { type Invitation, MemberPicker, pickerState } from '../picker/MemberPicker'
import { MemberPickerFooter } from '../picker/MemberPickerFooter'

type Filter = { key: ClerkCondition; title: string }

const FILTERS: Filter[] = [
  { key: 'all', title: '全部' },
  { key: 'never', title: '从未进入任意企业群' },
  { key: 'current', title: '未进当前群' },
]

/** Brings card holders into their enterprise's group, which it founds first where there is none. */
export default class IMInviteGroupMembers extends MemberPicker<
  object,
  { filter: Filter; isFilterOpen: boolean }
> {
  state = { ...pickerState, filter: FILTERS[0], isFilterOpen: false }

  protected async merchantCode(): Promise<string> {
    return this.params.merchantData?.code ?? ''
  }

  protected async fetch(): Promise<GroupMember[] | null> {
    const merchantCode = await this.merchantCode()
    if (!merchantCode) return []
    if (!this.group) return loadClerks(merchantCode)
    const { groupId, owner: userId } = this.group
    const query = { limit: WHOLE_LIST, merchantCode, groupId, userId, condition: this.state.filter.key }
    const clerks: GroupMember[] = []
    // The platform may answer smaller pages than were asked for.
    for (let index = 1, pages = 1; index <= pages; index++) {
      const page = dataOrToast(await groupPayApi.getMultipleGroupsClerkPage({ ...query, index }))
      if (!page) return null
      clerks.push(...page.list)
      pages = page.page
    }
    return clerks
  }

  protected get invitation(): Invitation {
    const group = { type: ImGroupType.enterprise, merchantCode: d.user?.merchantCode ?? undefined }
    return { ...super.invitation, form: 'clerks', group }
  }

  private renderRow = (entry: Candidate) => (
    <GroupMemberCheckRow entry={entry} mark={this.markOf(entry)} onPress={this.toggle} />
  )

  /** A filter that has emptied the list stays, so that another can be chosen. Founding has nothing to filter by. */
  private renderFilterBar() {
    const { entries, filter, isFilterOpen } = this.state
    if (!this.group || (!entries.length && filter === FILTERS[0])) return null
    const Arrow = isFilterOpen ? ChevronUp : ChevronDown
    return (
      <Press guard={0} onPress={() => this.setState({ isFilterOpen: !isFilterOpen })} style={styles.filter}>
        <AppText style={type.body}>{`${filter.title}(${entries.length})`}</AppText>
        <Arrow size={w1(16)} color={colors.muted} />
      </Press>
    )
  }

  renderContentView() {
    const count = this.chosenEntries.length
    return this.renderPage({
      title: '选择人员',
      right: this.params.type === 'join' && this.getPressView('添加', this.invite),
      header: this.renderFilterBar(),
      foot: (
        <MemberPickerFooter
          slectedAll={this.isAllChosen}
          itemSlected={count > 0}
          peopleNumber={count}
          openSelectAll={this.toggleAll}
          createGroup={this.invite}
        />
      ),
      children: (
        <View style={styles.fill}>
          <LetterSectionList entries={this.state.entries} renderRow={this.renderRow} headerHeight={24} />
          {this.state.isFilterOpen && (
            <FilterOptionsPopup
              arr={FILTERS}
              closePop={() => this.setState({ isFilterOpen: false })}
              selectedBtn={filter => this.setState({ filter, isFilterOpen: false }, this.load)}
            />
          )}
        </View>
      ),
    })
  }
}

const styles = StyleSheet.create({
  fill: { flex: 1 },
  filter: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'flex-end',
    gap: w1(4),
    height: w1(40),
    paddingHorizontal: w1(16),
    backgroundColor: colors.surface,
  },
})
