import { useRef, useState } from 'react'
import { Page } from '../../../component/layout/Page'
import { isLost } from '../../../core/answer'
import { useListen } from '../../../core/hooks/lifetime'
import { useScreen } from '../../../core/hooks/useScreen'
import { openView } from '../../../core/routing/open'
import { d } from '../../../core/state'
import { PagerList } from '../../../large_list/PagerList'
import { RULED_FOOTER } from '../../../large_list/PagingFooter'
import { quietPage } from '../../../large_list/paging'
import { usePager } from '../../../large_list/usePager'
import { EMPTY_LIST } from '../../lists'
import { ClientFilterHeader } from '../../partner/ClientFilterHeader'
import { personalTeamApi } from '../api'
import type { RelatedEnterprise } from '../types'
import { EnterpriseTagBar, useEnterpriseTags } from './EnterpriseTagBar'
import { InviteCustomerEmptyView } from './InviteCustomerEmptyView'
import { RelatedEnterpriseCard } from './RelatedEnterpriseCard'

const ALL = { tagCode: undefined as string | undefined, searchKey: null as string | null }

const renderEnterprise = (row: RelatedEnterprise) => (
  <RelatedEnterpriseCard
    data={row}
    status="客户管理"
    onPress={enterprise => openView('Clients', { ...enterprise, status: '客户管理' })}
  />
)

/** The enterprises in which the user is a partner. */
export default function RelateEnterpriseList({ showLeftView }: { showLeftView?: boolean }) {
  const { latest } = useScreen()
  const query = useRef(ALL)
  const { tags, load: loadTags } = useEnterpriseTags()
  const [hasNoCustomers, setHasNoCustomers] = useState(false)
  const { pager, paging } = usePager(async (pageIndex, isFirst, isAsked) => {
    const asked = { ...query.current, userCode: d.user?.code ?? '', pageIndex, pageLimit: 10 }
    const answer = await latest(personalTeamApi.getRelatedCompany(asked))
    if (!answer) return null
    const page = quietPage(answer)
    if (isFirst && (page || isAsked)) {
      // After a lost answer nobody knows whether he has customers.
      const isEmpty = page ? !(page.rows.length || asked.tagCode || asked.searchKey) : !isLost(answer)
      // The search field and the tags unmount together with the list, and start empty again.
      if (isEmpty) query.current = ALL
      setHasNoCustomers(isEmpty)
    }
    return page
  })
  const refresh = () => {
    loadTags()
    return pager.refresh()
  }
  useListen('onLoginSuccess', refresh)

  const change = (part: Partial<typeof ALL>) => {
    query.current = { ...query.current, ...part }
    pager.refresh(true)
  }

  return (
    <Page title="个人客户管理" back={showLeftView} scroll={false}>
      {hasNoCustomers ? (
        <InviteCustomerEmptyView onApply={() => openView('MerchantClerkSearch')} />
      ) : (
        <>
          <ClientFilterHeader placeholder="搜索企业关键字" onSearch={searchKey => change({ searchKey })} />
          <EnterpriseTagBar tags={tags} onSelect={({ tagCode }) => change({ tagCode })} />
          <PagerList
            pager={pager}
            paging={paging}
            emptyText={EMPTY_LIST}
            footerTexts={RULED_FOOTER}
            onRefresh={refresh}
            renderItem={renderEnterprise}
          />
        </>
      )}
    </Page>
  )
}
