import { StyleSheet, View } from 'react-native'
import { Page } from '../../../../component/layout/Page'
import { w1 } from '../../../../component/screenScale'
import { SearchField } from '../../../../component/search/SearchField'
import { AppText } from '../../../../component/text/AppText'
import { type } from '../../../../component/theme'
import { appTasks } from '../../../../core/appTasks'
import { d } from '../../../../core/state'
import { configureStore } from '../../../../core/store'
import type { Tag } from '../../../../core/types/basics'
import type { MerchantOrder } from '../../../../core/types/directory'
import { BaseScreen } from '../../../../shell/BaseScreen'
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

interface State {
  query: Query
  tags: Tag[]
  /** The programme is not offered to public affairs. */
  isOfficial: boolean
}

const ownIsOfficial = () => configureStore().getState().MerchantInfoReducer?.official === 1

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
export default class RecommendMerchant extends BaseScreen<object, State> {
  state: State = {
    query: { region: WHOLE_COUNTRY, orderBy: 'distance', filter: '' },
    tags: [],
    isOfficial: ownIsOfficial(),
  }
  private typed = ''

  async componentDidMount() {
    this.hold(configureStore().subscribe(() => this.setState({ isOfficial: ownIsOfficial() })))
    const answer = await this.latest(taskTagList({ rootCode: 'benchmarkingMerchant' }))
    if (answer?.success) this.setState({ tags: answer.data.subs ?? [] })
  }

  private change = (part: Partial<Query> = {}) =>
    this.setState({ query: { ...this.state.query, ...part, filter: this.typed } })

  private type = (text: string) => {
    this.typed = text
    if (!text) this.change()
  }

  private submit = () => {
    if (this.typed === this.typed.trim()) this.change()
  }

  private sort = (orderBy: MerchantOrder) => {
    if (orderBy === 'time' && !(d.lng && d.lat)) appTasks.location(() => this.change({ orderBy }))
    else this.change({ orderBy })
  }

  renderContentView() {
    const { query, tags, isOfficial } = this.state
    const banner = !isOfficial && (
      <BenchmarkBanner
        title="成为标杆商家"
        text="让全国的客户先看到你"
        onPress={() => this.openView('RecommendMerchantExample')}
      />
    )
    return (
      <Page
        back={this.getBackView()}
        title={
          <View style={styles.bar}>
            <AppText style={type.title}>标杆商家展示</AppText>
            <SearchField placeholder="搜索标杆商家" onChangeText={this.type} onSearch={this.submit} />
          </View>
        }
        scroll={false}
      >
        <SubTagBar
          tags={tags}
          selectedCode={query.tagCode}
          tagOnPress={tagCode => this.change({ tagCode })}
        />
        <RegionFilter
          region={query.region}
          orderBy={query.orderBy}
          onRegion={region => this.change({ region })}
          onOrder={this.sort}
        >
          <MerchantList query={query} pagesOf={pagesOf} banner={banner} />
        </RegionFilter>
      </Page>
    )
  }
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
