import { useState } from 'react'
import { View } from 'react-native'
import { DateRangeBar } from '../../component/inputs/DateRangeBar'
import { colors } from '../../component/theme'
import { PagerList } from '../../large_list/PagerList'
import { RULED_FOOTER } from '../../large_list/PagingFooter'
import { quietPage } from '../../large_list/paging'
import { useQueryPager } from '../../large_list/useQueryPager'
import { teamManageApi } from '../api'
import type { PartnerRankingQuery, Ranking } from '../calls'
import { EMPTY_LIST, NO_DAYS } from '../lists'
import { look } from '../look'
import type { PartnerRow } from '../types'
import { PartnerRankRow } from './partnerRows'
import { SearchEntryBar } from './SearchEntryBar'
import { SortToggleButton } from './SortToggleButton'

type Query = Omit<PartnerRankingQuery, 'storeCode' | 'pageIndex' | 'pageLimit'>

const FIRST: Query = { orderBy: 'orderCount', rank: 'desc', searchKey: null, ...NO_DAYS }

/** An enterprise's partners, with a search, two sorts and a period. */
export function PartnerRanking({
  storeCode,
  onOpen,
}: {
  storeCode: string
  onOpen?: (row: PartnerRow) => void
}) {
  const [query, setQuery] = useState(FIRST)
  const change = (part: Partial<Query>) => setQuery(before => ({ ...before, ...part }))
  const list = useQueryPager(
    query,
    async (asked, pageIndex) =>
      quietPage(
        await teamManageApi.getClientsListByMerchantId({ ...asked, storeCode, pageIndex, pageLimit: 8 }),
      ),
    'updateTeamManage',
  )
  // A row's index is its rank only in the full list from the top down.
  const isRanking = query.rank === 'desc' && !query.searchKey
  const toggle = (text: string, orderBy: Ranking['orderBy']) => {
    const status = query.orderBy === orderBy ? query.rank : 'UnActive'
    const sort = () => change({ orderBy, rank: status === 'asc' ? 'desc' : 'asc' })
    return <SortToggleButton text={text} status={status} onPress={sort} />
  }
  return (
    <>
      <View style={look.band}>
        <SearchEntryBar
          isInput
          autoFocus={false}
          placeholder="请输入搜索关键字"
          search={searchKey => change({ searchKey })}
          onChangedContent={text => text || change({ searchKey: null })}
        />
      </View>
      <View style={look.conditions}>
        {toggle('订单量', 'orderCount')}
        {toggle('销售额', 'orderAmount')}
        <View style={look.fill} />
        <DateRangeBar
          tintColor={colors.hint}
          onChange={(beginDate, endDate) => change({ beginDate, endDate })}
        />
      </View>
      <PagerList
        {...list}
        emptyText={EMPTY_LIST}
        footerTexts={RULED_FOOTER}
        renderItem={(row, index) => (
          <PartnerRankRow data={row} index={isRanking ? index : undefined} onPress={onOpen} />
        )}
      />
    </>
  )
}
