import { useEffect, useRef, useState } from 'react'
import { ScrollView } from 'react-native'
import { w1 } from '../../component/screenScale'
import { emit, listen } from '../../core/events'
import { dragWithMouse } from '../../core/native/mouseDrag'
import { orientation } from '../../core/native/orientation'
import { openRoom } from '../../core/routing/liveRoom'
import { d, save } from '../../core/state'
import type { LiveRoomEntry } from '../../core/types/live'
import { usePager } from '../../large_list/usePager'
import { BaseScreen } from '../../shell/BaseScreen'
import { loadLiveRooms } from '../feeds/loaders'
import { MerchantListItem } from '../feeds/MerchantListItem'
import { IndustryShortcuts } from '../IndustryShortcuts'
import { GuessGoodsBlock } from './GuessGoodsBlock'
import { MallHeading, MallList, mallPage } from './MallList'

/** The live rooms of the moment, in a row that scrolls. */
function LiveStrip() {
  const { paging, pager } = usePager<LiveRoomEntry>(async () => ({
    rows: (await loadLiveRooms(1)) ?? [],
    last: true,
  }))
  useEffect(() => listen('merchantHomeReload', () => pager.refresh()), [pager])
  if (!paging.items.length) return null
  return (
    <>
      <MallHeading>热门直播</MallHeading>
      <ScrollView
        ref={dragWithMouse}
        horizontal
        showsHorizontalScrollIndicator={false}
        contentContainerStyle={{ gap: w1(10), paddingHorizontal: w1(15) }}
      >
        {paging.items.map(room => (
          <MerchantListItem key={room.id} data={room} onPress={openRoom} />
        ))}
      </ScrollView>
    </>
  )
}

/** Its first page is kept, and shows at the next opening until the answer comes. */
function DirectGoodsList() {
  const list = useRef<MallList>(null)
  const [kept] = useState(d.productHomeList ?? undefined)
  useEffect(() => listen('MainHomeMerchantListToTop', () => list.current?.scrollToTop()), [])
  const loadEventsApi = async (pageIndex: number) => {
    const answer = await mallPage(pageIndex)
    if (answer.success && answer.data.index <= 1 && answer.data.list.length)
      save('productHomeList', answer.data.list)
    return answer
  }
  return (
    <MallList ref={list} fetchPage={loadEventsApi} kept={kept}>
      <IndustryShortcuts />
      <LiveStrip />
      <GuessGoodsBlock />
      <MallHeading>商品直选</MallHeading>
    </MallList>
  )
}

/** Goods of all enterprises under adverts, live rooms and what the platform recommends. */
export default class ProductMallPage extends BaseScreen {
  componentDidMount() {
    orientation.portrait()
    this.listen('MainHomeToTop', () => emit('MainHomeMerchantListToTop'))
  }

  renderContentView() {
    return <DirectGoodsList />
  }
}
