import { StyleSheet, View } from 'react-native'
import { Page } from '../../component/layout/Page'
import { w1 } from '../../component/screenScale'
import { type Chip, TagChips } from '../../component/tabs/TagChips'
import { ROOT_TAG } from '../../core/appConstants'
import { goodsCalls } from '../../core/calls/goods'
import { service } from '../../core/service'
import { load, save } from '../../core/state'
import { toast } from '../../core/toast'
import type { GoodsEvent } from '../../core/types/goods'
import { fetchIndustries, knownIndustries } from '../../home/industryTree'
import { KindFilter } from '../../home/KindFilter'
import { keepSearch } from '../../home/search/searchRecords'
import { type DragonListParams, dragonQuery, isRecommendation, titleOf } from './dragonQuery'
import { GoodsListScreen, type GoodsListState } from './GoodsListScreen'
import { GoodsWaterfall } from './GoodsWaterfall'
import { ListHeader } from './ListHeader'

const { eventFastPage, recommend_event_page } = service({
  eventFastPage: goodsCalls.eventFastPage,
  recommend_event_page: goodsCalls.recommend_event_page,
})

interface State extends GoodsListState {
  /** Shown until the first page arrives. */
  kept?: GoodsEvent[]
}

/** Goods of all enterprises, by industry, kind and text, or those that the platform recommends. */
export default class MerchantDragonList extends GoodsListScreen<DragonListParams, State> {
  state: State = {
    ...this.chipsOf(knownIndustries()),
    search: this.params.search ?? '',
    keyword: this.params.search ?? '',
  }
  private answered = false

  componentDidMount() {
    if (!this.state.chips.length) this.loadTagList()
    if (this.isUnfiltered()) this.showKept()
  }

  private chipsOf(industries: Chip[]): Pick<State, 'chips' | 'selected'> {
    if (!industries.length) return { chips: [], selected: 0 }
    const chips = [{ code: ROOT_TAG, name: '全部' }, ...industries]
    const selected = chips.findIndex(({ code }) => code === this.params.tagCode)
    return { chips, selected: Math.max(0, selected) }
  }

  /** The first page was asked for before the wanted industry was known. */
  private async loadTagList() {
    const industries = await fetchIndustries()
    if (!industries) return toast('获取分类列表失败！')
    const chips = this.chipsOf(industries)
    this.setState(chips, chips.selected ? this.reload : undefined)
  }

  /** Only the list of everything is kept: goods of one search must not show under the next. */
  private isUnfiltered() {
    const { selected, kind, keyword } = this.state
    return !this.params.typeCode && !selected && !kind && !keyword
  }

  private async showKept() {
    const list = await load('productList')
    if (Array.isArray(list) && !this.answered) this.setState({ kept: list })
  }

  private load = async (pageIndex: number) => {
    const { chips, selected, kind, keyword } = this.state
    const ask = isRecommendation(this.params) ? recommend_event_page : eventFastPage
    const unfiltered = this.isUnfiltered()
    const query = dragonQuery(pageIndex, this.params, { tagCode: chips[selected]?.code, kind, keyword })
    const answer = await ask(query)
    this.answered = true
    if (answer.success && pageIndex === 1 && unfiltered) save('productList', answer.data.list ?? [])
    return answer
  }

  protected search() {
    const keyword = this.state.search.trim()
    if (keyword) keepSearch(keyword)
    super.search()
  }

  renderContentView() {
    const { chips, selected, kind, kept } = this.state
    return (
      <Page scroll={false}>
        <ListHeader
          back={this.getBackView('bgWhite')}
          title={titleOf(this.params)}
          search={this.renderSearch()}
        >
          <TagChips chips={chips} selected={selected} onSelect={this.btnSortTag} light />
        </ListHeader>
        <View style={styles.kinds}>
          <KindFilter chosen={kind} onPress={this.dwSortType} />
        </View>
        <GoodsWaterfall ref={this.list} fetchPage={this.load} kept={kept} evenRows />
      </Page>
    )
  }
}

const styles = StyleSheet.create({
  kinds: { paddingHorizontal: w1(15), paddingVertical: w1(10) },
})
