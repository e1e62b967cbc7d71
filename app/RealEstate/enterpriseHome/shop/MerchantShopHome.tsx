import { createRef } from 'react'
import type { NativeScrollEvent, NativeSyntheticEvent } from 'react-native'
import { View } from 'react-native'
import type { HomeHeaderHandle } from '../../../component/bars/MerchantHomeHeader'
import { homeHeaderHeight } from '../../../component/bars/MerchantHomeHeader'
import { w1 } from '../../../component/screenScale'
import { GoodsSharePanel } from '../../../component/shareModule/GoodsSharePanel'
import { CategoryChipBar } from '../../../component/tabs/CategoryChipBar'
import { TopTabBar } from '../../../component/tabs/TopTabBar'
import type { MerchantStatus } from '../../../core/calls/merchants'
import { collectApi } from '../../../core/favourites'
import { endVisit, followVisit, homeVisit } from '../../../core/followVisit'
import { screenSize } from '../../../core/native/screenSize'
import { d } from '../../../core/state'
import { toast } from '../../../core/toast'
import type { CategoryCode, CategoryEntry } from '../../../core/types/category'
import type { GoodsEvent } from '../../../core/types/goods'
import type { NewsRecord } from '../../../core/types/news'
import { goodsCategoryQuery, playTypesFor } from '../../../goods/browse/browseQuery'
import { GoodsSkeleton } from '../../../home/feeds/FeedSkeletons'
import { measuredGoods } from '../../../home/feeds/loaders'
import { CYList, type CYListHandle } from '../../../large_list/CYList'
import { loadedOf } from '../../../large_list/PagerList'
import type { Loaded } from '../../../large_list/paging'
import { RedEnvelopeHost } from '../../../message/redEnvelope/RedEnvelopeHost'
import { GoodsCell } from '../../../pages/merchantDragonList/GoodsCell'
import { GRID_CARD, GRID_SIDES, renderNoRows } from '../../../pages/merchantDragonList/GoodsWaterfall'
import { BaseScreen } from '../../../shell/BaseScreen'
import { LiveAndVipCard } from '../blocks/LiveAndVipCard'
import { loadHomeNews, loadNewsTypes, NewsSkeleton, NewsTypeChips, renderPost, stillAmong } from '../homeNews'
import type { TemplateProps } from '../homeParams'
import type { ShopTab } from '../homeRules'
import { chooseTabs, staffRole } from '../homeRules'
import { hasVipSystem, merchantHomeApi } from '../merchantHomeApi'
import { AlbumCarousel } from './AlbumCarousel'
import { MerchantInfoPanel } from './MerchantInfoPanel'
import { ShopHomeTitleBar } from './ShopHomeTitleBar'
import { ShopSharing } from './ShopSharing'

type Row = GoodsEvent | NewsRecord

interface State {
  merchantStatus: MerchantStatus | null
  tabArr: ShopTab[]
  /** Null until the tabs are chosen. A shop without tabs lists its news. */
  tabKey: ShopTab['key'] | null
  eventTypeList: CategoryEntry[]
  newsTypeArr: CategoryEntry[]
  categoryCode: CategoryCode
  newsType: CategoryCode
  favoritesCount: number
  bMerchantHaveBuyVip: boolean
  /** False for an owner whose shop has no goods to put on a poster. */
  isCommodity: boolean
  bannerHeight: number
  shareData: GoodsEvent | null
}

const isGoods = (row: Row): row is GoodsEvent => 'onshelfCode' in row

/** The home of a shop: album and facts, then its goods or its news. */
export class MerchantShopHome extends BaseScreen<object, State, TemplateProps> {
  state: State = {
    merchantStatus: null,
    tabArr: [],
    tabKey: null,
    eventTypeList: [],
    newsTypeArr: [],
    categoryCode: null,
    newsType: null,
    favoritesCount: 0,
    bMerchantHaveBuyVip: false,
    isCommodity: true,
    bannerHeight: 0,
    shareData: null,
  }
  private list = createRef<CYListHandle<Row>>()
  private titleBar = createRef<HomeHeaderHandle>()
  private sharing = createRef<ShopSharing>()
  private offset = 0

  componentDidMount() {
    for (const event of ['exhibitionNewEvent', 'pastDuePay', 'FocusStore', 'onLoginSuccess'] as const)
      this.listen(event, this.reloadAll)
    this.listen('merchantNewReLoad', () => this.state.tabKey === 'news' && this.reloadList())
    this.listen('merchantNewDel', id =>
      this.list.current?.setData(this.list.current.getData().filter(row => isGoods(row) || row.id !== id)),
    )
    this.load()
  }

  componentWillUnmount() {
    endVisit()
  }

  private get role() {
    return d.user ? staffRole(this.props.merchantInfo.role) : -1
  }

