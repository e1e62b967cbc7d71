import { useRef, useState } from 'react'
import { BackButton } from '../../component/bars/BackButton'
import { NavBar } from '../../component/bars/NavBar'
import { radarCalls } from '../../core/calls/radar'
import { emit } from '../../core/events'
import { useMount } from '../../core/hooks/lifetime'
import { useFocus } from '../../core/hooks/useFocus'
import { useScreen } from '../../core/hooks/useScreen'
import { changeView, openView } from '../../core/routing/open'
import { service } from '../../core/service'
import { d } from '../../core/state'
import { LONG, toast } from '../../core/toast'
import { judgeIsEstate } from '../../core/utils/productLabels'
import { FollowContext, FollowStates } from '../overlay/FollowStates'
import type { ListType } from '../overlay/ShortVideoOverlay'
import { shortVideoApi } from '../shortVideoApi'
import { nextPageOf, type ProductFeedParams } from './feedSource'
import type { FeedVideo } from './feedVideo'
import { loadFeedPage } from './loadFeedPage'
import { ShortVideoSwipeList, type ShortVideoSwipeListHandle } from './ShortVideoSwipeList'

const { collect_pingNewsView } = service(radarCalls)

const TITLE_BAR = <NavBar backgroundColor="transparent" statusBarIsWhite leftView={<BackButton white />} />

const ping = ({ merchantCode, id }: FeedVideo) => {
  const userId = d.user?.id
  if (!userId || !merchantCode) return
  collect_pingNewsView({ merchantCode, userId, newsId: String(id), stayTime: 5000, h5Once: Date.now() })
}

const openWall = ({ merchantCode }: FeedVideo) => openView('MerchantShortVideoHome', { merchantCode })

const openGoods = ({ orderEvent: goods }: FeedVideo) => {
  if (goods) openView(judgeIsEstate(goods.typeCode), { eventCode: goods.code, typeCode: goods.typeCode })
}

const edit = (data: FeedVideo) => changeView('ShortVideoEdit', { merchantCode: data.merchantCode, data })

interface Props {
  listType: ListType
  params: ProductFeedParams
}

/** A feed of full-screen videos: first those that the opener has loaded, then further pages from the same source. */
export function VideoFeed({ listType, params }: Props) {
  const { exitView } = useScreen()
  const player = useRef<ShortVideoSwipeListHandle>(null)
  const [follows] = useState(() => new FollowStates())
  const [first] = useState(() => (params.data ?? []).slice(Math.max(0, params.index ?? 0)))
  const source = useRef({ pageIndex: nextPageOf(params), hasMore: true, isLoading: false }).current

  useMount(() => {
    if (first.length) ping(first[0])
  })
  // The user may have signed in or followed an enterprise on another screen.
  useFocus(follows.refresh)

  const loadMore = async (): Promise<void> => {
    if (source.isLoading) return
    if (!source.hasMore) return player.current?.loadEnd()
    source.isLoading = true
    const request = loadFeedPage(params, source.pageIndex, listType === 'first')
    const page = await request.catch(error => console.warn(`a page of videos: ${error}`))
    source.isLoading = false
    player.current?.loadEnd()
    if (!page || !player.current) return
    source.pageIndex++
    source.hasMore = !page.isLast
    player.current.setMoreData(source.hasMore)
    player.current.addMoreSource(page.videos)
    // A full page of goods may hold no video at all.
    if (!page.videos.length && source.hasMore) await loadMore()
  }

  const deleteVideo = async ({ id }: FeedVideo) => {
    const { success, message } = await shortVideoApi.shortVideoDelete({ ids: String(id) })
    toast(message, LONG)
    if (!success) return
    emit('shortVideoListRefresh')
    exitView()
  }

  return (
    <FollowContext value={follows}>
      <ShortVideoSwipeList
        ref={player}
        data={first}
        listType={listType}
        uiType={params.uiType}
        onChange={ping}
        onLoadMore={loadMore}
        onClose={exitView}
        onWall={openWall}
        onGoods={openGoods}
        onDelete={deleteVideo}
        onEdit={edit}
        titleBar={TITLE_BAR}
      />
    </FollowContext>
  )
}
