import { createRef } from 'react'
import { StyleSheet, View } from 'react-native'
import { Press } from '../../component/buttons/Press'
import { GradientGround } from '../../component/layout/GradientGround'
import { Page } from '../../component/layout/Page'
import { w1 } from '../../component/screenScale'
import { AppText } from '../../component/text/AppText'
import { colors, type } from '../../component/theme'
import { ROOT_TAG } from '../../core/appConstants'
import { goodsCalls } from '../../core/calls/goods'
import { service } from '../../core/service'
import { save } from '../../core/state'
import type { CategoryCode } from '../../core/types/category'
import type { DragonListParams } from '../../pages/merchantDragonList/dragonQuery'
import { dragonQuery, isRecommendation, titleOf } from '../../pages/merchantDragonList/dragonQuery'
import { GoodsListScreen, type GoodsListState } from '../../pages/merchantDragonList/GoodsListScreen'
import { GoodsWaterfall } from '../../pages/merchantDragonList/GoodsWaterfall'
import {
  fetchRecommendedCode,
  storeCategoryQuery,
  storeGoodsQuery,
} from '../../pages/merchantDragonList/recommendedStore'
import { AdvertBlock } from '../adverts/AdvertBlock'
import { fetchIndustries, knownIndustries } from '../industryTree'
import { KindFilter } from '../KindFilter'
import type { BoutiqueHeaderHandle } from './BoutiqueHeader'
import { BoutiqueHeader, boutiqueHeaderHeight } from './BoutiqueHeader'

const calls = service(goodsCalls)
const BANNER = w1(164)

interface State extends GoodsListState {
  sortType?: 'time' | 'distance'
}

const boutiqueTitle = (params: DragonListParams) => {
  if (params.typeName) return params.typeName
  if (params.search) return '搜索商品'
  return params.typeCode === 'universalRebate' || isRecommendation(params) ? titleOf(params) : '精品购物'
}

/** A small mall: goods of all enterprises by industry, or those of the recommended one by its categories. */
export default class BoutiqueShopping extends GoodsListScreen<DragonListParams, State> {
  state: State = {
    chips: [],
    selected: 0,
    search: this.params.search ?? '',
    keyword: this.params.search ?? '',
  }
  private header = createRef<BoutiqueHeaderHandle>()
  private isRecommended = isRecommendation(this.params)
  private currentMerchantCode = ''
  /** The chips could not be loaded: the next first page asks for them again. */
  private lacksTags = false

  componentDidMount() {
    this.initTagList()
  }

  private async initTagList() {
    const known = knownIndustries()
    const list = this.isRecommended
      ? await this.loadCategories()
      : known.length
        ? known
        : await fetchIndustries()
    this.lacksTags = !list
    if (!list) return
    const chips = [{ code: ROOT_TAG, name: '全部' }, ...list]
    const selected = Math.max(
      0,
      chips.findIndex(({ code }) => code === this.params.tagCode),
    )
    this.setState({ chips, selected }, selected ? this.reload : undefined)
  }

  private async apiGetMerchantCode() {
    this.currentMerchantCode ||= await fetchRecommendedCode()
    return this.currentMerchantCode
  }

  private async loadCategories() {
    if (!(await this.apiGetMerchantCode())) return null
    const { success, data } = await calls.eventType_eventTypeListget(
      storeCategoryQuery(this.currentMerchantCode, 0),
    )
    return success ? data.typeList.filter(({ code }) => code !== 'official') : null
  }

  private load = async (pageIndex: number) => {
    if (pageIndex === 1 && this.lacksTags) this.initTagList()
    const { chips, selected, kind, keyword, sortType } = this.state
    const tagCode = chips[selected]?.code
    const sorting = {
      sortType,
      sortOrder: sortType && ({ time: 'desc', distance: 'asc' } as const)[sortType],
    }
    if (this.isRecommended) {
      const storeCode = await this.apiGetMerchantCode()
      if (!storeCode) return null
      const choice = { categoryCode: selected ? tagCode : undefined, kind, keyword }
      return calls.eventFastHomePage({ ...storeGoodsQuery(storeCode, pageIndex, choice), ...sorting })
    }
    const answer = await calls.eventFastPage({
      ...dragonQuery(pageIndex, this.params, { tagCode, kind, keyword }),
      ...sorting,
      pageLimit: 20,
    })
    const isUnfiltered = !this.params.typeCode && !selected && !kind && !keyword
    if (answer.success && pageIndex === 1 && isUnfiltered) save('productList', answer.data.list)
    return answer
  }

  private toggleNewest = () =>
    this.setState(({ sortType }) => ({ sortType: sortType ? undefined : 'time' }), this.reload)

  private changeEventType = (code: CategoryCode) =>
    this.btnSortTag(
      Math.max(
        0,
        this.state.chips.findIndex(chip => chip.code === code),
      ),
    )

  private openAllTypes = () =>
    this.openView('MerchantCardCategorySelectPage', {
      merchantCode: this.currentMerchantCode,
      eventTypeParams: storeCategoryQuery(this.currentMerchantCode, 1),
      bShowAllCategory: true,
      onPressItemFunc: this.changeEventType,
    })

  private BannerView = () => (
    <View style={{ paddingTop: boutiqueHeaderHeight() }}>
      <GradientGround from={colors.main} to={colors.surface} />
      <AdvertBlock height={BANNER} />
    </View>
  )

  private cataryView = () => {
    const { kind, sortType } = this.state
    return (
      <View style={styles.block}>
        {this.renderChips(this.isRecommended ? this.openAllTypes : undefined)}
        <View style={styles.choices}>
          <Press guard={0} onPress={this.toggleNewest} aria-selected={sortType === 'time'} hitSlop={w1(8)}>
            <AppText style={sortType === 'time' ? styles.chosen : styles.choice}>时间最新</AppText>
          </Press>
          <KindFilter chosen={kind} onPress={this.dwSortType} />
        </View>
      </View>
    )
  }

  renderContentView() {
    return (
      <Page scroll={false}>
        <GoodsWaterfall
          ref={this.list}
          fetchPage={this.load}
          renderHeader={this.BannerView}
          stickyContent={this.cataryView}
          shrinkHeight={BANNER}
          onScroll={({ nativeEvent }) => this.header.current?.follow(nativeEvent.contentOffset.y)}
          footer="text"
          evenRows
        />
        <BoutiqueHeader
          ref={this.header}
          back={this.getBackView('bgWhite')}
          title={boutiqueTitle(this.params)}
        >
          {this.renderSearch()}
        </BoutiqueHeader>
      </Page>
    )
  }
}

const styles = StyleSheet.create({
  block: { backgroundColor: colors.page },
  choices: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: w1(16),
    paddingHorizontal: w1(15),
    paddingVertical: w1(10),
  },
  choice: { ...type.note, color: colors.muted },
  chosen: { ...type.note, fontWeight: '600', color: colors.main },
})
