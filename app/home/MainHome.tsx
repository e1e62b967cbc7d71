import { useRef, useState } from 'react'
import { type NativeScrollEvent, type NativeSyntheticEvent, StyleSheet, View } from 'react-native'
import { TabBarFade } from '../component/layout/TabBarFade'
import { w1 } from '../component/screenScale'
import { colors } from '../component/theme'
import { emit } from '../core/events'
import { useListen, useNewDay } from '../core/hooks/lifetime'
import { useReturn } from '../core/hooks/useReturn'
import { screenSize } from '../core/native/screenSize'
import { d } from '../core/state'
import { CYList, type CYListHandle } from '../large_list/CYList'
import { ADVERTS_HEIGHT, type AdvertSwiperHandle } from './adverts/ProductAdvertSwiper'
import { FeedTabBar } from './FeedTabBar'
import { GoodsFeed } from './feeds/goodsFeed'
import { type HandOver, toggled } from './feeds/goodsQuery'
import { HomeBlocks } from './HomeBlocks'
import { HomeTop, type HomeTopHandle } from './HomeTop'
import { type Feed, homeFeeds, skeletons } from './homeFeeds'
import { KindFilter } from './KindFilter'
import { playingGoods } from './playRule'
import { VideoPlays, type VideoPlaysHandle } from './VideoPlays'

const reloadBlocks = () => {
  emit('merchantHomeReload')
  emit('mainProductReload')
}

/** The numbers of the main tabs also stand on this page. Their code comes after the first screen. */
const refresh = () => {
  emit('msgTips', null)
  reloadBlocks()
}

/** Where a person starts to shop: adverts, industries, and four feeds behind their tabs. */
export default function MainHome(props: object) {
  const top = useRef<HomeTopHandle>(null)
  const adverts = useRef<AdvertSwiperHandle>(null)
  const list = useRef<CYListHandle>(null)
  const plays = useRef<VideoPlaysHandle>(null)
  const offset = useRef(0)
  const [shown, setShown] = useState<Feed['key']>('event')
  const [kind, setKind] = useState<HandOver>()
  /** The height of all that stands above the tabs of the feeds. */
  const [bannerHeight, setBannerHeight] = useState(0)

  const latestKind = useRef(kind)
  const [{ feeds, requestGoods, kept }] = useState(() => {
    d.MainHomeTabProps = props
    const goods = new GoodsFeed()
    goods.begin()
    const request = (page: number) => goods.page(page, latestKind.current)
    return {
      requestGoods: request,
      /** The goods that show until the first answer. */
      kept: goods.first,
      feeds: homeFeeds(request, () => list.current?.getData() ?? []),
    }
  })
  useListen('MainHomeToTop', () => list.current?.scrollToTop())
  const reload = () => {
    list.current?.reload()
    reloadBlocks()
  }
  // What was asked for with a session that had ended was refused.
  useListen('Logout', reload)
  useNewDay(reload)
  // A notice leads to the videos of the user's own enterprise, where he may delete one that stands here.
  useListen('shortVideoListRefresh', () => list.current?.reload())
  useReturn(() => shown === 'live' && list.current?.follow())

  /** A feed begins under the tabs when they have been scrolled to the top. */
  const changeTab = (position: number) => {
    setShown(feeds[position].key)
    list.current?.switchTags(position)
    // An animation would end where it is when the content of the feed comes.
    if (offset.current > bannerHeight) list.current?.scrollTo(0, bannerHeight, false)
  }

  const changeKind = (pressed: HandOver) => {
    latestKind.current = toggled(kind, pressed)
    setKind(latestKind.current)
    list.current?.initRequestNetworkData(true)
  }

  const onScroll = ({ nativeEvent }: NativeSyntheticEvent<NativeScrollEvent>) => {
    offset.current = nativeEvent.contentOffset.y
    top.current?.follow(offset.current)
    adverts.current?.setAutoplay(offset.current < ADVERTS_HEIGHT)
  }

  const playInView = ({ viewableItems }: { viewableItems: { item: any; index: number | null }[] }) => {
    if (shown === 'event' && viewableItems.length) plays.current?.play(playingGoods(viewableItems))
  }

  const renderTabs = () => (
    <View style={styles.tabs}>
      <FeedTabBar
        tabArr={feeds}
        onPressChangeTab={changeTab}
        height={w1(48)}
        shown={feeds.findIndex(({ key }) => key === shown)}
      />
      {shown === 'event' && <KindFilter chosen={kind} onPress={changeKind} short />}
    </View>
  )

  return (
    <View style={styles.screen}>
      <HomeTop ref={top} />
      <VideoPlays ref={plays}>
        <CYList
          ref={list}
          type="waterfallList"
          requestNetworkData={requestGoods}
          initData={kept}
          skeletons={skeletons}
          renderHeader={() => (
            <HomeBlocks
              adverts={adverts}
              changeColor={color => top.current?.paint(color)}
              onHeight={setBannerHeight}
            />
          )}
          stickyContent={renderTabs}
          shrinkHeight={bannerHeight}
          // While a feed loads, its tabs can stay at the top.
          renderEmptyHeight={screenSize().height}
          numColumns={feeds.find(({ key }) => key === shown)!.columns}
          itemOfferLeft={w1(7)}
          wrapStyles={styles.list}
          isShowOffset
          hiddenNoMore
          onRefreshCallBackFunction={refresh}
          onScroll={onScroll}
          onViewableItemsChanged={playInView}
        >
          {feeds}
        </CYList>
      </VideoPlays>
      <TabBarFade />
    </View>
  )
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
