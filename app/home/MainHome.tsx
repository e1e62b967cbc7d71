import { createRef } from 'react'
import { type NativeScrollEvent, type NativeSyntheticEvent, StyleSheet, View } from 'react-native'
import { w1 } from '../component/screenScale'
import { colors } from '../component/theme'
import { emit } from '../core/events'
import { d } from '../core/state'
import { CYList, type CYListHandle } from '../large_list/CYList'
import { BaseScreen } from '../shell/BaseScreen'
import { FeedTabBar } from './FeedTabBar'
import { GoodsFeed } from './feeds/goodsFeed'
import { type HandOver, toggled } from './feeds/goodsQuery'
import { HomeBlocks } from './HomeBlocks'
import { HomeTop, type HomeTopHandle } from './HomeTop'
import { type Feed, homeFeeds, skeletons } from './homeFeeds'
import { KindFilter } from './KindFilter'
import { playingGoods } from './playRule'
import { VideoPlays } from './VideoPlays'

interface State {
  productTypeCode?: HandOver
  showListType: Feed['key']
  /** Of everything above the tabs of the feeds. */
  bannerHeight: number
}

/** Where a person starts to shop: adverts, industries, and four feeds behind their tabs. */
export default class MainHome extends BaseScreen<object, State> {
  state: State = { showListType: 'event', bannerHeight: 0 }
  private top = createRef<HomeTopHandle>()
  private list = createRef<CYListHandle>()
  private plays = createRef<VideoPlays>()
  private goods = new GoodsFeed()
  /** The goods that show until the first answer. */
  private defInitDataList = this.goods.first
  private offset = 0

  private requestGoods = (page: number) => this.goods.page(page, this.state.productTypeCode)

  tabArr = homeFeeds(this.requestGoods, () => this.list.current?.getData() ?? [])

  constructor(props: object) {
    super(props)
    d.MainHomeTabProps = props
    this.goods.begin()
  }

  componentDidMount() {
    this.listen('MainHomeToTop', () => this.list.current?.scrollToTop())
  }

  /** A feed begins under the tabs when they have been scrolled to the top. */
  changeTab = (position: number) => {
    const { bannerHeight } = this.state
    this.setState({ showListType: this.tabArr[position].key })
    this.list.current?.switchTags(position)
    if (this.offset > bannerHeight) this.list.current?.scrollTo(0, bannerHeight)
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

  private scrolled = ({ nativeEvent }: NativeSyntheticEvent<NativeScrollEvent>) => {
    this.offset = nativeEvent.contentOffset.y
    this.top.current?.follow(this.offset)
  }

  private watch = ({ viewableItems }: { viewableItems: { item: any; index: number | null }[] }) => {
    if (this.state.showListType === 'event' && viewableItems.length) {
      this.plays.current?.play(playingGoods(viewableItems))
    }
  }

  private renderHeader = () => (
    <HomeBlocks changeColor={this.changeColor} onHeight={bannerHeight => this.setState({ bannerHeight })} />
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
    const { showListType, bannerHeight } = this.state
    return (
      <View style={styles.screen}>
        <HomeTop ref={this.top} />
        <VideoPlays ref={this.plays}>
          <CYList
            ref={this.list}
            type="waterfallList"
            requestNetworkData={this.requestGoods}
            initData={this.defInitDataList}
            skeletons={skeletons}
            renderHeader={this.renderHeader}
            stickyContent={this.renderTabs}
            shrinkHeight={bannerHeight}
            numColumns={this.tabArr.find(({ key }) => key === showListType)!.columns}
            itemOfferLeft={w1(7)}
            wrapStyles={styles.list}
            isShowOffset
            hiddenNoMore
            onRefreshCallBackFunction={this.reloadBlocks}
            onScroll={this.scrolled}
            onViewableItemsChanged={this.watch}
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
  tabs: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    paddingHorizontal: w1(12),
    backgroundColor: colors.page,
  },
})
