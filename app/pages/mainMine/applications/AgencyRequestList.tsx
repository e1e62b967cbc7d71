import { createRef } from 'react'
import { EmptyView } from '../../../component/states/EmptyView'
import { agencyCalls } from '../../../core/calls/agency'
import { service } from '../../../core/service'
import { AGENCY_WAITING, type ProductAgent } from '../../../core/types/agency'
import { CYList, type CYListHandle } from '../../../large_list/CYList'
import { BaseScreen } from '../../../shell/BaseScreen'
import { AgencyRequestItem } from './AgencyRequestItem'

const { productAgentPage } = service(agencyCalls)

const PAGE_SIZE = 10

/** One page of the agency applications that a brand has not decided. */
export const waitingAgencies = (
  storeCode: string | undefined,
  pageIndex: number,
  pageLimit: number,
  productCode?: string,
) =>
  productAgentPage({
    storeCode,
    productCode,
    pageIndex,
    pageLimit,
    statuses: JSON.stringify([AGENCY_WAITING]),
  })

interface Props {
  storeCode?: string
  productCode?: string
  /** A first page has been shown. */
  onLoaded?: () => void
}

/** The agency applications that wait for a brand: all, or those for one source. */
export class AgencyRequestList extends BaseScreen<object, object, Props> {
  private list = createRef<CYListHandle<ProductAgent>>()

  componentDidMount() {
    const reload = () => this.list.current?.initRequestNetworkData()
    this.listen('productAgentSuccess', reload)
    this.listen('newProductAgent', reload)
  }

  private loadPage = async (page: number) => {
    const { storeCode, productCode, onLoaded } = this.props
    const answer = await waitingAgencies(storeCode, page, PAGE_SIZE, productCode)
    if (answer.success && page === 1) onLoaded?.()
    return answer.success ? answer.data.list : null
  }

  renderContentView() {
    return (
      <CYList<ProductAgent>
        ref={this.list}
        requestNetworkData={this.loadPage}
        pageLimit={PAGE_SIZE}
        renderIndexPath={({ item }) => <AgencyRequestItem key={item.code} data={item} />}
        waterfallListRenderEmpty={() => <EmptyView noticeString="暂无代理申请" />}
      />
    )
  }
}
