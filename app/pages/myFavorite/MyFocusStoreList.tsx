import { useState } from 'react'
import { View } from 'react-native'
import { Page } from '../../component/layout/Page'
import { gated } from '../../component/states/LoginGate'
import { type FollowQuery, historyCalls } from '../../core/calls/history'
import { openView } from '../../core/routing/open'
import { service } from '../../core/service'
import { d } from '../../core/state'
import type { MerchantListRecord } from '../../core/types/directory'
import type { LoadPage } from '../../large_list/Pager'
import { isLastPage } from '../../large_list/paging'
import { MerchantList } from './MerchantList'
import { filterBar, SortChips } from './SortChips'

const { getStoreFavoritesList } = service(historyCalls)

type Query = Pick<FollowQuery, 'orderBy'>

const ORDERS = { distanceNearest: '距离最近', latestTime: '时间最新' }

const pagesOf = ({ orderBy }: Query): LoadPage<MerchantListRecord> => {
  let shownIds = new Set<string>()
  return async (index, isFirst) => {
    if (isFirst) shownIds = new Set()
    const shown = shownIds
    const place =
      orderBy === 'latestTime' ? { locationCityId: d.locationCity?.id } : { lng: d.lng, lat: d.lat }
    const answer = await getStoreFavoritesList({ index, orderBy, ...place })
    if (!answer.success) return null
    const { list = [], page } = answer.data ?? {}
    const follows = list.filter(({ id }) => !shown.has(id))
    for (const { id } of follows) shown.add(id)
    return {
      rows: follows.flatMap(one => one.bizUserMerchant ?? []),
      last: isLastPage({ list, index, page }),
    }
  }
}

const openFollowed = ({ userId, code }: MerchantListRecord) =>
  openView('GuideRealEstate', { userId, code, allowUnfollow: true })

/** The enterprises that the user follows. */
export default gated(function MyFocusStoreList() {
  const [query, setQuery] = useState<Query>({ orderBy: 'distanceNearest' })
  return (
    <Page back title="我的关注" scroll={false} barProps={{ bShowBottomLine: true }}>
      <View style={filterBar}>
        <SortChips orders={ORDERS} selected={query.orderBy} onSelect={orderBy => setQuery({ orderBy })} />
      </View>
      <MerchantList query={query} pagesOf={pagesOf} reloadsOnReturn onOpen={openFollowed} />
    </Page>
  )
})
