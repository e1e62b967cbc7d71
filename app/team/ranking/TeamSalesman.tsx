import { useState } from 'react'
import { View } from 'react-native'
import { DateRangeBar } from '../../component/inputs/DateRangeBar'
import { Page } from '../../component/layout/Page'
import { RecruitLayer } from '../../component/shareModule/RecruitLayer'
import { useScreen } from '../../core/hooks/useScreen'
import type { ClerkCard } from '../../core/types/card'
import type { Enterprise } from '../../core/types/enterprise'
import { PagerList } from '../../large_list/PagerList'
import { buttonFooter } from '../../large_list/PagingFooter'
import { useQueryPager } from '../../large_list/useQueryPager'
import { merchantInfo, teamStatisticsApi } from '../api'
import type { Bounds, TeamOrder } from '../calls'
import { boundsOf, NO_BOUNDS, quietSlice, sliceAt } from '../lists'
import { look } from '../look'
import type { TeamCountRecord } from '../types'
import { TeamCountRow } from './partnerRows'
import { SortToggleButton } from './SortToggleButton'

/** A business partner's card, or else an enterprise for all its partners. */
export interface TeamSalesmanParams {
  data?: ClerkCard
  merchant?: Enterprise
}

const FIRST: Bounds & { orderBy: TeamOrder } = { ...NO_BOUNDS, orderBy: 'count_desc' }

const renderPartner = (record: TeamCountRecord, index: number) => <TeamCountRow data={record} index={index} />

/** The shared partners under a business partner, or all partners of an enterprise. */
export default function TeamSalesman({ data: card, merchant }: TeamSalesmanParams) {
  const { latest } = useScreen()
  const [enterprise, setEnterprise] = useState(merchant)
  const [isRecruiting, setRecruiting] = useState(false)
  const [query, setQuery] = useState(FIRST)
  const merchantCode = card?.merchantCode ?? merchant?.code ?? ''

  const loadEnterprise = async () => {
    const answer = await latest(merchantInfo(merchantCode))
    if (answer?.success) setEnterprise(answer.data)
  }

  const loadPage = async (asked: typeof FIRST, page: number) => {
    if (card && page === 1) loadEnterprise()
    const slice = { ...asked, ...sliceAt(page), merchantCode }
    const answer = await (card
      ? teamStatisticsApi.team_count_get_its_elist({ ...slice, userCode: card.userCode, userId: card.userId })
      : teamStatisticsApi.team_count_get_page_list({ ...slice, userCode: null }))
    return quietSlice(answer, record => record.clerk)
  }
  const list = useQueryPager(query, loadPage, 'updateClerkRole')

  const renderSort = (text: string, orderBy: TeamOrder) => (
    <SortToggleButton
      text={text}
      status={orderBy === query.orderBy ? 'desc' : 'UnActive'}
      onPress={() => setQuery({ ...query, orderBy })}
    />
  )
  return (
    <>
      <Page title="旗下共享合伙人" back scroll={false}>
        <View style={look.conditions}>
          {renderSort('订单量', 'count_desc')}
          {renderSort('返佣收入', 'price_desc')}
          <View style={look.fill} />
          <DateRangeBar onChange={(start, end) => setQuery(now => ({ ...now, ...boundsOf(start, end) }))} />
        </View>
        <PagerList
          {...list}
          emptyText="你还没有任何共享合伙人，去邀请吧"
          onEmptyPress={() => setRecruiting(true)}
          footerTexts={buttonFooter('查看更多')}
          renderItem={renderPartner}
        />
      </Page>
      <RecruitLayer
        visible={isRecruiting}
        onClose={() => setRecruiting(false)}
        merchantCode={merchantCode}
        picture={enterprise?.bgUrls?.[0]}
        role={1}
      />
    </>
  )
}
