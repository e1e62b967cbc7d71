import { Page } from '../../component/layout/Page'
import { tabsOf } from '../../component/tabs/TopTabBar'
import { TopTabs } from '../../component/tabs/TopTabs'
import { agencyCalls } from '../../core/calls/agency'
import { service } from '../../core/service'
import { BaseScreen } from '../../shell/BaseScreen'
import { type ActingParams, actingCode } from '../acting'
import { PagedRows, pagerOf } from '../list/PagedRows'
import { AgencyGoodsItem } from './AgencyGoodsItem'
import { AgencyShopItem } from './AgencyShopItem'

const { productAgentShopPage, productAgentMyPage } = service(agencyCalls)

const TABS = tabsOf(['品牌厂家', '申请记录'])
const RELOAD_EVENTS = [
  'GroupForAgency',
  'agentGoodEditeSuccess',
  'productAgentAccepted',
  'productAgentRejectedAll',
] as const

/** The brands to which the acting enterprise has applied, and its applications in every state. */
export default class GroupApplicationForAgency extends BaseScreen<ActingParams> {
  private query = { pageLimit: 10, agentCode: actingCode(this.params) }
  private shops = pagerOf(
    pageIndex => productAgentShopPage({ ...this.query, pageIndex }),
    () => this.forceUpdate(),
  )
  private records = pagerOf(
    pageIndex => productAgentMyPage({ ...this.query, pageIndex, withPublished: 1 }),
    () => this.forceUpdate(),
  )

  componentDidMount() {
    this.reload()
    for (const event of RELOAD_EVENTS) this.listen(event, this.reload)
  }

  private reload = () => {
    this.shops.refresh()
    this.records.refresh()
  }

  renderContentView() {
    return (
      <Page title="代理申请" back={this.getBackView()} scroll={false}>
        <TopTabs
          tabs={TABS}
          renderPage={tab =>
            tab ? (
              <PagedRows
                pager={this.records}
                renderItem={one => <AgencyGoodsItem data={one} acting={this.params} />}
              />
            ) : (
              <PagedRows
                pager={this.shops}
                renderItem={shop => <AgencyShopItem data={shop} {...this.params} />}
              />
            )
          }
        />
      </Page>
    )
  }
}
