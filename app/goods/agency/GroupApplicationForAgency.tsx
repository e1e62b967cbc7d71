import { Page } from '../../component/layout/Page'
import { agencyCalls } from '../../core/calls/agency'
import { service } from '../../core/service'
import { BaseScreen } from '../../shell/BaseScreen'
import { type ActingParams, actingCode } from '../acting'
import { PagedRows, pagerOf } from '../list/PagedRows'
import { AgencyShopItem } from './AgencyShopItem'

const { productAgentShopPage } = service(agencyCalls)

/** The brands to which the acting enterprise has applied. */
export default class GroupApplicationForAgency extends BaseScreen<ActingParams> {
  private pager = pagerOf(
    pageIndex => productAgentShopPage({ pageIndex, pageLimit: 10, agentCode: actingCode(this.params) }),
    () => this.forceUpdate(),
  )

  componentDidMount() {
    this.pager.refresh()
    this.listen('GroupForAgency', () => this.pager.refresh())
    this.listen('agentGoodEditeSuccess', () => this.pager.refresh())
  }

  renderContentView() {
    return (
      <Page title="代理申请" back={this.getBackView()} scroll={false}>
        <PagedRows pager={this.pager} renderItem={shop => <AgencyShopItem data={shop} {...this.params} />} />
      </Page>
    )
  }
}
