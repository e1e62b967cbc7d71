import { createRef } from 'react'
import { NavBar } from '../../component/bars/NavBar'
import { radarCalls } from '../../core/calls/radar'
import { emit } from '../../core/events'
import { service } from '../../core/service'
import { d } from '../../core/state'
import { LONG, toast } from '../../core/toast'
import { judgeIsEstate } from '../../core/utils/productLabels'
import { BaseScreen } from '../../shell/BaseScreen'
import { FollowContext, FollowStates } from '../overlay/FollowStates'
import type { ListType } from '../overlay/ShortVideoOverlay'
import { shortVideoApi } from '../shortVideoApi'
import { nextPageOf, type ProductFeedParams } from './feedSource'
import type { FeedVideo } from './feedVideo'
import { loadFeedPage } from './loadFeedPage'
import { ShortVideoSwipeList } from './ShortVideoSwipeList'

const { collect_pingNewsView } = service(radarCalls)

/** Full-screen videos one after the other: those that the opener holds, then further pages of their source. */
export abstract class FeedScreen<P extends ProductFeedParams> extends BaseScreen<P> {
  protected abstract listType: ListType
  private player = createRef<ShortVideoSwipeList>()
  private follows = new FollowStates()
  private shown = (this.params.data ?? []).slice(Math.max(0, this.params.index ?? 0))
  private pageIndex = nextPageOf(this.params)
  private hasMore = true
  private isLoading = false
  private titleBar = (
    <NavBar backgroundColor="transparent" statusBarIsWhite leftView={this.getBackView('bgWhite')} />
  )

  componentDidMount() {
    if (this.shown.length) this.ping(this.shown[0])
    // On another screen the user may have signed in, or followed an enterprise.
    this.hold(this.props.navigation.addListener('focus', this.follows.refresh))
  }

  private ping = ({ merchantCode, id }: FeedVideo) => {
    const userId = d.user?.id
    if (!userId || !merchantCode) return
    collect_pingNewsView({ merchantCode, userId, newsId: String(id), stayTime: 5000, h5Once: Date.now() })
  }

  private loadMoreList = async (): Promise<void> => {
    if (this.isLoading) return
    if (!this.hasMore) return this.player.current?.loadEnd()
    this.isLoading = true
    const request = loadFeedPage(this.params, this.pageIndex, this.listType === 'first')
    const page = await request.catch(error => console.warn(`a page of videos: ${error}`))
    this.isLoading = false
    const player = this.player.current
    player?.loadEnd()
    if (!page || !player) return
    this.pageIndex++
    this.hasMore = !page.isLast
    player.setMoreData(this.hasMore)
    player.addMoreSource(page.videos)
    // A full page of goods may hold no video at all.
    if (!page.videos.length && this.hasMore) await this.loadMoreList()
  }

  private openWall = ({ merchantCode }: FeedVideo) =>
    this.openView('MerchantShortVideoHome', { merchantCode })

  private openGoods = ({ orderEvent: goods }: FeedVideo) => {
    if (goods)
      this.openView(judgeIsEstate(goods.typeCode), { eventCode: goods.code, typeCode: goods.typeCode })
  }

  private edit = (data: FeedVideo) =>
    this.changeView('ShortVideoEdit', { merchantCode: data.merchantCode, data })

  private delete = async ({ id }: FeedVideo) => {
    const { success, message } = await shortVideoApi.shortVideoDelete({ ids: String(id) })
    toast(message, LONG)
    if (!success) return
    emit('shortVideoListRefresh')
    this.whenOnTop(this.exitView)
  }

  renderContentView() {
    return (
      <FollowContext value={this.follows}>
        <ShortVideoSwipeList
          ref={this.player}
          data={this.shown}
          listType={this.listType}
          uiType={this.params.uiType}
          changeCallBack={this.ping}
          onLoadMore={this.loadMoreList}
          exitView={this.exitView}
          shortVideoHome={this.openWall}
          eventDetail={this.openGoods}
          deleteOnPress={this.delete}
          editOnPress={this.edit}
          titleBar={this.titleBar}
        />
      </FollowContext>
    )
  }
}
