import { Component, createRef, type ReactElement } from 'react'
import { type Animated, StyleSheet, View } from 'react-native'
import { w1 } from '../../../component/screenScale'
import { CategoryChipBar } from '../../../component/tabs/CategoryChipBar'
import { TagChips } from '../../../component/tabs/TagChips'
import { TopTabBar, tabsOf } from '../../../component/tabs/TopTabBar'
import { colors } from '../../../component/theme'
import { CARD_NEWS_PER_PAGE } from '../../../core/calls/cardHolder'
import { listen } from '../../../core/events'
import { toast } from '../../../core/toast'
import type { ClerkCard } from '../../../core/types/card'
import type { Category, CategoryCode } from '../../../core/types/category'
import type { GoodsEvent } from '../../../core/types/goods'
import type { NewsRecord } from '../../../core/types/news'
import { CYList, type CYListHandle } from '../../../large_list/CYList'
import type { CardPostChange } from '../../../merchantNews/newItem/kinds/kindProps'
import { getNewsItemViewHeight, NewsItem } from '../../../merchantNews/newItem/NewsItem'
import { cardApi, cardService } from '../cardApi'
import { GOODS_PER_PAGE, getGoods, isOwnCard, isOwnEnterprise, isRecruiterOf } from '../cardDetailHelpers'
import { isShowBottomMenue } from '../cardFacts'
import { CardGoodsTile } from '../goods/CardGoodsItems'
import { loadEventTypeList, openAllTypes, withAllGoods } from '../goods/cardGoods'
import { itemHeight } from '../goods/commissions'
import { titleBarHeight } from '../parts/CardTitleBar'
import type { CardLayout } from './cardLayout'
import { loadNewsMenus, type NewsMenu } from './newsMenus'

type Row = (GoodsEvent | NewsRecord) & { height: number }

interface Props {
  card: ClerkCard
  layout: CardLayout
  /** The layout is the fresh one; the lists load only then. */
  isReady: boolean
  isPreLook?: boolean
  header: ReactElement
  /** Shows in one column only. */
  intro: ReactElement
  bannerHeight: number
  introHeight: number
  scrolled: Animated.Value
  scrolls: boolean
  onBannerHeight: (height: number) => void
  onRefresh: () => void
  onShareGoods: (goods: GoodsEvent) => void
}

interface State {
  /** The highlighted tab, and the one whose rows show. */
  tab: number
  shown: number
  /** Set once the user has changed tabs. */
  numColumns?: number
  typeList: Category[]
  categoryCode: CategoryCode
  newMenus: NewsMenu[]
  currentNewsType?: string
}

const TAB_BAR = w1(44)

/** The business card as one list: its header, then the enterprise's goods or news. */
export class CardLists extends Component<Props, State> {
  state: State = { tab: 0, shown: 0, typeList: [], categoryCode: null, newMenus: [] }
  private list = createRef<CYListHandle<Row>>()
  private stopListening?: () => void

  componentDidMount() {
    this.stopListening = listen('切换名片企业', this.loadMenus)
    if (this.props.isReady) this.loadMenus()
  }

  componentDidUpdate({ isReady, layout }: Props) {
    if (!this.props.isReady || (isReady && layout === this.props.layout)) return
    this.loadMenus()
    this.setState({ tab: 0, shown: 0, numColumns: undefined }, () => {
      this.list.current?.switchTags(0)
      this.reload(true)
    })
  }

  componentWillUnmount() {
    this.stopListening?.()
  }

  /** Brings the goods to the top. */
  showGoods() {
    const { layout, bannerHeight } = this.props
    if (layout.hasProduct) this.selectTab(this.tabs.findIndex(tab => tab.num === 2))
    this.list.current?.scrollTo(0, bannerHeight - titleBarHeight() - (layout.hasProduct ? TAB_BAR : 0))
  }

  private get hasLists() {
    return this.props.isReady && isShowBottomMenue(this.props.card.merchantCode, this.props.card.status)
  }

  private get numColumns() {
    return this.state.numColumns ?? this.props.layout.numColumns
  }

  private get tabs() {
    const { productName, newsName, menusSort } = this.props.layout
    const goods = {
      name: productName,
      num: 2,
      pageLimit: GOODS_PER_PAGE,
      requestNetworkData: this.goodsPage,
      renderItem: this.renderGoods,
    }
    const news = {
      name: newsName,
      num: 1,
      pageLimit: CARD_NEWS_PER_PAGE,
      requestNetworkData: this.newsPage,
      renderItem: this.renderPost,
    }
    return menusSort === '1' ? [news, goods] : [goods, news]
  }

  private loadMenus = async () => {
    const { merchantCode } = this.props.card
    if (!this.hasLists) return
    loadNewsMenus(merchantCode, newMenus => this.setState({ newMenus }))
    this.setState({ typeList: (await loadEventTypeList(merchantCode)) ?? this.state.typeList })
  }

  private reload = (clear = false) => this.list.current?.initRequestNetworkData(clear)

