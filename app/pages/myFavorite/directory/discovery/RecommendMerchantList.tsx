import { useRef, useState } from 'react'
import { View } from 'react-native'
import { Page } from '../../../../component/layout/Page'
import { ROOT_TAG } from '../../../../core/appConstants'
import { d } from '../../../../core/state'
import type { MerchantOrder, Scope } from '../../../../core/types/directory'
import { MerchantList } from '../../MerchantList'
import { merchantPages } from '../../merchantPages'
import { filterBar, SortChips } from '../../SortChips'
import { directoryApi } from '../directoryApi'

interface Query {
  orderBy: MerchantOrder
}

const ORDERS = { distance: '距离最近', time: '最新入驻' }

/** The enterprises around the user: those of his city, then of his province, then of the country. */
export default function RecommendMerchantList() {
  const [query, setQuery] = useState<Query>({ orderBy: 'distance' })
  const latestQuery = useRef(query)
  /** The scope only widens: after a change of the order the list starts in the one that it has reached. */
  const scopeInUse = useRef<Scope>('local')
  const [{ lng, lat }] = useState(() => ({ lng: d.lng, lat: d.lat }))

  const sort = (orderBy: MerchantOrder) => {
    latestQuery.current = { orderBy }
    setQuery(latestQuery.current)
  }

  const pagesOf = (wanted: Query) => {
    const { orderBy } = wanted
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
        scope: scopeInUse.current,
        widening: orderBy === 'distance' ? 'always' : 'never',
        onWiden: scope => {
          if (wanted === latestQuery.current) scopeInUse.current = scope
        },
      },
    )
  }

  return (
    <Page back title="推荐企业" scroll={false}>
      <View style={filterBar}>
        <SortChips orders={ORDERS} selected={query.orderBy} onSelect={sort} />
      </View>
      <MerchantList query={query} pagesOf={pagesOf} keptAs="merchantRecommendList" />
    </Page>
  )
}
