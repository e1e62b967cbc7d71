import { useCallback, useRef } from 'react'
import { EmptyView } from '../../../component/states/EmptyView'
import { agencyCalls } from '../../../core/calls/agency'
import { useListen } from '../../../core/hooks/lifetime'
import { useLatest } from '../../../core/hooks/useLatest'
import { service } from '../../../core/service'
import { AGENCY_WAITING, type ProductAgent } from '../../../core/types/agency'
import { AGENCY_NOTICES } from '../../../core/types/pushes'
import { CYList, type CYListHandle } from '../../../large_list/CYList'
import { AgencyRequestItem } from './AgencyRequestItem'

const { productAgentPage } = service(agencyCalls)

const RELOAD_EVENTS = [...AGENCY_NOTICES, 'productAgentSuccess'] as const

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
  /** Runs whenever the first page has arrived. */
  onLoaded?: () => void
}

/** The agency applications that wait for a brand: all, or those for one source. */
export function AgencyRequestList({ storeCode, productCode, onLoaded }: Props) {
  const list = useRef<CYListHandle<ProductAgent>>(null)
  const reload = () => list.current?.reload()
  useListen(RELOAD_EVENTS, reload)

  const loaded = useLatest(onLoaded)
  const loadPage = useCallback(
    async (page: number, limit: number) => {
      const answer = await waitingAgencies(storeCode, page, limit, productCode)
      if (answer.success && page === 1) loaded.current?.()
      return answer.success ? answer.data.list : null
    },
    [storeCode, productCode],
  )

  return (
    <CYList<ProductAgent>
      ref={list}
      requestNetworkData={loadPage}
      pageLimit={10}
      renderIndexPath={({ item }) => <AgencyRequestItem key={item.code} data={item} />}
      waterfallListRenderEmpty={() => <EmptyView noticeString="暂无代理申请" />}
    />
  )
}
