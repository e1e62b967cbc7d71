import { useRef } from 'react'
import { Page } from '../../component/layout/Page'
import { useLoading } from '../../core/hooks/useLoading'
import { PagerList } from '../../large_list/PagerList'
import { RULED_FOOTER } from '../../large_list/PagingFooter'
import { quietPage } from '../../large_list/paging'
import { usePager } from '../../large_list/usePager'
import { teamManageApi } from '../api'
import { EMPTY_LIST, NO_DAYS, ownStoreCode } from '../lists'
import type { PartnerCustomer } from '../types'
import { ClientFilterHeader } from './ClientFilterHeader'
import { CustomerCard } from './CustomerCard'

export interface ClientListParams {
  /** The partner's user code. */
  code: string
  /** Each customer has a button that binds or releases him. */
  isShowButton?: boolean
  /** The enterprise, where it is not the user's own. */
  storeCode?: string
}

const FIRST = { ...NO_DAYS, searchKey: null as string | null, pageLimit: 10 }
const RELOADED_PAGE = 8

/** The customers of one partner, and whether they are bound to him. */
export default function ClientListByCopartner({
  code: userCode,
  isShowButton,
  storeCode = ownStoreCode(),
}: ClientListParams) {
  const query = useRef(FIRST)
  const { status, during } = useLoading()
  const { pager, paging } = usePager(async pageIndex =>
    quietPage(await teamManageApi.getClientsByPartner({ storeCode, userCode, ...query.current, pageIndex })),
  )

  const reload = (change: Partial<typeof FIRST> = {}, clear = true) => {
    query.current = { ...query.current, pageLimit: RELOADED_PAGE, ...change }
    return pager.refresh(clear)
  }

  const toggle = async ({ code: customerCode, isBind }: PartnerCustomer) => {
    const { success } = await during(
      isBind === 0
        ? teamManageApi.UpdateBindCustomerRelation({ storeCode, partnerCode: userCode, customerCode })
        : teamManageApi.UpdateUnBindCustomerRelation({ storeCode, customerCode }),
    )
    if (success) reload()
  }

  return (
    <Page title="客户关系" back status={status} scroll={false}>
      <ClientFilterHeader
        placeholder="搜索客户关键字"
        onSearch={searchKey => reload({ searchKey })}
        onClear={() => reload({ searchKey: null, pageLimit: query.current.pageLimit })}
        onDays={reload}
      />
      <PagerList
        pager={pager}
        paging={paging}
        emptyText={EMPTY_LIST}
        footerTexts={RULED_FOOTER}
        onRefresh={() => reload({}, false)}
        renderItem={customer => <CustomerCard data={customer} onToggle={isShowButton ? toggle : undefined} />}
      />
    </Page>
  )
}
