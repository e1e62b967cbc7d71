import { createRef } from 'react'
import { EmptyView } from '../component/states/EmptyView'
import { agencyCalls } from '../core/calls/agency'
import { emit } from '../core/events'
import { service } from '../core/service'
import { AGENCY_WAITING, type ProductAgent } from '../core/types/agency'
import { CYList } from '../large_list/CYList'
import { BaseScreen } from '../shell/BaseScreen'
import { AgencyRequestItem } from './AgencyRequestItem'

const { productAgentPage } = service(agencyCalls)

const PAGE_SIZE = 10

/** One page of the agency applications that a brand has not decided. */
export const waitingAgencies = (storeCode: string | undefined, pageIndex: number, pageLimit: number) =>
  productAgentPage({ storeCode, pageIndex, pageLimit, statuses: JSON.stringify([AGENCY_WAITING]) })

/** The agency applications that wait for a brand. */
export class AgencyRequestList extends BaseScreen<object, object, { storeCode?: string }> {
  private list = createRef<CYList<ProductAgent>>()

  componentDidMount() {
    const reload = () => this.list.current?.initRequestNetworkData()
    this.listen('ProductSourceApply', () => emit('productAgentSuccess'))
    this.listen('productAgentSuccess', reload)
    this.listen('newProductAgent', reload)
  }

  private loadPage = async (page: number) => {
    const answer = await waitingAgencies(this.props.storeCode, page, PAGE_SIZE)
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
