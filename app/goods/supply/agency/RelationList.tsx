import { agencyCalls } from '../../../core/calls/agency'
import { useListen } from '../../../core/hooks/lifetime'
import { service } from '../../../core/service'
import { d } from '../../../core/state'
import type { Enterprise } from '../../../core/types/enterprise'
import { AGENCY_NOTICES } from '../../../core/types/pushes'
import { NoPage } from '../../../large_list/paging'
import { PagedRows, usePages } from '../../list/PagedRows'
import { useRowState } from '../../list/useRowState'
import { rowMenu } from '../../row/RowMenu'
import { AgencyApplyItem } from './AgencyApplyItem'

const { productAgentStorePage, productAgentBrandPage } = service(agencyCalls)

const RELOAD_EVENTS = ['GroupForAgency', 'productAgentSuccess'] as const

interface Props {
  /** The partners that are listed. */
  of: 'agents' | 'brands'
  /** The user's own enterprise by default. */
  merchantData?: Partial<Enterprise>
}

/** The accepted agents of a brand, or the brands that have accepted an agent. */
export function RelationList({ of, merchantData }: Props) {
  const pages = usePages(async pageIndex => {
    const code = merchantData?.code || d.user?.merchantCode
    const page = { pageIndex, pageLimit: 10, statuses: '[2]' }
    const answer = await (of === 'agents'
      ? productAgentStorePage({ ...page, storeCode: code })
      : productAgentBrandPage({ ...page, agentCode: code }))
    if (!answer.success) throw new NoPage('获取分类列表失败！')
    return answer
  })
  const [openMenu, setOpenMenu] = useRowState<string | null>(pages.paging, null)
  useListen(RELOAD_EVENTS, () => pages.pager.renew())
  useListen(AGENCY_NOTICES, () => pages.pager.follow())
  return (
    <PagedRows
      {...pages}
      renderItem={record => (
        <AgencyApplyItem
          data={record}
          state={of === 'agents' ? 'Agent' : 'ApplyList'}
          merchantData={merchantData}
          menu={rowMenu(record.code, openMenu, setOpenMenu)}
        />
      )}
    />
  )
}
