import { StyleSheet, View } from 'react-native'
import { Page } from '../../component/layout/Page'
import { w1 } from '../../component/screenScale'
import { colors } from '../../component/theme'
import { goodsCalls } from '../../core/calls/goods'
import { service } from '../../core/service'
import { KindFilter } from '../../home/KindFilter'
import { GoodsListScreen, type GoodsListState } from './GoodsListScreen'
import { GoodsWaterfall } from './GoodsWaterfall'
import { ListHeader } from './ListHeader'
import { fetchRecommendedCode, storeCategoryQuery, storeGoodsQuery } from './recommendedStore'

const { eventType_eventTypeListget, eventFastHomePage } = service(goodsCalls)

/** The code of the goods without a category. */
const OTHER = 0

export interface RecommendParams {
  typeCode?: string
  /** JSON text of the advert that leads here. */
  recommendData?: string
}

interface State extends GoodsListState {
  currentMerchantCode: string
}

/** The goods of the enterprise that the platform recommends now, by the enterprise's own categories. */
export default class Recommend extends GoodsListScreen<RecommendParams, State> {
  state: State = { currentMerchantCode: '', chips: [], selected: 0, search: '', keyword: '' }

  /** The first page waits for the code, and a retry asks for it again. */
  private async apiGetMerchantCode() {
    if (this.state.currentMerchantCode) return this.state.currentMerchantCode
    const currentMerchantCode = await fetchRecommendedCode()
    if (currentMerchantCode) this.setState({ currentMerchantCode })
    return currentMerchantCode
  }

  private async loadCategories(storeCode: string) {
    const answer = await eventType_eventTypeListget(storeCategoryQuery(storeCode, 1))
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

  private apiGetSelfGoodList = async (pageIndex: number) => {
    const currentMerchantCode = await this.apiGetMerchantCode()
    if (!currentMerchantCode) return null
    const { chips, selected, kind, keyword } = this.state
    // Asked for again with every first page, until it has come.
    if (pageIndex === 1 && !chips.length) this.loadCategories(currentMerchantCode)
    const choice = { categoryCode: chips[selected]?.code, kind, keyword }
    return eventFastHomePage(storeGoodsQuery(currentMerchantCode, pageIndex, choice))
  }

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
      eventTypeParams: storeCategoryQuery(currentMerchantCode, 1),
    })
  }

  private cataryView = () => {
    const { kind } = this.state
    return (
      <View style={styles.categories}>
        {this.renderChips(this.navCategorySelect)}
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
          search={this.renderSearch()}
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
  kinds: { paddingHorizontal: w1(12), paddingVertical: w1(10) },
})
