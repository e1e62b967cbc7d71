import { Page } from '../../../component/layout/Page'
import { tabsOf } from '../../../component/tabs/TopTabBar'
import { TopTabs } from '../../../component/tabs/TopTabs'
import { openView } from '../../../core/routing/open'
import { BottomButtons } from '../../list/BottomButtons'
import AgencyManagement from './AgencyManagement'
import { RelationList } from './RelationList'

const TABS = tabsOf(['我的品牌厂家', '我的代理商'])

/** The partners of the user's enterprise: the brands that it sells for, and the agents that sell for it. */
export default function MerchantsChannelCooperator({ jumpTabIndex }: { jumpTabIndex?: number }) {
  const applications = {
    label: '我的代理申请',
    isSecondary: true,
    onPress: () => openView('GroupApplicationForAgency'),
  }
  const brands = (
    <Page scroll={false} foot={<BottomButtons buttons={[applications]} />}>
      <RelationList of="brands" />
    </Page>
  )
  return (
    <Page title="代理管理" back scroll={false}>
      <TopTabs
        tabs={TABS}
        first={jumpTabIndex === 1 ? 1 : 0}
        renderPage={tab => (tab ? <AgencyManagement /> : brands)}
      />
    </Page>
  )
}
