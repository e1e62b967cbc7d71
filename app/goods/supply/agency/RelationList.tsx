import { agencyCalls } from '../../../core/calls/agency'
import { service } from '../../../core/service'
import { d } from '../../../core/state'
import { toast } from '../../../core/toast'
import type { ProductAgent } from '../../../core/types/agency'
import type { Enterprise } from '../../../core/types/enterprise'
import { BaseScreen } from '../../../shell/BaseScreen'
import { PagedRows, pagerOf } from '../../list/PagedRows'
import { rowMenu } from '../../row/RowMenu'
import { AgencyApplyItem } from './AgencyApplyItem'

const { productAgentStorePage, productAgentBrandPage } = service(agencyCalls)

const RELOAD_EVENTS = [
  'GroupForAgency',
  'productAgentSuccess',
  'productAgentAccepted',
  'productAgentRejectedAll',
] as const

interface Props {
  /** Which of an enterprise's partners are listed. */
  of: 'agents' | 'brands'
  /** The user's own enterprise by default. */
  merchantData?: Partial<Enterprise>
}

/** The accepted agents of a brand, or the brands that have accepted an agent. */
export class RelationList extends BaseScreen<object, { openMenu: string | null }, Props> {
  state = { openMenu: null as string | null }
  private pager = pagerOf(
    pageIndex => this.loadPage(pageIndex),
    () => this.setState({ openMenu: null }),
  )

  componentDidMount() {
    this.pager.refresh()
    for (const event of RELOAD_EVENTS) this.listen(event, () => this.pager.refresh())
  }

  private async loadPage(pageIndex: number) {
    const code = this.props.merchantData?.code || d.user?.merchantCode
    const page = { pageIndex, pageLimit: 10, statuses: '[2]' }
    const answer = await (this.props.of === 'agents'
      ? productAgentStorePage({ ...page, storeCode: code })
      : productAgentBrandPage({ ...page, agentCode: code }))
    if (!answer.success) toast('获取分类列表失败！')
    return answer
  }

  private renderRow = (record: ProductAgent) => (
    <AgencyApplyItem
      data={record}
      state={this.props.of === 'agents' ? 'Agent' : 'ApplyList'}
      merchantData={this.props.merchantData}
      menu={rowMenu(record.code, this.state.openMenu, openMenu => this.setState({ openMenu }))}
    />
  )

  renderContentView() {
    return <PagedRows pager={this.pager} renderItem={this.renderRow} />
  }
}