  private reloadAll = async () => {
    await this.props.reloadRecord()
    // The new record has reached the props when this callback runs.
    this.setState({}, this.load)
  }

  private load = async () => {
    const { code, userCode, origin = {}, fromClerkStyle, defSelectPageName } = this.props
    merchantHomeApi.bizUserMerchantVisit(code)
    followVisit('merchant', origin, homeVisit(code, userCode))
    this.loadFacts()
    const answers = await this.latest(
      Promise.all([
        merchantHomeApi.getMerchantStatus(code),
        merchantHomeApi.getMerchantConfig({ merchantCode: code }),
      ]),
    )
    if (!answers) return
    const [status, config] = answers
    const merchantStatus = status.success ? status.data : this.state.merchantStatus
    const hasGoods = merchantStatus?.event || (this.role >= 0 && merchantStatus?.alltypesEvent)
    const tabArr = config.success
      ? chooseTabs(config.data ?? [], Boolean(hasGoods) && !fromClerkStyle)
      : this.state.tabArr
    const wantsNews = defSelectPageName === 'news' || defSelectPageName === 'MerchantNews'
    this.setState(
      { merchantStatus, tabArr, tabKey: wantsNews ? 'news' : (tabArr[0]?.key ?? 'news') },
      this.reloadList,
    )
    this.loadChips()
  }

  private loadFacts() {
    const { code } = this.props
    this.loadFollowers()
    hasVipSystem(code).then(bMerchantHaveBuyVip => this.setState({ bMerchantHaveBuyVip }))
    if (d.user?.merchantCode !== code) return
    merchantHomeApi
      .eventFastHomePageAsync({ storeCode: code, merchantCode: code, index: 1, limit: 1 })
      .then(({ success, data }) => this.setState({ isCommodity: success && data.list?.length > 0 }))
  }

  private async loadFollowers() {
    const answer = await this.latest(
      merchantHomeApi.merchantFavoriteCount({ merchantCode: this.props.code }),
      'followers',
    )
    if (answer?.success) this.setState({ favoritesCount: answer.data.count })
  }

  private async loadChips() {
    const { code } = this.props
    const answers = await this.latest(
      Promise.all([
        merchantHomeApi.eventType_eventTypeListget(goodsCategoryQuery(code, this.role >= 0, 0)),
        loadNewsTypes(code),
      ]),
      'chips',
    )
    if (!answers) return
    const eventTypeList = answers[0].success ? answers[0].data.typeList : this.state.eventTypeList
    const newsTypeArr = answers[1] ?? this.state.newsTypeArr
    const categoryCode = stillAmong(this.state.categoryCode, eventTypeList)
    const newsType = stillAmong(this.state.newsType, newsTypeArr)
    const isLost = categoryCode !== this.state.categoryCode || newsType !== this.state.newsType
    this.setState(
      { eventTypeList, newsTypeArr, categoryCode, newsType },
      isLost ? this.reloadList : undefined,
    )
  }

  /** A shop whose tabs could not be chosen tries again. */
  private onRefresh = () => {
    if (!this.state.merchantStatus || !this.state.tabArr.length) return this.reloadAll()
    this.props.reloadRecord()
    this.loadFacts()
    this.loadChips()
  }

  private get shrinkHeight() {
    return Math.max(0, this.state.bannerHeight - homeHeaderHeight())
  }

  private reloadList = () => {
    this.list.current?.initRequestNetworkData(true)
    if (this.offset > this.shrinkHeight) this.list.current?.scrollTo(0, this.shrinkHeight)
  }

  private loadPage = async (pageIndex: number): Promise<Loaded<Row> | null> => {
    const { tabKey, categoryCode, newsType } = this.state
    const query = { pageIndex, pageLimit: 20, merchantCode: this.props.code }
    if (!tabKey) return { rows: [], last: true }
    if (tabKey === 'news') return loadHomeNews({ ...query, useCache: 'no', type: newsType || null })
    const typeCodes = JSON.stringify(playTypesFor(this.role >= 0))
    const loaded = loadedOf(
      await merchantHomeApi.eventFastHomePageAsync({
        ...query,
        storeCode: this.props.code,
        sortType: 'customize',
        sortOrder: 'asc',
        typeCodes,
        categoryCode,
      }),
    )
    return loaded && { ...loaded, rows: measuredGoods(loaded.rows, GRID_CARD) }
  }

  private changeTab = (tabKey: ShopTab['key']) =>
    tabKey !== this.state.tabKey && this.setState({ tabKey }, this.reloadList)

  private changeEventType = (categoryCode: CategoryCode) => this.setState({ categoryCode }, this.reloadList)

  private changeNewsType = (newsType: CategoryCode) => this.setState({ newsType }, this.reloadList)

