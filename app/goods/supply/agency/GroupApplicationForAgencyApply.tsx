import { Page } from '../../../component/layout/Page'
import { agencyCalls } from '../../../core/calls/agency'
import { open } from '../../../core/routing/open'
import { service } from '../../../core/service'
import type { ProductAgent } from '../../../core/types/agency'
import { BaseScreen } from '../../../shell/BaseScreen'
import { type ActingParams, actingCode } from '../../acting'
import { AgencyGoodsItem } from '../../agency/AgencyGoodsItem'
import { PagedRows, pagerOf } from '../../list/PagedRows'

const { productAgentMyPage } = service(agencyCalls)

export interface AwaitingEditParams extends ActingParams {
  /** A record that names the brand. */
  data?: { store?: { code: string } }
}

function AgencyAwaitingEditItem({ data, acting }: { data: ProductAgent; acting: ActingParams }) {
  const openDetail = () =>
    open('GroupGoodsDetail', { productCode: data.productCode, permissionCode: acting.permissionCode })
  return <AgencyGoodsItem data={data} acting={acting} onOpen={openDetail} />
}

/** The sources of one brand that an agent has been accepted for, and has yet to publish. */
export default class GroupApplicationForAgencyApply extends BaseScreen<AwaitingEditParams> {
  private pager = pagerOf(
    async pageIndex => {
      const storeCode = this.params.data?.store?.code
      if (!storeCode) return null
      return productAgentMyPage({
        pageIndex,
        pageLimit: 20,
        agentCode: actingCode(this.params),
        storeCode,
        statuses: '[2]',
        productStatuses: '[1]',
        self: 0,
        sourceTypes: '["agent"]',
      })
    },
    () => this.forceUpdate(),
  )

  componentDidMount() {
    this.pager.refresh()
    for (const event of ['GroupForAgency', 'agentGoodEditeSuccess', 'productAgentAccepted'] as const)
      this.listen(event, () => this.pager.refresh())
  }

  renderContentView() {
    return (
      <Page title="货源待编辑" back={this.getBackView()} scroll={false}>
        <PagedRows
          pager={this.pager}
          emptyText="待品牌厂家通过申请后可编辑"
          renderItem={record => <AgencyAwaitingEditItem data={record} acting={this.params} />}
        />
      </Page>
    )
  }
}
