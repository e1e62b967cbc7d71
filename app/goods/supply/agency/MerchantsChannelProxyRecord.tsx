import { Page } from '../../../component/layout/Page'
import { agencyCalls } from '../../../core/calls/agency'
import { useListen } from '../../../core/hooks/lifetime'
import { openView } from '../../../core/routing/open'
import { service } from '../../../core/service'
import type { ProductAgent } from '../../../core/types/agency'
import { AgencyGoodsItem } from '../../agency/AgencyGoodsItem'
import { BottomButtons } from '../../list/BottomButtons'
import { PagedRows, usePages } from '../../list/PagedRows'

const { productAgentPage } = service(agencyCalls)

/** All records of one agent, as its brand sees them. */
export default function MerchantsChannelProxyRecord({ data }: { data: ProductAgent }) {
  const { agentCode, storeCode } = data
  const pages = usePages(pageIndex => productAgentPage({ pageIndex, pageLimit: 10, agentCode, storeCode }))
  useListen('productAgentSuccess', () => pages.pager.renew())
  const decide = { label: '代理申请管理', onPress: () => openView('AgencyApplyManage', { agentCode }) }
  return (
    <Page title="代理记录" back scroll={false} foot={<BottomButtons buttons={[decide]} />}>
      <PagedRows {...pages} renderItem={record => <AgencyGoodsItem data={record} />} />
    </Page>
  )
}
