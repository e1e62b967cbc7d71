import { Animated } from 'react-native'
import { openRoom } from '../core/routing/liveRoom'
import { openView } from '../core/routing/open'
import type { GoodsEvent } from '../core/types/goods'
import type { ShortVideoRecord } from '../core/types/shortVideo'
import type { CYListTag, RequestPage } from '../large_list/CYListProps'
import type { FeedTab } from './FeedTabBar'
import { GoodsSkeleton, RoomSkeleton, VideoSkeleton } from './feeds/FeedSkeletons'
import { loadLiveRooms, loadShortVideos, loadSpecialOffers, PAGE } from './feeds/loaders'
import { MerchantListItem } from './feeds/MerchantListItem'
import { ShortVideoItem } from './feeds/ShortVideoItem'
import { HomeGoods } from './HomeGoods'

export interface Feed extends CYListTag<any>, FeedTab {
  key: 'event' | 'live' | 'special' | 'video'
  name: string
  columns: number
}

export const skeletons = [GoodsSkeleton, RoomSkeleton, GoodsSkeleton, VideoSkeleton]

/** The feeds in the order of their tabs. `shown` answers the items of the one on show. */
export const homeFeeds = (requestGoods: RequestPage<GoodsEvent>, shown: () => readonly unknown[]): Feed[] => {
  const drawGoods =
    (productListType: 'product_home' | 'product_special') => (data: GoodsEvent, index: number) => (
      <HomeGoods
        data={data}
        index={index}
        listData={shown as () => GoodsEvent[]}
        productListType={productListType}
      />
    )

  const openVideo = (video: ShortVideoRecord) => {
    const data = shown() as ShortVideoRecord[]
    openView('ShortVideoDetailList', { data, index: data.indexOf(video), pageLimit: PAGE, uiType: 'C' })
  }

  return [
    {
      key: 'event',
      name: '商品',
      animateOffset: new Animated.Value(1),
      renderItem: drawGoods('product_home'),
      requestNetworkData: requestGoods,
      columns: 2,
    },
    {
      key: 'live',
      name: '直播',
      animateOffset: new Animated.Value(0),
      renderItem: room => <MerchantListItem data={room} onPress={openRoom} />,
      requestNetworkData: loadLiveRooms,
      columns: 2,
    },
    {
      key: 'special',
      name: '特价',
      animateOffset: new Animated.Value(0),
      renderItem: drawGoods('product_special'),
      requestNetworkData: loadSpecialOffers,
      columns: 2,
    },
    {
      key: 'video',
      name: '短视频',
      animateOffset: new Animated.Value(0),
      renderItem: video => <ShortVideoItem data={video} onPress={openVideo} />,
      requestNetworkData: loadShortVideos,
      columns: 1,
    },
  ]
}
