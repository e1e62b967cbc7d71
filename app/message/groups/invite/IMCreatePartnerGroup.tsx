import type { ComponentProps } from 'react'
import { StyleSheet, View } from 'react-native'
import { ListCell } from '../../../component/lists/ListCell'
import { w1 } from '../../../component/screenScale'
import { colors } from '../../../component/theme'
import { ImGroupType } from '../../../core/groups/groupRights'
import { d } from '../../../core/state'
import { enterpriseOfGroup, groupPayApi } from '../api'
import { type Candidate, dataOrToast, without } from '../picker/candidates'
import { GroupMemberCheckRow } from '../picker/GroupMemberCheckRow'
import { LetterSectionList } from '../picker/LetterSectionList'
import { type Invitation, MemberPicker, pickerState } from '../picker/MemberPicker'
import { MemberPickerFooter } from '../picker/MemberPickerFooter'

type Enterprises = { merchantCode: string; merchantName: string }[]

/** Founds a partner group with card holders of one enterprise, or invites them into a group. */
export default class IMCreatePartnerGroup extends MemberPicker<object, { enterprises: Enterprises }> {
  state = { ...pickerState, enterprises: [] as Enterprises }

  protected async fetch() {
    const { group } = this
    const chosen = this.state.enterprises.map(({ merchantCode }) => merchantCode)
    const codes = chosen.length || !group ? chosen : [await enterpriseOfGroup(group)].filter(Boolean)
    if (!codes.length) return []
    const [cards, members] = await Promise.all([
      groupPayApi.clerk_apply_check_listByRoleSmall(JSON.stringify(codes)).then(dataOrToast),
      group ? groupPayApi.HuanXinImGroupMembers(group.groupId).then(dataOrToast) : [],
    ])
    return cards && members && without(cards, members)
  }

  protected canChoose({ userId }: Candidate) {
    return userId !== d.user?.id
  }

  protected get invitation(): Invitation {
    const group = { type: ImGroupType.partners, merchantCode: this.state.enterprises[0]?.merchantCode }
    return { form: 'partners', nobodyChosen: '请选择成员', invited: '邀请成功', group }
  }

  protected takeEnterprises = (enterprises: Enterprises) => this.setState({ enterprises }, this.load)

  protected chooseEnterprises() {
    this.openView('IMSelectedPartner', { type: 'group', selectDoctorCallBack: this.takeEnterprises })
  }

  /** What the row for choosing enterprises says; null hides the row. */
  protected get enterpriseLabel(): string | null {
    return this.group ? null : (this.state.enterprises[0]?.merchantName ?? '请选择')
  }

  protected get footerLook(): Partial<ComponentProps<typeof MemberPickerFooter>> {
    const count = this.chosenEntries.length
    return { itemSlected: count > 0, peopleNumber: count }
  }

  private renderRow = (entry: Candidate) => (
    <GroupMemberCheckRow detailed entry={entry} mark={this.markOf(entry)} onPress={this.toggle} />
  )

  renderContentView() {
    const label = this.enterpriseLabel
    return this.renderPage({
      title: this.group ? '邀请成员' : '创建群组',
      header: label !== null && (
        <View style={styles.enterprise}>
          <ListCell
            title="自选企业"
            arrowLabel={label}
            padding={w1(16)}
            fontSize={16}
            onPress={() => this.chooseEnterprises()}
          />
        </View>
      ),
      foot: (
        <MemberPickerFooter
          slectedAll={this.isAllChosen}
          title={this.group ? '邀请加入' : '创建群聊'}
          openSelectAll={this.toggleAll}
          createGroup={this.invite}
          {...this.footerLook}
        />
      ),
      children: (
        <LetterSectionList
          entries={this.state.entries}
          renderRow={this.renderRow}
          emptyText="旗下无可选人员"
        />
      ),
    })
  }
}

const styles = StyleSheet.create({ enterprise: { backgroundColor: colors.surface } })
