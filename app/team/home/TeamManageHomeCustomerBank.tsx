import { useState } from 'react'
import { pageMargin } from '../../component/theme'
import { useScreen } from '../../core/hooks/useScreen'
import { openView } from '../../core/routing/open'
import { UNKNOWN } from '../../core/utils/money'
import { PagerList } from '../../large_list/PagerList'
import { buttonFooter } from '../../large_list/PagingFooter'
import { quietPage } from '../../large_list/paging'
import { useQueryPager } from '../../large_list/useQueryPager'
import { teamStatisticsApi } from '../api'
import type { Bounds } from '../calls'
import { EMPTY_LIST, NO_BOUNDS, ownStoreCode } from '../lists'
import { yuanOrZero } from '../ranking/partnerRows'
import { medalPlace } from '../ranking/RankBadge'
import { RankedRow } from '../ranking/RankedRow'
import type { CustomerRankRow } from '../types'
import { RankingHeader } from './RankingHeader'

const renderCustomer = (data: CustomerRankRow, index: number) => (
  <RankedRow
    flat
    headimg={data.headimg}
    name={data.nickname}
    index={medalPlace(index)}
    facts={[`数量 ${data.num ?? 0}`, `金额￥${yuanOrZero(data.amount)}`]}
    onPress={() => openView('TeamUserMerchantDetail', { data })}
  />
)

/** 最近购买: the customers who bought through the partners. */
export function TeamManageHomeCustomerBank() {
  const [bounds, setBounds] = useState(NO_BOUNDS)
  const [count, setCount] = useState(0)
  const { latest } = useScreen()
  const loadPage = async ({ startTime: beginTime, endTime }: Bounds, pageIndex: number) => {
    const answer = await latest(
      teamStatisticsApi.rebate_list_customer_rank_share_store({
        beginTime,
        endTime,
        pageIndex,
        pageLimit: 20,
        storeCode: ownStoreCode(),
        orderBy: 'count_desc',
      }),
    )
    if (answer?.success) setCount(answer.data.count)
    return quietPage(answer)
  }
  const list = useQueryPager(bounds, loadPage, 'updateClerkRole')
  return (
    <>
      <RankingHeader
        text={`客户列表 ${list.paging.answered ? count : UNKNOWN}人`}
        onPress={() => openView('ClientsManage')}
        onPeriod={setBounds}
      />
      <PagerList
        {...list}
        sides={pageMargin}
        emptyText={EMPTY_LIST}
        footerTexts={buttonFooter('')}
        renderItem={renderCustomer}
      />
    </>
  )
}
