import LayoutGrid from 'lucide-react-native/icons/layout-grid'
import { createRef } from 'react'
import { StyleSheet, View } from 'react-native'
import { Press } from '../../component/buttons/Press'
import { GradientGround } from '../../component/layout/GradientGround'
import { Page } from '../../component/layout/Page'
import { w1 } from '../../component/screenScale'
import type { Chip } from '../../component/tabs/TagChips'
import { TagChips } from '../../component/tabs/TagChips'
import { AppText } from '../../component/text/AppText'
import { colors, type } from '../../component/theme'
import { ROOT_TAG } from '../../core/appConstants'
import { catalogueCalls } from '../../core/calls/catalogue'
import { goodsCalls } from '../../core/calls/goods'
import { service } from '../../core/service'
import { save } from '../../core/state'
import type { CategoryCode } from '../../core/types/category'
import type { DragonListParams } from '../../pages/merchantDragonList/dragonQuery'
import { dragonQuery, isRecommendation, titleOf } from '../../pages/merchantDragonList/dragonQuery'
import { GoodsWaterfall } from '../../pages/merchantDragonList/GoodsWaterfall'
import { SearchBox } from '../../pages/merchantDragonList/SearchBox'
import { BaseScreen } from '../../shell/BaseScreen'
import { AdvertBlock } from '../adverts/AdvertBlock'
import type { HandOver } from '../feeds/goodsQuery'
import { kindQuery, listOf, toggled } from '../feeds/goodsQuery'
import { fetchIndustries, knownIndustries } from '../industryTree'
import { KindFilter } from '../KindFilter'
import type { BoutiqueHeaderHandle } from './BoutiqueHeader'
import { BoutiqueHeader, boutiqueHeaderHeight } from './BoutiqueHeader'

const calls = service({ ...goodsCalls, getRemendCode: catalogueCalls.getVariableconfig })
const PLAYS = listOf('original', 'universalRebate', 'inreward')!
const BANNER = w1(164)

interface State {
  chips: Chip[]
  selected: number
  kind?: HandOver
  sortType?: 'time' | 'distance'
  /** The text in the search field, and the one that was searched for. */
  search: string
  keyword: string
}

const boutiqueTitle = (params: DragonListParams) => {
  if (params.typeName) return params.typeName
  if (params.search) return '搜索商品'
  return params.typeCode === 'universalRebate' || isRecommendation(params) ? titleOf(params) : '精品购物'
}

/** A small mall: goods of all enterprises by industry, or those of the recommended one by its categories. */
export default class BoutiqueShopping extends BaseScreen<DragonListParams, State> {
  state: State = {
    chips: [],
    selected: 0,
    search: this.params.search ?? '',
    keyword: this.params.search ?? '',
  }
  private grid = createRef<GoodsWaterfall>()
  private header = createRef<BoutiqueHeaderHandle>()
  private isRecommended = isRecommendation(this.params)
  private currentMerchantCode = ''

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
    if (!list) return
    const chips = [{ code: ROOT_TAG, name: '全部' }, ...list]
    const selected = Math.max(
      0,
      chips.findIndex(({ code }) => code === this.params.tagCode),
    )
    this.setState({ chips, selected }, selected ? this.reload : undefined)
  }

  private async apiGetMerchantCode() {
    if (!this.currentMerchantCode) {
      const { success, data } = await calls.getRemendCode({ variable: 'recommend.merchant.code' })
      if (success) this.currentMerchantCode = data
    }
    return this.currentMerchantCode
  }

  private categoryQuery = (countEvent: 0 | 1) => ({
    storeCode: this.currentMerchantCode,
    countEvent,
    excludeEmpty: 1,
    statuses: '[1]',
    typeCodes: PLAYS,
  })

  private async loadCategories() {
    if (!(await this.apiGetMerchantCode())) return null
    const { success, data } = await calls.eventType_eventTypeListget(this.categoryQuery(0))
    return success ? data.typeList.filter(({ code }) => code !== 'official') : null
  }

  private load = async (pageIndex: number) => {
    const { chips, selected, kind, keyword, sortType } = this.state
    const tagCode = chips[selected]?.code
    const sorting = {
      sortType,
      sortOrder: sortType && ({ time: 'desc', distance: 'asc' } as const)[sortType],
    }
    if (this.isRecommended) {
      const storeCode = await this.apiGetMerchantCode()
      if (!storeCode) return null
      return calls.eventFastHomePage({
        pageIndex,
        pageLimit: 20,
        merchantCode: storeCode,
        storeCode,
        typeCodes: PLAYS,
        categoryCode: selected ? tagCode : undefined,
        keyword,
        ...sorting,
        ...kindQuery(kind),
        excludedProductTypeCodes: listOf('estate')!,
      })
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

  private reload = () => this.grid.current?.reload()

  dwSortType = (kind: HandOver) =>
    this.setState(({ kind: chosen }) => ({ kind: toggled(chosen, kind) }), this.reload)

  btnSortTag = (selected: number) => this.setState({ selected }, this.reload)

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
      eventTypeParams: this.categoryQuery(1),
      bShowAllCategory: true,
      onPressItemFunc: this.changeEventType,
    })

  private search = () => this.setState(({ search }) => ({ keyword: search.trim() }), this.reload)

  private changeSearch = (search: string) => {
    this.setState({ search })
    if (!search && this.state.keyword) this.setState({ keyword: '' }, this.reload)
  }

  private BannerView = () => (
    <View style={{ paddingTop: boutiqueHeaderHeight() }}>
      <GradientGround from={colors.main} to={colors.surface} />
      <AdvertBlock height={BANNER} />
    </View>
  )

  private cataryView = () => {
    const { chips, selected, kind, sortType } = this.state
    return (
      <View style={styles.block}>
        <View style={styles.bar}>
          <View style={styles.fill}>
            <TagChips chips={chips} selected={selected} onSelect={this.btnSortTag} />
          </View>
          {this.isRecommended && (
            <Press onPress={this.openAllTypes} accessibilityLabel="全部分类" style={styles.all}>
              <LayoutGrid size={w1(16)} color={colors.muted} />
            </Press>
          )}
        </View>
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
          ref={this.grid}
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
          <SearchBox text={this.state.search} onChange={this.changeSearch} onSearch={this.search} />
        </BoutiqueHeader>
      </Page>
    )
  }
}

const styles = StyleSheet.create({
  block: { backgroundColor: colors.page },
  bar: { flexDirection: 'row', backgroundColor: colors.surface },
  fill: { flex: 1 },
  all: { width: w1(44), alignItems: 'center', justifyContent: 'center' },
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
