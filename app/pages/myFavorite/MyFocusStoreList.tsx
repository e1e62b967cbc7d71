import { View } from 'react-native'
import { Page } from '../../component/layout/Page'
import { LoginGate } from '../../component/states/LoginGate'
import { type FollowQuery, historyCalls } from '../../core/calls/history'
import { service } from '../../core/service'
import { d } from '../../core/state'
import type { MerchantListRecord } from '../../core/types/directory'
import type { LoadPage } from '../../large_list/Pager'
import { BaseScreen } from '../../shell/BaseScreen'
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
    const { list = [], page = 0 } = answer.data ?? {}
    const follows = list.filter(({ id }) => !shown.has(id))
    for (const { id } of follows) shown.add(id)
    return { rows: follows.flatMap(one => one.bizUserMerchant ?? []), last: index >= page }
  }
}

/** The enterprises that the user follows. */
export default class MyFocusStoreList extends BaseScreen<object, { query: Query }> {
  state = { query: { orderBy: 'distanceNearest' } as Query }

  private open = ({ userId, code }: MerchantListRecord) =>
    this.openView('GuideRealEstate', { userId, code, allowUnfollow: true })

  private renderPage = () => {
    const { query } = this.state
    return (
      <Page title="我的关注" back={this.getBackView()} scroll={false} barProps={{ bShowBottomLine: true }}>
        <View style={filterBar}>
          <SortChips
            orders={ORDERS}
            selected={query.orderBy}
            onSelect={orderBy => this.setState({ query: { orderBy } })}
          />
        </View>
        <MerchantList query={query} pagesOf={pagesOf} reloadOn="cancelFocus" onOpen={this.open} />
      </Page>
    )
  }

  renderContentView() {
    return <LoginGate view={this.renderPage} />
  }
}
