import { Page } from '../../../component/layout/Page'
import { agencyCalls } from '../../../core/calls/agency'
import { useListen } from '../../../core/hooks/lifetime'
import { openView } from '../../../core/routing/open'
import { service } from '../../../core/service'
import type { ProductAgent } from '../../../core/types/agency'
import { AGENCY_NOTICES } from '../../../core/types/pushes'
import { type ActingParams, actingCode } from '../../acting'
import { AgencyGoodsItem } from '../../agency/AgencyGoodsItem'
import { PagedRows, usePages } from '../../list/PagedRows'

const { productAgentMyPage } = service(agencyCalls)

export interface AwaitingEditParams extends ActingParams {
  /** A record that names the brand. */
  data?: { store?: { code: string } }
}

function AgencyAwaitingEditItem({ data, acting }: { data: ProductAgent; acting: ActingParams }) {
  const openDetail = () =>
    openView('GroupGoodsDetail', { productCode: data.productCode, permissionCode: acting.permissionCode })
  return <AgencyGoodsItem data={data} acting={acting} onOpen={openDetail} />
}

const RELOAD_EVENTS = ['GroupForAgency', 'agentGoodEditeSuccess'] as const

/** The sources of one brand that an agent has been accepted for, and has yet to publish. */
export default function GroupApplicationForAgencyApply(params: AwaitingEditParams) {
  const storeCode = params.data?.store?.code
  const pages = usePages(async pageIndex =>
    storeCode
      ? productAgentMyPage({
          pageIndex,
          pageLimit: 20,
          agentCode: actingCode(params),
          storeCode,
          statuses: '[2]',
          productStatuses: '[1]',
          self: 0,
          sourceTypes: '["agent"]',
        })
      : null,
  )
  useListen(RELOAD_EVENTS, () => pages.pager.renew())
  useListen(AGENCY_NOTICES, () => pages.pager.follow())
  return (
    <Page title="货源待编辑" back scroll={false}>
      <PagedRows
        {...pages}
        emptyText="待品牌厂家通过申请后可编辑"
        renderItem={record => <AgencyAwaitingEditItem data={record} acting={params} />}
      />
    </Page>
  )
}
