import LayoutGrid from 'lucide-react-native/icons/layout-grid'
import { createRef } from 'react'
import { StyleSheet, View } from 'react-native'
import { Press } from '../../component/buttons/Press'
import { Page } from '../../component/layout/Page'
import { w1 } from '../../component/screenScale'
import { type Chip, TagChips } from '../../component/tabs/TagChips'
import { colors } from '../../component/theme'
import { catalogueCalls } from '../../core/calls/catalogue'
import { goodsCalls } from '../../core/calls/goods'
import { service } from '../../core/service'
import { type HandOver, kindQuery, listOf, toggled } from '../../home/feeds/goodsQuery'
import { KindFilter } from '../../home/KindFilter'
import { BaseScreen } from '../../shell/BaseScreen'
import { GoodsWaterfall } from './GoodsWaterfall'
import { ListHeader } from './ListHeader'
import { SearchBox } from './SearchBox'

const { getRemendCode, eventType_eventTypeListget, eventFastHomePage } = service({
  getRemendCode: catalogueCalls.getVariableconfig,
  eventType_eventTypeListget: goodsCalls.eventType_eventTypeListget,
  eventFastHomePage: goodsCalls.eventFastHomePage,
})

const PLAYS = listOf('original', 'universalRebate', 'inreward')!

/** The code of the goods without a category. */
const OTHER = 0

export interface RecommendParams {
  typeCode?: string
  /** JSON text of the advert that leads here. */
  recommendData?: string
}

interface State {
  currentMerchantCode: string
  chips: Chip[]
  selected: number
  kind?: HandOver
  /** The text in the search field, and the one that was searched for. */
  search: string
  keyword: string
}

/** The goods of the enterprise that the platform recommends now, by the enterprise's own categories. */
export default class Recommend extends BaseScreen<RecommendParams, State> {
  state: State = { currentMerchantCode: '', chips: [], selected: 0, search: '', keyword: '' }
  private list = createRef<GoodsWaterfall>()

  componentDidMount() {
    this.apiGetMerchantCode()
  }

  private apiGetMerchantCode = async () => {
    const { success, data: currentMerchantCode } = await getRemendCode({
      variable: 'recommend.merchant.code',
    })
    if (!success || !currentMerchantCode) return
    this.setState({ currentMerchantCode }, this.reload)
    const answer = await eventType_eventTypeListget(this.categoriesOf(currentMerchantCode))
    if (!answer.success || !answer.data) return
    const { typeList, otherCount } = answer.data
    this.setState({
      chips: [
        { code: null, name: '全部' },
        ...typeList.filter(({ code }) => code !== 'official'),
        ...(otherCount > 0 ? [{ code: OTHER, name: '其他' }] : []),
      ],
    })
  }

  private categoriesOf = (storeCode: string) => ({
    countEvent: 1,
    excludeEmpty: 1,
    statuses: '[1]',
    storeCode,
    typeCodes: PLAYS,
  })

  private apiGetSelfGoodList = async (pageIndex: number) => {
    const { currentMerchantCode, chips, selected, kind, keyword } = this.state
    if (!currentMerchantCode) return null
    return eventFastHomePage({
      pageIndex,
      pageLimit: 20,
      merchantCode: currentMerchantCode,
      storeCode: currentMerchantCode,
      typeCodes: PLAYS,
      categoryCode: chips[selected]?.code,
      keyword,
      ...kindQuery(kind),
      excludedProductTypeCodes: listOf('estate')!,
    })
  }

  private reload = () => this.list.current?.reload()

  dwSortType = (kind: HandOver) =>
    this.setState(({ kind: chosen }) => ({ kind: toggled(chosen, kind) }), this.reload)

  btnSortTag = (selected: number) => this.setState({ selected }, this.reload)

  /** The picker counts as the chips do: all, the categories, the others. */
  private changeEventType = (_code: string | number | null, { itemIndex }: { itemIndex: number }) =>
    this.btnSortTag(itemIndex)

  private navCategorySelect = () => {
    const { currentMerchantCode, chips } = this.state
    this.openView('MerchantCardCategorySelectPage', {
      merchantCode: currentMerchantCode,
      onPressItemFunc: this.changeEventType,
      bShowAllCategory: true,
      bShowNoneCategory: chips.at(-1)?.code === OTHER,
      eventTypeParams: this.categoriesOf(currentMerchantCode),
    })
  }

  private search = () => this.setState(({ search }) => ({ keyword: search.trim() }), this.reload)

  private changeSearch = (search: string) => {
    this.setState({ search })
    if (!search && this.state.keyword) this.setState({ keyword: '' }, this.reload)
  }

  private cataryView = () => {
    const { chips, selected, kind } = this.state
    return (
      <View style={styles.categories}>
        <View style={styles.bar}>
          <View style={styles.chips}>
            <TagChips chips={chips} selected={selected} onSelect={this.btnSortTag} />
          </View>
          <Press onPress={this.navCategorySelect} accessibilityLabel="全部分类" style={styles.all}>
            <LayoutGrid size={w1(16)} color={colors.muted} />
          </Press>
        </View>
        <View style={styles.kinds}>
          <KindFilter chosen={kind} onPress={this.dwSortType} />
        </View>
      </View>
    )
  }

  renderContentView() {
    return (
      <Page scroll={false}>
        <ListHeader
          back={this.getBackView('bgWhite')}
          search={<SearchBox text={this.state.search} onChange={this.changeSearch} onSearch={this.search} />}
          ground={['#F4511E', '#FF8A50']}
        />
        <GoodsWaterfall
          ref={this.list}
          fetchPage={this.apiGetSelfGoodList}
          stickyContent={this.cataryView}
          shares
        />
      </Page>
    )
  }
}

const styles = StyleSheet.create({
  categories: { backgroundColor: colors.page },
  bar: { flexDirection: 'row', backgroundColor: colors.surface },
  chips: { flex: 1 },
  all: { width: w1(44), alignItems: 'center', justifyContent: 'center' },
  kinds: { paddingHorizontal: w1(12), paddingVertical: w1(10) },
})
