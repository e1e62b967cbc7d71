import { type ReactElement, useRef, useState } from 'react'
import { w1 } from '../../component/screenScale'
import { EmptyView } from '../../component/states/EmptyView'
import { colors } from '../../component/theme'
import type { Answer, Page } from '../../core/call'
import type { EventName } from '../../core/events'
import { useListen } from '../../core/hooks/lifetime'
import { toast } from '../../core/toast'
import type { ShortVideoRecord } from '../../core/types/shortVideo'
import { CYList, type CYListHandle } from '../../large_list/CYList'
import { TILE } from './VideoTile'

export const GRID_PAGE = 20

interface Props {
  /** Loads a page. Returns null if there is nothing to load. */
  request: (pageIndex: number) => Promise<Answer<Page<ShortVideoRecord>>> | null
  /** `loaded` returns all videos that the grid has loaded. */
  renderTile: (record: ShortVideoRecord, index: number, loaded: () => ShortVideoRecord[]) => ReactElement
  reloadOn: readonly EventName[]
  ground: string
  emptyText: string
}

/** A grid of video covers in three columns. */
export function VideoGrid({ request, renderTile, reloadOn, ground, emptyText }: Props) {
  const list = useRef<CYListHandle<ShortVideoRecord>>(null)
  const [height, setHeight] = useState<number>()
  useListen(reloadOn, () => list.current?.initRequestNetworkData())

  const loadPage = async (pageIndex: number) => {
    const answer = await request(pageIndex)
    if (answer && !answer.success) {
      if (answer.resultCode !== 'http.error') toast(answer.message)
      return null
    }
    const rows = answer?.data.list ?? []
    return { rows, last: rows.length < GRID_PAGE }
  }
  const loaded = () => [...(list.current?.getData() ?? [])]
  return (
    <CYList<ShortVideoRecord>
      ref={list}
      type="waterfallList"
      numColumns={3}
      itemOfferLeft={w1(12)}
      initItemHeight={TILE.height + w1(10)}
      isShowOffset
      noMorerenderTextColor={colors.hint}
      loadPage={loadPage}
      renderItem={(record, index) => renderTile(record, index, loaded)}
      wrapStyles={{ backgroundColor: ground, paddingTop: w1(12) }}
      onSizeChange={size => setHeight(size.height - w1(12))}
      waterfallListRenderEmpty={() => (
        <EmptyView noticeString={emptyText} height={height} fontColor={colors.hint} />
      )}
    />
  )
}