  private openAllEventTypes = () =>
    this.openView('MerchantCardCategorySelectPage', {
      merchantCode: this.props.code,
      eventTypeParams: goodsCategoryQuery(this.props.code, this.role >= 0, 1),
      bShowAllCategory: true,
      onPressItemFunc: this.changeEventType,
    })

  private clickOnTheFocus = async () => {
    const { code, merchantInfo, reloadRecord } = this.props
    const isFocus = merchantInfo.merchant.isFavorites === 1
    const change = isFocus ? collectApi.cancelCollect : collectApi.addToMyCollect
    const { success } = await change({ contentCode: code, type: 'company' })
    if (success) toast(isFocus ? '已取消关注' : '关注成功')
    reloadRecord()
    this.loadFollowers()
  }

  private scrolled = ({ nativeEvent }: NativeSyntheticEvent<NativeScrollEvent>) => {
    this.offset = nativeEvent.contentOffset.y
    this.titleBar.current?.follow(this.offset)
  }

  private shareGoods = (shareData: GoodsEvent) => this.setState({ shareData })

  private renderItem = (row: Row, index: number) =>
    isGoods(row) ? (
      <GoodsCell data={row} index={index} width={GRID_CARD} onShare={this.shareGoods} />
    ) : (
      renderPost(row)
    )

  private renderHeader = () => {
    const { merchantInfo, fromClerkStyle, isLiveStatus, returnToTheStudio } = this.props
    const { merchant } = merchantInfo
    const { favoritesCount, merchantStatus, bMerchantHaveBuyVip, tabArr, tabKey } = this.state
    return (
      <View onLayout={({ nativeEvent }) => this.setState({ bannerHeight: nativeEvent.layout.height })}>
        <AlbumCarousel data={merchant} height={w1(260)} />
        <MerchantInfoPanel
          record={merchantInfo}
          favoritesCount={favoritesCount}
          isFocus={merchant.isFavorites === 1}
          onPressFocus={this.clickOnTheFocus}
        >
          <LiveAndVipCard
            data={merchant}
            merchantStatus={merchantStatus}
            isBuyVip={bMerchantHaveBuyVip}
            returnToTheStudio={isLiveStatus ? returnToTheStudio : undefined}
          />
        </MerchantInfoPanel>
        {!fromClerkStyle && tabKey && tabArr.length > 0 && (
          <TopTabBar tabs={tabArr} selected={tabKey} onSelect={this.changeTab} fontSize={16} />
        )}
      </View>
    )
  }

  private renderChips = () => {
    const { tabKey, eventTypeList, categoryCode, newsTypeArr, newsType } = this.state
    if (tabKey === 'news')
      return <NewsTypeChips types={newsTypeArr} selected={newsType} onSelect={this.changeNewsType} />
    if (!eventTypeList.length) return <View style={{ height: w1(12) }} />
    return (
      <CategoryChipBar
        solid
        data={[{ code: null, name: '全部商品' }, ...eventTypeList]}
        categoryCode={categoryCode}
        changeEventType={this.changeEventType}
        onShowAll={this.openAllEventTypes}
      />
    )
  }

  renderContentView() {
    const { merchantInfo, userId, messageData } = this.props
    const { tabKey, merchantStatus, isCommodity, shareData } = this.state
    const isNews = tabKey === 'news'
    return (
      <>
        <CYList<Row>
          ref={this.list}
          type="waterfallList"
          loadPage={this.loadPage}
          renderItem={this.renderItem}
          renderHeader={this.renderHeader}
          stickyContent={this.renderChips}
          shrinkHeight={this.shrinkHeight}
          numColumns={isNews ? 1 : 2}
          itemOfferLeft={isNews ? 0 : GRID_SIDES}
          skeletons={[isNews ? NewsSkeleton : GoodsSkeleton]}
          isLoadingContent={!tabKey}
          waterfallListRenderEmpty={renderNoRows}
          renderEmptyHeight={screenSize().height * 0.85}
          onRefreshCallBackFunction={this.onRefresh}
          onScroll={this.scrolled}
          isShowOffset
        />
        <ShopHomeTitleBar
          ref={this.titleBar}
          data={merchantInfo.merchant}
          onBack={this.exitView}
          onPressShare={() => this.sharing.current?.share()}
        />
        <ShopSharing
          ref={this.sharing}
          data={merchantInfo.merchant}
          userId={userId}
          hasGoods={Boolean(merchantStatus?.event) && isCommodity}
        />
        <GoodsSharePanel
          goods={shareData}
          isStaff={this.role}
          goBackKey="BusinessHomePage"
          onClose={() => this.setState({ shareData: null })}
        />
        <RedEnvelopeHost messageData={messageData} floating />
      </>
    )
  }
}
