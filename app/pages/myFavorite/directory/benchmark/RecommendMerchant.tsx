import { useRef } from 'react'
import { StyleSheet, View } from 'react-native'
import { useSelector } from 'react-redux'
import { Page } from '../../../../component/layout/Page'
import { w1 } from '../../../../component/screenScale'
import { SearchField } from '../../../../component/search/SearchField'
import { AppText } from '../../../../component/text/AppText'
import { type } from '../../../../component/theme'
import { appTasks } from '../../../../core/appTasks'
import { useAnswer } from '../../../../core/hooks/useAnswer'
import { useFields } from '../../../../core/hooks/useFields'
import { openView } from '../../../../core/routing/open'
import { d } from '../../../../core/state'
import type { State } from '../../../../core/store'
import type { MerchantOrder } from '../../../../core/types/directory'
import { MerchantList } from '../../MerchantList'
import { merchantPages } from '../../merchantPages'
import { directoryApi, taskTagList } from '../directoryApi'
import { SubTagBar } from '../industry/SubTagBar'
import { RegionFilter } from '../region/RegionFilter'
import { type Region, regionParams, WHOLE_COUNTRY } from '../region/regions'
import { BenchmarkBanner } from './BenchmarkBanner'

interface Query {
  region: Region
  orderBy: MerchantOrder
  filter: string
  tagCode?: string
}

const pagesOf = ({ region, ...filters }: Query) =>
  merchantPages(
    ({ skip, limit }) =>
      directoryApi.biz_recommend_merchant_list_filter({
        ...regionParams(region),
        ...filters,
        recommendType: 'benchmarking',
        skip,
        limit,
      }),
    { limit: 10 },
  )

/** The enterprises that the platform shows as examples. */
export default function RecommendMerchant() {
  const [query, setQuery] = useFields<Query>({ region: WHOLE_COUNTRY, orderBy: 'distance', filter: '' })
  const tree = useAnswer(() => taskTagList({ rootCode: 'benchmarkingMerchant' }))
  const isOfficial = useSelector((state: State) => state.MerchantInfoReducer?.official === 1)
  const typed = useRef('')

  const change = (part: Partial<Query> = {}) => setQuery({ ...part, filter: typed.current })

  const changeText = (text: string) => {
    typed.current = text
    if (!text) change()
  }

  const submit = () => {
    if (typed.current === typed.current.trim()) change()
  }

  const sort = (orderBy: MerchantOrder) => {
    change({ orderBy })
    // The order needs no position, but with one the rows tell how far away they are.
    if (orderBy === 'time' && !(d.lng && d.lat)) appTasks.location(() => d.lng && change())
  }

  // The programme is not offered to public affairs.
  const banner = !isOfficial && (
    <BenchmarkBanner
      title="成为标杆商家"
      text="让全国的客户先看到你"
      onPress={() => openView('RecommendMerchantExample')}
    />
  )
  return (
    <Page
      back
      title={
        <View style={styles.bar}>
          <AppText style={type.title}>标杆商家展示</AppText>
          <SearchField placeholder="搜索标杆商家" onChangeText={changeText} onSearch={submit} />
        </View>
      }
      scroll={false}
    >
      <SubTagBar
        tags={tree.data?.subs ?? []}
        selectedCode={query.tagCode}
        onSelect={tagCode => change({ tagCode })}
      />
      <RegionFilter
        region={query.region}
        orderBy={query.orderBy}
        onRegion={region => change({ region })}
        onOrder={sort}
      >
        <MerchantList query={query} pagesOf={pagesOf} banner={banner} onRefresh={tree.refresh} />
      </RegionFilter>
    </Page>
  )
}

const styles = StyleSheet.create({
  bar: {
    width: '100%',
    flexDirection: 'row',
    alignItems: 'center',
    gap: w1(12),
    paddingLeft: w1(44),
    paddingRight: w1(16),
  },
})
