import { createRef } from 'react'
import { Animated, StyleSheet, View } from 'react-native'
import { w1 } from '../component/screenScale'
import { colors } from '../component/theme'
import { emit } from '../core/events'
import { QueryEnterpriseLiveBroadcastList } from '../core/routing/liveRoom'
import { d } from '../core/state'
import type { GoodsEvent } from '../core/types/goods'
import type { LiveRoomEntry } from '../core/types/live'
import type { ShortVideoRecord } from '../core/types/shortVideo'
import { CYList } from '../large_list/CYList'
import type { CYListTag } from '../large_list/CYListProps'
import { BaseScreen } from '../shell/BaseScreen'
import { ProductAdvertSwiper } from './adverts/ProductAdvertSwiper'
import { type FeedTab, FeedTabBar } from './FeedTabBar'
import { GoodsSkeleton, RoomSkeleton, VideoSkeleton } from './feeds/FeedSkeletons'
import { type HandOver, homeGoodsQuery, toggled } from './feeds/goodsQuery'
import { goodsRead, keepGoods, keptGoods } from './feeds/keptGoods'
import {
  dataOf,
  loadLiveRooms,
  loadShortVideos,
  loadSpecialOffers,
  measuredGoods,
  PAGE,
} from './feeds/loaders'
import { MerchantListItem } from './feeds/MerchantListItem'
import { ShortVideoItem } from './feeds/ShortVideoItem'
import { HomeGoods } from './HomeGoods'
import { HomeTop, type HomeTopHandle } from './HomeTop'
import { homeEventApi } from './homeEventApi'
import { IndustryShortcuts } from './IndustryShortcuts'
import { KindFilter } from './KindFilter'
import { playingGoods } from './playRule'
import { RecruitBanner } from './RecruitBanner'
import { VideoPlays } from './VideoPlays'

type Feed = CYListTag<any> & FeedTab & { key: string; numColumns: number; itemOfferLeft: number }

interface State {
  productTypeCode?: HandOver
  showListType: string
  /** The goods that show until the first answer. */
  defInitDataList: ReturnType<typeof keptGoods>
  /** Of everything above the tabs of the feeds. */
  bannerHeight: number
}

const skeletons = [GoodsSkeleton, RoomSkeleton, GoodsSkeleton, VideoSkeleton]

/** Where a person starts to shop: adverts, industries, and four feeds behind their tabs. */
export default class MainHome extends BaseScreen<object, State> {
  state: State = { showListType: 'event', defInitDataList: keptGoods(), bannerHeight: 0 }
  private top = createRef<HomeTopHandle>()
  private list = createRef<CYList>()
  private plays = createRef<VideoPlays>()
  private offset = 0
  private answered = false

  constructor(props: object) {
    super(props)
    d.MainHomeTabProps = props
  }

  componentDidMount() {
    this.listen('MainHomeToTop', () => this.list.current?.scrollToTop())
    goodsRead.then(() => {
      if (!this.answered && !this.state.defInitDataList.length) {
        this.setState({ defInitDataList: keptGoods() })
      }
    })
  }

  private loadGoods = async (pageIndex: number) => {
    const { productTypeCode } = this.state
    const page = dataOf(await homeEventApi.eventFastPageAsync(homeGoodsQuery(pageIndex, productTypeCode)))
    this.answered = true
    // Only the first page falls back on what is kept: further on the same goods would stand there twice.
    if (!page) return pageIndex === 1 && !productTypeCode && keptGoods().length ? keptGoods() : null
    if (!page.list) return null
    const goods = measuredGoods(page.list)
    if (page.index <= 1 && !productTypeCode) keepGoods(page.list, goods)
    return goods
  }

  private drawGoods =
    (productListType: 'product_home' | 'product_special') => (data: GoodsEvent, index: number) => (
      <HomeGoods
        data={data}
        index={index}
        listData={this.list.current?.getData() ?? []}
        productListType={productListType}
      />
    )

  private openRoom = (room: LiveRoomEntry) =>
    QueryEnterpriseLiveBroadcastList({ ...room, userId: room.owner, code: room.merchantCode })

  private openVideo = (video: ShortVideoRecord) => {
    const data = this.list.current?.getData() ?? [video]
    this.openView('ShortVideoDetailList', { data, index: data.indexOf(video), pageLimit: PAGE, uiType: 'C' })
  }