  private goodsPage = async (page: number) => {
    const { card } = this.props
    return this.hasLists ? getGoods(card, this.state.categoryCode, card.merchantCode, page) : []
  }

  private newsPage = async (page: number) => {
    if (!this.hasLists) return []
    const query = {
      merchantCode: this.props.card.merchantCode,
      skip: CARD_NEWS_PER_PAGE * (Math.max(page, 1) - 1),
      type: this.state.currentNewsType,
    }
    const answer = await cardService.bizUserMerchantNewListAsync(query)
    return answer.success
      ? answer.data.map(post => ({ ...post, height: getNewsItemViewHeight(post) + w1(16) || 200 }))
      : null
  }

  private selectTab = (tab: number) => {
    const { num } = this.tabs[tab]
    if (num === this.numColumns) return this.setState({ tab })
    this.setState({ tab, shown: tab, numColumns: num })
    this.list.current?.switchTags(tab)
  }

  private changeEventType = (categoryCode: CategoryCode) =>
    this.setState({ categoryCode }, () => this.reload())

  private changePost =
    (send: typeof cardApi.putTopInNews) =>
    async ({ data }: CardPostChange) => {
      if (data.syncId) return toast('该动态为总店同步过来的')
      await send({ id: data.id }).then(() => this.reload(), toast)
    }

  private renderGoods = (row: Row) => {
    const { card, onShareGoods } = this.props
    const data = row as GoodsEvent
    return (
      <View style={styles.cell}>
        <CardGoodsTile
          data={data}
          card={card}
          height={itemHeight(data, card.role, isOwnCard(card) || isRecruiterOf(card))}
          onPressShare={onShareGoods}
        />
      </View>
    )
  }

  private renderPost = (row: Row, place: number) => {
    const { card, isPreLook } = this.props
    return (
      <NewsItem
        data={row as NewsRecord}
        scene="clerk"
        sceneDT={card.id}
        bInClerkPage={isOwnEnterprise(card) && !isPreLook}
        newKey={place}
        onPressTop={this.changePost(cardApi.putTopInNews)}
        onPressClerkShow={this.changePost(cardApi.cancelShowNewInClerk)}
      />
    )
  }

  private renderNewsMenu = () => {
    const { newMenus, currentNewsType } = this.state
    return (
      <View style={styles.band}>
        <TagChips
          chips={newMenus.map(menu => ({ code: menu.type ?? null, name: menu.typeName }))}
          selected={Math.max(
            0,
            newMenus.findIndex(menu => menu.type === currentNewsType),
          )}
          onSelect={place => this.setState({ currentNewsType: newMenus[place].type }, () => this.reload())}
        />
      </View>
    )
  }

  render() {
    const {
      card,
      layout,
      isReady,
      header,
      intro,
      bannerHeight,
      introHeight,
      scrolled,
      scrolls,
      onBannerHeight,
      onRefresh,
    } = this.props
    const { tab, typeList, categoryCode } = this.state
    const { numColumns, tabs } = this
    // One element for all drawings of the list, so that pages that arrive do not draw the header again.
    const top = (
      <>
        <View onLayout={event => onBannerHeight(event.nativeEvent.layout.height)}>
          {header}
          {isReady && layout.hasProduct && (
            <TopTabBar
              tabs={tabsOf(tabs.map(one => one.name))}
              selected={tab}
              onSelect={this.selectTab}
              style={styles.tabs}
            />
          )}
        </View>
        {numColumns === 1 ? (
          <View style={layout.hasProduct && styles.intro}>{intro}</View>
        ) : (
          typeList.length > 0 && (
            <CategoryChipBar
              solid
              data={withAllGoods(typeList)}
              categoryCode={categoryCode}
              changeEventType={this.changeEventType}
              onShowAll={() => openAllTypes(card.merchantCode, this.changeEventType)}
            />
          )
        )}
      </>
    )
    return (
      <CYList<Row>
        ref={this.list}
        type="waterfallList"
        numColumns={numColumns}
        itemOfferLeft={numColumns === 2 ? w1(10) : 0}
        renderHeader={() => top}
        stickyContent={numColumns === 1 && this.hasLists ? this.renderNewsMenu : undefined}
        shrinkHeight={Math.abs(
          bannerHeight + introHeight + (layout.hasProduct ? w1(12) : 0) - titleBarHeight(),
        )}
        stickContentShrinkHeight={0}
        isLoadingContent={!isReady}
        renderEmptyHeight={w1(300)}
        scrollEnabled={scrolls}
        onNativeContentOffsetExtract={{ y: scrolled }}
        onRefreshCallBackFunction={onRefresh}
      >
        {tabs}
      </CYList>
    )
  }
}

const styles = StyleSheet.create({
  tabs: { height: TAB_BAR, backgroundColor: colors.surface },
  intro: { paddingTop: w1(12) },
  band: { paddingBottom: w1(6), backgroundColor: colors.page },
  cell: { justifyContent: 'flex-end', paddingBottom: w1(12) },
})
