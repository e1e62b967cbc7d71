import { View } from 'react-native'
import { Page } from '../../../../component/layout/Page'
import { ROOT_TAG } from '../../../../core/appConstants'
import { d } from '../../../../core/state'
import type { MerchantOrder, Scope } from '../../../../core/types/directory'
import { BaseScreen } from '../../../../shell/BaseScreen'
import { MerchantList } from '../../MerchantList'
import { merchantPages } from '../../merchantPages'
import { filterBar, SortChips } from '../../SortChips'
import { directoryApi } from '../directoryApi'

interface Query {
  orderBy: MerchantOrder
}

const ORDERS = { distance: '距离最近', time: '最新入驻' }

/** The enterprises around the user: those of his city, then of his province, then of the country. */
export default class RecommendMerchantList extends BaseScreen<object, { query: Query }> {
  state = { query: { orderBy: 'distance' } as Query }
  /** It only widens: another order starts where the list has got to. */
  private scope: Scope = 'local'
  private position = { lng: d.lng, lat: d.lat }

  private pagesOf = (query: Query) => {
    const { orderBy } = query
    const { lng, lat } = this.position
    return merchantPages(
      ({ scope, skip, limit, firstTime }) =>
        directoryApi.merchantLatLngList(
          scope,
          ROOT_TAG,
          skip,
          limit,
          orderBy,
          d.city?.id ?? 1,
          lng,
          lat,
          firstTime,
        ),
      {
        limit: 20,
        scope: this.scope,
        widening: orderBy === 'distance' ? 'always' : 'never',
        onWiden: scope => {
          if (query === this.state.query) this.scope = scope
        },
      },
    )
  }

  renderContentView() {
    const { query } = this.state
    return (
      <Page title="推荐企业" back={this.getBackView()} scroll={false}>
        <View style={filterBar}>
          <SortChips
            orders={ORDERS}
            selected={query.orderBy}
            onSelect={orderBy => this.setState({ query: { orderBy } })}
          />
        </View>
        <MerchantList query={query} pagesOf={this.pagesOf} keptAs="merchantRecommendList" />
      </Page>
    )
  }
}