  tabArr: Feed[] = [
    {
      key: 'event',
      name: '商品',
      animateOffset: new Animated.Value(1),
      renderItem: this.drawGoods('product_home'),
      requestNetworkData: this.loadGoods,
      numColumns: 2,
      itemOfferLeft: w1(7),
    },
    {
      key: 'live',
      name: '直播',
      animateOffset: new Animated.Value(0),
      renderItem: room => <MerchantListItem data={room} onPress={this.openRoom} />,
      requestNetworkData: loadLiveRooms,
      numColumns: 2,
      itemOfferLeft: w1(7),
    },
    {
      key: 'special',
      name: '特价',
      animateOffset: new Animated.Value(0),
      renderItem: this.drawGoods('product_special'),
      requestNetworkData: loadSpecialOffers,
      numColumns: 2,
      itemOfferLeft: w1(7),
    },
    {
      key: 'video',
      name: '短视频',
      animateOffset: new Animated.Value(0),
      renderItem: video => <ShortVideoItem data={video} onPress={this.openVideo} />,
      requestNetworkData: loadShortVideos,
      numColumns: 1,
      itemOfferLeft: 0,
    },
  ]

  /** A feed begins under the tabs when they have been scrolled to the top. */
  changeTab = (position: number) => {
    this.setState({ showListType: this.tabArr[position].key })
    this.list.current?.switchTags(position)
    if (this.offset > this.state.bannerHeight) this.list.current?.scrollTo(0, this.state.bannerHeight)
  }

  changeColor = (color: string) => this.top.current?.paint(color)

  private changeKind = (kind: HandOver) =>
    this.setState(
      ({ productTypeCode }) => ({ productTypeCode: toggled(productTypeCode, kind) }),
      () => this.list.current?.initRequestNetworkData(true),
    )

  private reloadBlocks = () => {
    emit('merchantHomeReload')
    emit('mainProductReload')
  }

  private renderHeader = () => (
    <View onLayout={({ nativeEvent }) => this.setState({ bannerHeight: nativeEvent.layout.height })}>
      <ProductAdvertSwiper color={colors.main} changeColor={this.changeColor} />
      <IndustryShortcuts />
      <View style={styles.recruit}>
        <RecruitBanner />
      </View>
    </View>
  )

  private renderTabs = () => {
    const { showListType, productTypeCode } = this.state
    return (
      <View style={styles.tabs}>
        <FeedTabBar
          tabArr={this.tabArr}
          onPressChangeTab={this.changeTab}
          height={w1(48)}
          present={this.tabArr.findIndex(({ key }) => key === showListType)}
        />
        {showListType === 'event' && <KindFilter chosen={productTypeCode} onPress={this.changeKind} short />}
      </View>
    )
  }

  renderContentView() {
    const { showListType, defInitDataList, bannerHeight } = this.state
    const { numColumns, itemOfferLeft } = this.tabArr.find(({ key }) => key === showListType)!
    return (
      <View style={styles.screen}>
        <HomeTop ref={this.top} />
        <VideoPlays ref={this.plays}>
          <CYList
            ref={this.list}
            type="waterfallList"
            requestNetworkData={this.loadGoods}
            initData={defInitDataList}
            skeletons={skeletons}
            renderHeader={this.renderHeader}
            stickyContent={this.renderTabs}
            shrinkHeight={bannerHeight}
            numColumns={numColumns}
            itemOfferLeft={itemOfferLeft}
            wrapStyles={styles.list}
            isShowOffset
            hiddenNoMore
            onRefreshCallBackFunction={this.reloadBlocks}
            onScroll={({ nativeEvent }) => {
              this.offset = nativeEvent.contentOffset.y
              this.top.current?.follow(this.offset)
            }}
            onViewableItemsChanged={({ viewableItems }) => {
              if (this.state.showListType === 'event' && viewableItems.length) {
                this.plays.current?.play(playingGoods(viewableItems))
              }
            }}
          >
            {this.tabArr}
          </CYList>
        </VideoPlays>
      </View>
    )
  }
}

const styles = StyleSheet.create({
  screen: { flex: 1, backgroundColor: colors.page },
  list: { minHeight: 500 },
  recruit: { marginTop: w1(10) },
  tabs: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    paddingHorizontal: w1(12),
    backgroundColor: colors.page,
  },
})
