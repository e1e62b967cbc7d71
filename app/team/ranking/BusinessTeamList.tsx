import { Page } from '../../component/layout/Page'
import { d } from '../../core/state'
import { BUSINESS_PARTNER } from '../../core/types/card'
import { PagerList } from '../../large_list/PagerList'
import { buttonFooter } from '../../large_list/PagingFooter'
import { useQueryPager } from '../../large_list/useQueryPager'
import { teamStatisticsApi } from '../api'
import { HelpButton } from '../HelpButton'
import { EMPTY_LIST, quietSlice, sliceAt } from '../lists'
import { roleName } from '../roles'
import type { TeamCountRecord } from '../types'
import { openMember, yuanOrZero } from './partnerRows'
import { RankedRow } from './RankedRow'

const isMember = ({ clerk }: TeamCountRecord) =>
  clerk?.status === 1 && clerk.merchantCode && clerk.merchantCode !== 'temporary'

const loadPage = async (_: null, page: number) => {
  const user = { userId: d.user?.id ?? '', userCode: d.user?.code ?? '' }
  return quietSlice(
    await teamStatisticsApi.team_count_get_page_list_by_userId({ ...sliceAt(page), ...user }),
    isMember,
  )
}

const renderMember = (record: TeamCountRecord) => {
  const { clerk, employees = 0, orderCount = 0, bonusSum } = record
  const people = clerk?.role === BUSINESS_PARTNER ? `（旗下共享合伙人：${employees}人）` : ''
  return (
    <RankedRow
      headimg={clerk?.headimg}
      name={clerk?.name}
      notes={[roleName(clerk?.role ?? 0, '企业管理') + people, clerk?.merchantName]}
      facts={[`累计本月销售：${orderCount}单`, `累计本月收益：${yuanOrZero(bonusSum)}元`]}
      onPress={() => openMember(record)}
    />
  )
}

/** The user's own cards and those under them, with this month's figures. */
export default function BusinessTeamList() {
  const list = useQueryPager(null, loadPage, 'updateClerkRole')
  return (
    <Page title="业务团队管理" back right={<HelpButton />} scroll={false}>
      <PagerList
        {...list}
        emptyText={EMPTY_LIST}
        footerTexts={buttonFooter('查看更多')}
        renderItem={renderMember}
      />
    </Page>
  )
}
