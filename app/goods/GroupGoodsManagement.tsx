import { useRef } from 'react'
import { BackButton } from '../component/bars/BackButton'
import { StatusBarView } from '../component/bars/StatusBarView'
import { Page } from '../component/layout/Page'
import { LoginGate } from '../component/states/LoginGate'
import { SearchHistoryHeader } from '../component/tabs/SearchHistoryHeader'
import { type TabSelection, tabsOf } from '../component/tabs/TopTabBar'
import { TopTabs } from '../component/tabs/TopTabs'
import { colors } from '../component/theme'
import { promptForPublicTraffic } from '../core/enterpriseSettings'
import { useMount } from '../core/hooks/lifetime'
import { d } from '../core/state'
import { DotMenuButton } from '../switch/quick/DotMenuButton'
import { QuickFunctionPopup, type QuickFunctionPopupHandle } from '../switch/quick/QuickFunctionPopup'
import PageAgentGoods from './agent/PageAgentGoods'
import PageSelfGoods from './self/PageSelfGoods'

const NAMES = ['自卖商品', '代理商品']
const TABS = tabsOf(NAMES)

export interface GoodsManagementParams {
  jumpTabName?: string
  /** The tab of the agent's goods that shows first. */
  firstTab?: string
}

/** The goods that the user's enterprise sells: its own, and those of the brands whose agent it is. */
export default function GroupGoodsManagement({ jumpTabName, firstTab }: GoodsManagementParams) {
  const quick = useRef<QuickFunctionPopupHandle>(null)
  useMount(() => {
    if (d.user) promptForPublicTraffic('original')
  })

  const renderBar = ({ selected, onSelect }: TabSelection<number>) => (
    <SearchHistoryHeader
      tabs={NAMES}
      activeTab={selected}
      goToPage={onSelect}
      leftRender={() => <BackButton />}
      rightRender={() => <DotMenuButton callBack={() => quick.current?.showQuick()} />}
    />
  )

  const renderTabs = () => (
    <>
      <Page scroll={false} header={<StatusBarView />} backgroundColor={colors.surface}>
        <TopTabs
          tabs={TABS}
          first={jumpTabName && jumpTabName !== 'PageSelfGoods' ? 1 : 0}
          lazy={false}
          renderBar={renderBar}
          renderPage={tab => (tab ? <PageAgentGoods firstTab={firstTab} /> : <PageSelfGoods />)}
        />
      </Page>
      <QuickFunctionPopup ref={quick} routerType="product_manage" />
    </>
  )
  return <LoginGate view={renderTabs} />
}
