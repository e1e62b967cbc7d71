import { useState } from 'react'
import { Page } from '../../component/layout/Page'
import { tabsOf } from '../../component/tabs/TopTabBar'
import { TopTabs } from '../../component/tabs/TopTabs'
import { agencyCalls } from '../../core/calls/agency'
import { useListen } from '../../core/hooks/lifetime'
import { service } from '../../core/service'
import { AGENCY_NOTICES } from '../../core/types/pushes'
import { type ActingParams, actingCode } from '../acting'
import { PagedRows, usePages } from '../list/PagedRows'
import { AgencyGoodsItem } from './AgencyGoodsItem'
import { AgencyShopItem } from './AgencyShopItem'

const { productAgentShopPage, productAgentMyPage } = service(agencyCalls)

const TABS = tabsOf(['品牌厂家', '申请记录'])
const RELOAD_EVENTS = ['GroupForAgency', 'agentGoodEditeSuccess'] as const

/** The brands to which the acting enterprise has applied, and its applications in every state. */
export default function GroupApplicationForAgency(params: ActingParams) {
  const [query] = useState(() => ({ pageLimit: 10, agentCode: actingCode(params) }))
  const shops = usePages(pageIndex => productAgentShopPage({ ...query, pageIndex }))
  const records = usePages(pageIndex => productAgentMyPage({ ...query, pageIndex, withPublished: 1 }))
  useListen(RELOAD_EVENTS, () => {
    shops.pager.renew()
    records.pager.renew()
  })
  useListen(AGENCY_NOTICES, () => {
    shops.pager.follow()
    records.pager.follow()
  })
  // Both tabs tell of the same applications, and a delegate gets no notices: a pull in one renews the other too.
  return (
    <Page title="代理申请" back scroll={false}>
      <TopTabs
        tabs={TABS}
        renderPage={tab =>
          tab ? (
            <PagedRows
              {...records}
              onPull={() => shops.pager.follow()}
              renderItem={one => <AgencyGoodsItem data={one} acting={params} />}
            />
          ) : (
            <PagedRows
              {...shops}
              onPull={() => records.pager.follow()}
              renderItem={shop => <AgencyShopItem data={shop} {...params} />}
            />
          )
        }
      />
    </Page>
  )
}
