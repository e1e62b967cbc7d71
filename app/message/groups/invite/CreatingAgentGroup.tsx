import { agencyCalls } from '../../../core/calls/agency'
import { ImGroupType } from '../../../core/groups/groupRights'
import { service } from '../../../core/service'
import { d } from '../../../core/state'
import { toast } from '../../../core/toast'
import { AGENCY_ACCEPTED } from '../../../core/types/agency'
import { Pager } from '../../../large_list/Pager'
import { loadedOf, PagerList } from '../../../large_list/PagerList'
import { MORE_BUTTON } from '../../../large_list/PagingFooter'
import type { Loaded, Paging } from '../../../large_list/paging'
import { groupPayApi } from '../api'
import { type Candidate, dataOrToast } from '../picker/candidates'
import { type Invitation, MemberPicker, pickerState } from '../picker/MemberPicker'
import { MemberPickerFooter } from '../picker/MemberPickerFooter'
import { type AgentRelationRecord, AgentRelationRow } from './AgentRelationRow'

const { productAgentStorePage } = service(agencyCalls)

const candidateOf = ({ code, agent }: AgentRelationRecord): Candidate => ({
  id: code,
  userId: agent.userId,
  merchantCode: agent.code,
  name: agent.name,
})

/** Founds a brand's group with the owners of its agents, or invites them into it. */
export default class CreatingAgentGroup extends MemberPicker<
  object,
  { paging: Paging<AgentRelationRecord> }
> {
  protected title = '选择代理企业'
  /** The ids of those who are in the group already. */
  protected members: string[] = []

  private pager: Pager<AgentRelationRecord> = new Pager(
    async (page, isFirst) => {
      if (isFirst && !(await this.loadMembers())) return null
      const loaded = await this.fetchPage(page)
      if (loaded && isFirst) this.update({ chosen: new Set() })
      return loaded
    },
    paging => this.setState({ paging, entries: paging.items.map(candidateOf) }),
  )

  state = { ...pickerState, paging: this.pager.paging }

  componentDidMount() {
    this.update({ status: 'content' })
    this.pager.refresh()
  }

  /** Answers whether the members are known. */
  protected async loadMembers(): Promise<boolean> {
    const members = this.group ? dataOrToast(await groupPayApi.HuanXinImGroupMembers(this.group.groupId)) : []
    this.members = members ?? this.members
    return members !== null
  }

  protected async fetchPage(pageIndex: number): Promise<Loaded<AgentRelationRecord> | null> {
    const storeCode = d.user?.merchantCode
    if (!storeCode) return { rows: [], last: true }
    return loadedOf(
      await productAgentStorePage({ pageIndex, pageLimit: 10, storeCode, statuses: `[${AGENCY_ACCEPTED}]` }),
    )
  }

  protected canChoose({ userId }: Candidate) {
    return !this.members.includes(userId)
  }

  protected get invitation(): Invitation {
    const group = { type: ImGroupType.agents, merchantCode: d.user?.merchantCode ?? undefined }
    return { form: 'agents', nobodyChosen: '请选择需要邀请的代理商', invited: '邀请成功', group }
  }

  private renderRow = (record: AgentRelationRecord) => {
    const entry = candidateOf(record)
    const onPress = () => (this.canChoose(entry) ? this.toggle(entry) : toast('群内已有该成员，无法选择'))
    return <AgentRelationRow record={record} mark={this.markOf(entry)} onPress={onPress} />
  }

  renderContentView() {
    return this.renderPage({
      title: this.title,
      foot: (
        <MemberPickerFooter
          itemSlected
          slectedAll={this.isAllChosen}
          peopleNumber={null}
          title={this.group ? '邀请成员' : '创建群聊'}
          openSelectAll={this.toggleAll}
          createGroup={this.invite}
        />
      ),
      children: (
        <PagerList
          footerTexts={MORE_BUTTON}
          pager={this.pager}
          paging={this.state.paging}
          extraData={this.state.chosen}
          renderItem={this.renderRow}
          emptyText="努力加载完成，但列表空空如也"
        />
      ),
    })
  }
}
