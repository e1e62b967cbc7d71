import { Page } from '../../../component/layout/Page'
import { agencyCalls } from '../../../core/calls/agency'
import { service } from '../../../core/service'
import type { ProductAgent } from '../../../core/types/agency'
import { BaseScreen } from '../../../shell/BaseScreen'
import { AgencyGoodsItem } from '../../agency/AgencyGoodsItem'
import { BottomButtons } from '../../list/BottomButtons'
import { PagedRows, pagerOf } from '../../list/PagedRows'

const { productAgentPage } = service(agencyCalls)

/** All records of one agent, as its brand sees them. */
export default class MerchantsChannelProxyRecord extends BaseScreen<{ data: ProductAgent }> {
  private record = this.params.data!
  private pager = pagerOf(
    pageIndex =>
      productAgentPage({
        pageIndex,
        pageLimit: 10,
        agentCode: this.record.agentCode,
        storeCode: this.record.storeCode,
      }),
    () => this.forceUpdate(),
  )

  componentDidMount() {
    this.pager.refresh()
    this.listen('productAgentSuccess', () => this.pager.refresh())
  }

  renderContentView() {
    const { agentCode } = this.record
    const decide = { label: '代理申请管理', onPress: () => this.openView('AgencyApplyManage', { agentCode }) }
    return (
      <Page
        title="代理记录"
        back={this.getBackView()}
        scroll={false}
        foot={<BottomButtons buttons={[decide]} />}
      >
        <PagedRows pager={this.pager} renderItem={record => <AgencyGoodsItem data={record} />} />
      </Page>
    )
  }
}
