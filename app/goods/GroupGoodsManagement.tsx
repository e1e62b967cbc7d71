import { createRef } from 'react'
import { StatusBarView } from '../component/bars/StatusBarView'
import { Page } from '../component/layout/Page'
import { LoginGate } from '../component/states/LoginGate'
import { SearchHistoryHeader } from '../component/tabs/SearchHistoryHeader'
import { type TabSelection, tabsOf } from '../component/tabs/TopTabBar'
import { TopTabs } from '../component/tabs/TopTabs'
import { colors } from '../component/theme'
import { promptForPublicTraffic } from '../core/enterpriseSettings'
import { d } from '../core/state'
import { BaseScreen } from '../shell/BaseScreen'
import { DotMenuButton } from '../switch/quick/DotMenuButton'
import { QuickFunctionPopup, type QuickFunctionPopupHandle } from '../switch/quick/QuickFunctionPopup'
import PageAgentGoods from './agent/PageAgentGoods'
import PageSelfGoods from './self/PageSelfGoods'

const NAMES = ['自卖商品', '代理商品']
const TABS = tabsOf(NAMES)

/** The goods that the user's enterprise sells: its own, and those of the brands whose agent it is. */
export default class GroupGoodsManagement extends BaseScreen<{ jumpTabName?: string }> {
  private quick = createRef<QuickFunctionPopupHandle>()

  componentDidMount() {
    if (d.user) promptForPublicTraffic('original')
  }

  private renderBar = ({ selected, onSelect }: TabSelection<number>) => (
    <SearchHistoryHeader
      tabs={NAMES}
      activeTab={selected}
      goToPage={onSelect}
      leftRender={() => this.getBackView()}
      rightRender={() => <DotMenuButton callBack={() => this.quick.current?.showQuick()} />}
    />
  )

  private renderTabs = () => {
    const { jumpTabName } = this.params
    return (
      <>
        <Page scroll={false} header={<StatusBarView />} backgroundColor={colors.surface}>
          <TopTabs
            tabs={TABS}
            first={jumpTabName && jumpTabName !== 'PageSelfGoods' ? 1 : 0}
            lazy={false}
            renderBar={this.renderBar}
            renderPage={tab => (tab ? <PageAgentGoods /> : <PageSelfGoods />)}
          />
        </Page>
        <QuickFunctionPopup ref={this.quick} routerType="product_manage" />
      </>
    )
  }

  renderContentView() {
    return <LoginGate view={this.renderTabs} />
  }
}
