import { BarButton } from '../../component/bars/BarButton'
import { Page } from '../../component/layout/Page'
import { agencyCalls } from '../../core/calls/agency'
import { emit } from '../../core/events'
import { service } from '../../core/service'
import { d } from '../../core/state'
import { toast } from '../../core/toast'
import { AGENCY_ACCEPTED, type AgencyDecision, type ProductAgent } from '../../core/types/agency'
import { AlertDialog } from '../../core/utils/alerts'
import { toggledIn } from '../../core/utils/lists'
import { BaseScreen } from '../../shell/BaseScreen'
import { PagedRows, pagerOf } from '../list/PagedRows'
import { SelectAllBar } from '../list/SelectAllBar'
import { AgencyApplyManageItem, DecisionButtons } from './AgencyApplyManageItem'

const { productAgentPage, productAgentSetStatus } = service(agencyCalls)

interface State {
  bIsEdit: boolean
  /** Codes of the ticked applications. */
  selected: string[]
  isBusy: boolean
}

const questionOf = (status: AgencyDecision) => (status === AGENCY_ACCEPTED ? '是否接受代理' : '是否拒绝代理')

/** A brand decides the waiting applications of one agent, singly or several at once. */
export default class AgencyApplyManage extends BaseScreen<{ agentCode?: string }, State> {
  state: State = { bIsEdit: false, selected: [], isBusy: false }
  private pager = pagerOf(
    async pageIndex =>
      d.user &&
      productAgentPage({
        pageIndex,
        pageLimit: 10,
        agentCode: this.params.agentCode,
        storeCode: d.user.merchantCode,
        statuses: '[1]',
        productStatuses: '[1,2]',
      }),
    () => this.setState({ selected: [] }),
    0,
  )

  componentDidMount() {
    this.pager.refresh()
  }

  private get codes() {
    return this.pager.paging.items.map(({ code }) => code)
  }

  private get isAllSelected() {
    const { codes } = this
    return codes.length > 0 && codes.every(code => this.state.selected.includes(code))
  }

  private toggleEdit = () => this.setState(({ bIsEdit }) => ({ bIsEdit: !bIsEdit, selected: [] }))
  private toggleAll = () => this.setState({ selected: this.isAllSelected ? [] : this.codes })

  private toggle(code: string) {
    this.setState(({ selected }) => ({
      selected: toggledIn(selected, code),
    }))
  }

  private async send(
    status: AgencyDecision,
    which: { productAgentCode?: string; productAgentCodes?: string },
  ) {
    this.setState({ isBusy: true })
    const { success, message } = await productAgentSetStatus({ ...which, status })
    this.setState({ isBusy: false })
    const action = status === AGENCY_ACCEPTED ? '新增代理' : '拒绝代理'
    if (!success) return toast(`${action}失败，${message}`)
    toast(`${action}成功`)
    emit('productAgentSuccess')
    this.pager.refresh()
  }

  private decideSelected = (status: AgencyDecision) => {
    const codes = this.codes.filter(code => this.state.selected.includes(code))
    if (!codes.length) return toast('请选择代理')
    AlertDialog('提示', `${questionOf(status)}(${codes.length})`, () =>
      this.send(status, { productAgentCodes: JSON.stringify(codes) }),
    )
  }

  private renderRow = (application: ProductAgent) => (
    <AgencyApplyManageItem
      data={application}
      isEditing={this.state.bIsEdit}
      isSelected={this.state.selected.includes(application.code)}
      onToggle={() => this.toggle(application.code)}
      onDecide={status =>
        AlertDialog('提示', questionOf(status), () =>
          this.send(status, { productAgentCode: application.code }),
        )
      }
    />
  )

  renderContentView() {
    const { bIsEdit, isBusy } = this.state
    return (
      <Page
        title="代理申请管理"
        back={this.getBackView()}
        right={
          <BarButton guard={0} onPress={this.toggleEdit}>
            {bIsEdit ? '完成' : '编辑'}
          </BarButton>
        }
        status={isBusy ? 'loading' : 'content'}
        scroll={false}
        foot={
          bIsEdit && (
            <SelectAllBar isAll={this.isAllSelected} onToggle={this.toggleAll}>
              <DecisionButtons onDecide={this.decideSelected} />
            </SelectAllBar>
          )
        }
      >
        <PagedRows pager={this.pager} renderItem={this.renderRow} />
      </Page>
    )
  }
}
