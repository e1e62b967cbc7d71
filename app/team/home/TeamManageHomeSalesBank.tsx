import { useState } from 'react'
import { pageMargin } from '../../component/theme'
import { PagerList } from '../../large_list/PagerList'
import { buttonFooter } from '../../large_list/PagingFooter'
import { useQueryPager } from '../../large_list/useQueryPager'
import { teamStatisticsApi } from '../api'
import type { Bounds } from '../calls'
import { NO_BOUNDS, ownStoreCode, quietSlice, sliceAt } from '../lists'
import { TeamCountRow } from '../ranking/partnerRows'
import { RankingHeader } from './RankingHeader'

const loadPage = async (bounds: Bounds, page: number) => {
  const query = { ...bounds, ...sliceAt(page), merchantCode: ownStoreCode(), orderBy: 'count_desc' as const }
  return quietSlice(await teamStatisticsApi.team_count_get_page_list(query), record => record.clerk)
}

/** 销售榜单: the partners by their orders. `onRecruit` is a tap on the empty list. */
export function TeamManageHomeSalesBank({ onRecruit }: { onRecruit: () => void }) {
  const [bounds, setBounds] = useState(NO_BOUNDS)
  const list = useQueryPager(bounds, loadPage, 'updateClerkRole')
  return (
    <>
      <RankingHeader onPeriod={setBounds} />
      <PagerList
        {...list}
        sides={pageMargin}
        emptyText="你还没有任何共享合伙人，去邀请吧"
        onEmptyPress={onRecruit}
        footerTexts={buttonFooter('')}
        renderItem={(record, index) => <TeamCountRow flat data={record} index={index} />}
      />
    </>
  )
}
