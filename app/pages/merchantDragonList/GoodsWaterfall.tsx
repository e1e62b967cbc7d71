import type { ComponentProps, Ref } from 'react'
import { useImperativeHandle, useLayoutEffect, useRef, useState } from 'react'
import { w1 } from '../../component/screenScale'
import { GoodsSharePanel } from '../../component/shareModule/GoodsSharePanel'
import { EmptyView } from '../../component/states/EmptyView'
import { colors } from '../../component/theme'
import type { Answer, Page } from '../../core/call'
import { useChange } from '../../core/hooks/lifetime'
import { useEffectEvent } from '../../core/hooks/useEffectEvent'
import { screenSize } from '../../core/native/screenSize'
import type { GoodsEvent } from '../../core/types/goods'
import { GoodsSkeleton } from '../../home/feeds/FeedSkeletons'
import { measuredGoods } from '../../home/feeds/loaders'
import { playingGoods } from '../../home/playRule'
import { VideoPlays, type VideoPlaysHandle } from '../../home/VideoPlays'
import { CYList, type CYListHandle } from '../../large_list/CYList'
import type { CYListProps } from '../../large_list/CYListProps'
import { NextPageFooter } from '../../large_list/NextPageFooter'
import { quietPage } from '../../large_list/paging'
import { GoodsCell } from './GoodsCell'

export const GRID_CARD = 168
/** Free space beside the two columns. */
export const GRID_SIDES = w1(10)

export interface GoodsWaterfallHandle {
  /** Loads the first page again, and scrolls to an offset. */
  reload(offset?: number): void
  /** Loads all rows again, and keeps the place. */
  update(): void
  scrollTo(offset: number): void
}

interface Props
  extends Pick<
    CYListProps<GoodsEvent>,
    'renderHeader' | 'stickyContent' | 'shrinkHeight' | 'onScroll' | 'onRefreshCallBackFunction'
  > {
  ref?: Ref<GoodsWaterfallHandle>
  /** Pages count from 1. Null while the query is not known. */
  fetchPage: (pageIndex: number, isFirst: boolean) => Promise<Answer<Page<GoodsEvent> | null> | null>
  /** What `fetchPage` asks for. Another value starts the list over, so keep it in the state. */
  query?: unknown
  /** Shown until the first page arrives. */
  kept?: GoodsEvent[]
  /** Titles take one line, so that the cards of a row are equally high. */
  evenRows?: boolean
  /** Each card gets a share button. */
  shares?: boolean
  /** In place of the usual cell. */
  renderItem?: CYListProps<GoodsEvent>['renderItem']
  footer?: ComponentProps<typeof NextPageFooter>['look']
}

export const renderNoRows = () => (
  <EmptyView noticeString="努力加载完成，但列表空空如也" fontColor={colors.hint} />
)

/** Goods in two columns, page by page. The newest query wins, and a failed page is asked for again. */
export function GoodsWaterfall({
  ref,
  fetchPage,
  query,
  kept,
  evenRows = false,
  shares = false,
  footer,
  ...list
}: Props) {
  const [shared, setShared] = useState<GoodsEvent | null>(null)
  const rows = useRef<CYListHandle<GoodsEvent>>(null)
  const plays = useRef<VideoPlaysHandle>(null)

  const scrollTo = (offset: number) => rows.current?.scrollTo(0, offset)
  const reload = (offset = 0) => {
    rows.current?.initRequestNetworkData(true)
    scrollTo(offset)
  }
  const update = () => rows.current?.reload()
  useImperativeHandle(ref, () => ({ reload, update, scrollTo }))

  useChange(query, () => reload())

  const measure = (goods: GoodsEvent[]) => measuredGoods(goods, GRID_CARD, !evenRows)
  const showKept = useEffectEvent((goods: GoodsEvent[]) => rows.current?.setData(measure(goods)))
  useLayoutEffect(() => {
    if (kept) showKept(kept)
  }, [kept])

  const loadPage = async (pageIndex: number, isFirst: boolean) => {
    const loaded = quietPage(await fetchPage(pageIndex, isFirst))
    return loaded && { ...loaded, rows: measure([...loaded.rows]) }
  }

  const renderCell = (data: GoodsEvent, index: number) => (
    <GoodsCell
      data={data}
      index={index}
      width={GRID_CARD}
      isWaterfallList={!evenRows}
      onShare={shares ? setShared : undefined}
    />
  )

  return (
    <VideoPlays ref={plays}>
      <CYList<GoodsEvent>
        {...list}
        ref={rows}
        type="waterfallList"
        loadPage={loadPage}
        renderItem={list.renderItem ?? renderCell}
        itemOfferLeft={GRID_SIDES}
        skeletons={[GoodsSkeleton]}
        waterfallListRenderEmpty={renderNoRows}
        renderEmptyHeight={list.renderHeader && screenSize().height * 0.8}
        renderPagingFooter={
          footer && ((paging, onMore) => <NextPageFooter paging={paging} look={footer} onMore={onMore} />)
        }
        onViewableItemsChanged={({ viewableItems }) => plays.current?.play(playingGoods(viewableItems))}
        isShowOffset
      />
      <GoodsSharePanel goods={shared} onClose={() => setShared(null)} />
    </VideoPlays>
  )
}
