import type { ComponentProps } from 'react'
import { Component, createRef } from 'react'
import { w1 } from '../../component/screenScale'
import { GoodsSharePanel } from '../../component/shareModule/GoodsSharePanel'
import { EmptyView } from '../../component/states/EmptyView'
import { colors } from '../../component/theme'
import type { Answer, Page } from '../../core/call'
import { screenSize } from '../../core/native/screenSize'
import { eventAttend } from '../../core/share/eventAttend'
import type { GoodsEvent } from '../../core/types/goods'
import { GoodsSkeleton } from '../../home/feeds/FeedSkeletons'
import { measuredGoods } from '../../home/feeds/loaders'
import { playingGoods } from '../../home/playRule'
import { VideoPlays, type VideoPlaysHandle } from '../../home/VideoPlays'
import { CYList, type CYListHandle } from '../../large_list/CYList'
import type { CYListProps } from '../../large_list/CYListProps'
import { PagingFooter } from '../../merchantNews/newItem/PagingFooter'
import { GoodsCell } from './GoodsCell'

export const GRID_CARD = 168
/** Free space beside the two columns. */
export const GRID_SIDES = w1(10)

interface Props
  extends Pick<
    CYListProps<GoodsEvent>,
    'renderHeader' | 'stickyContent' | 'shrinkHeight' | 'onScroll' | 'onRefreshCallBackFunction'
  > {
  /** Pages count from 1. Null while the query is not known. */
  fetchPage: (pageIndex: number) => Promise<Answer<Page<GoodsEvent>> | null>
  /** Shown until the first page arrives. */
  kept?: GoodsEvent[]
  /** Titles take one line, so that the cards of a row are equally high. */
  evenRows?: boolean
  /** Each card gets a share button. */
  shares?: boolean
  /** Whoever shares goods takes part in their offer. */
  attends?: boolean
  /** In place of the usual cell. */
  renderItem?: CYListProps<GoodsEvent>['renderItem']
  footer?: ComponentProps<typeof PagingFooter>['look']
}

export const renderNoRows = () => (
  <EmptyView noticeString="努力加载完成，但列表空空如也" fontColor={colors.hint} />
)

/** Goods in two columns, page by page. The newest query wins, and a failed page is asked for again. */
export class GoodsWaterfall extends Component<Props, { shared: GoodsEvent | null }> {
  state = { shared: null as GoodsEvent | null }
  private list = createRef<CYListHandle<GoodsEvent>>()
  private plays = createRef<VideoPlaysHandle>()

  componentDidMount() {
    this.showKept()
  }

  componentDidUpdate({ kept }: Props) {
    if (kept !== this.props.kept) this.showKept()
  }

  private showKept() {
    if (this.props.kept) this.list.current?.setData(this.measured(this.props.kept))
  }

  /** Starts over with the present query, at an offset. */
  reload(offset = 0): void {
    this.list.current?.initRequestNetworkData(true)
    this.scrollTo(offset)
  }

  scrollTo(offset: number): void {
    this.list.current?.scrollTo(0, offset)
  }

  private measured = (list: GoodsEvent[]) => measuredGoods(list, GRID_CARD, !this.props.evenRows)

  private loadPage = async (pageIndex: number) => {
    const answer = await this.props.fetchPage(pageIndex)
    if (!answer?.success) return null
    const { list, index, page } = answer.data
    return { rows: this.measured(list ?? []), last: index >= page }
  }

  private share = (shared: GoodsEvent | null) => this.setState({ shared })

  private renderCell = (data: GoodsEvent, index: number) => (
    <GoodsCell
      data={data}
      index={index}
      width={GRID_CARD}
      isWaterfallList={!this.props.evenRows}
      onShare={this.props.shares ? this.share : undefined}
    />
  )

  render() {
    const { fetchPage, kept, evenRows, shares, attends, footer, ...list } = this.props
    const { shared } = this.state
    return (
      <VideoPlays ref={this.plays}>
        <CYList<GoodsEvent>
          {...list}
          ref={this.list}
          type="waterfallList"
          loadPage={this.loadPage}
          renderItem={list.renderItem ?? this.renderCell}
          itemOfferLeft={GRID_SIDES}
          skeletons={[GoodsSkeleton]}
          waterfallListRenderEmpty={renderNoRows}
          renderEmptyHeight={list.renderHeader && screenSize().height * 0.8}
          renderPagingFooter={
            footer && ((paging, onMore) => <PagingFooter paging={paging} look={footer} onMore={onMore} />)
          }
          onViewableItemsChanged={({ viewableItems }) =>
            this.plays.current?.play(playingGoods(viewableItems))
          }
          isShowOffset
        />
        <GoodsSharePanel
          goods={shared}
          onPressShareSuccess={() => attends && shared && eventAttend(shared)}
          onClose={() => this.share(null)}
        />
      </VideoPlays>
    )
  }
}
