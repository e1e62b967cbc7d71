import { useRef, useState } from 'react'
import { ScrollView } from 'react-native'
import { w1 } from '../../component/screenScale'
import { emit } from '../../core/events'
import { useListen, useMount } from '../../core/hooks/lifetime'
import { orientation } from '../../core/native/orientation'
import { openRoom } from '../../core/routing/liveRoom'
import { d, save } from '../../core/state'
import type { LiveRoomEntry } from '../../core/types/live'
import { usePager } from '../../large_list/usePager'
import { loadLiveRooms } from '../feeds/loaders'
import { MerchantListItem } from '../feeds/MerchantListItem'
import { IndustryShortcuts } from '../IndustryShortcuts'
import { GuessGoodsBlock } from './GuessGoodsBlock'
import { MallHeading, MallList, type MallListHandle, mallPage } from './MallList'

/** The live rooms of the moment, in a row that scrolls. */
function LiveStrip() {
  const { paging, pager } = usePager<LiveRoomEntry>(
    async () => ({ rows: (await loadLiveRooms(1)) ?? [], last: true }),
    { reloadsOnReturn: false },
  )
  useListen('merchantHomeReload', () => pager.refresh())
  if (!paging.items.length) return null
  return (
    <>
      <MallHeading>热门直播</MallHeading>
      <ScrollView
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

const loadGoods = async (pageIndex: number) => {
  const answer = await mallPage(pageIndex)
  const { success, data } = answer
  if (success && data && (data.index ?? pageIndex) <= 1) save('productHomeList', data.list)
  return answer
}

/**
 * Goods of all enterprises under adverts, live rooms and what the platform recommends. The first page is kept, and
 * shows at the next opening until the answer comes.
 */
export default function ProductMallPage() {
  const list = useRef<MallListHandle>(null)
  const [kept] = useState(d.productHomeList ?? undefined)
  useMount(() => orientation.portrait())
  useListen('MainHomeToTop', () => emit('MainHomeMerchantListToTop'))
  useListen('MainHomeMerchantListToTop', () => list.current?.scrollToTop())
  return (
    <MallList ref={list} fetchPage={loadGoods} kept={kept}>
      <IndustryShortcuts />
      <LiveStrip />
      <GuessGoodsBlock />
      <MallHeading>商品直选</MallHeading>
    </MallList>
  )
}
