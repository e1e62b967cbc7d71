import { Page } from '../../../component/layout/Page'
import { tabsOf } from '../../../component/tabs/TopTabBar'
import { TopTabs } from '../../../component/tabs/TopTabs'
import { BaseScreen } from '../../../shell/BaseScreen'
import { BottomButtons } from '../../list/BottomButtons'
import AgencyManagement from './AgencyManagement'
import { RelationList } from './RelationList'

const TABS = tabsOf(['我的品牌厂家', '我的代理商'])

/** The partners of the user's enterprise: the brands that it sells for, and the agents that sell for it. */
export default class MerchantsChannelCooperator extends BaseScreen<{ jumpTabIndex?: number }> {
  private renderBrands() {
    const applications = {
      label: '我的代理申请',
      isSecondary: true,
      onPress: () => this.openView('GroupApplicationForAgency'),
    }
    return (
      <Page scroll={false} foot={<BottomButtons buttons={[applications]} />}>
        <RelationList of="brands" />
      </Page>
    )
  }

  renderContentView() {
    return (
      <Page title="代理管理" back={this.getBackView()} scroll={false}>
        <TopTabs
          tabs={TABS}
          first={this.params.jumpTabIndex === 1 ? 1 : 0}
          renderPage={tab => (tab ? <AgencyManagement /> : this.renderBrands())}
        />
      </Page>
    )
  }
}
