import { openView } from '../../core/routing/open'
import type { ShortVideoRecord } from '../../core/types/shortVideo'
import { DarkPage } from '../look'
import { ownMerchantCode, shortVideoApi } from '../shortVideoApi'
import { ShortVideoTile } from './ShortVideoTile'
import { GRID_PAGE, VideoGrid } from './VideoGrid'

const RELOAD_ON = ['shortVideoPublish', 'shortVideoListRefresh', 'videoAgree', 'videoDisAgree'] as const

const request = (pageIndex: number) =>
  shortVideoApi.getMerchantVideoList({
    pageIndex,
    pageLimit: GRID_PAGE,
    merchantCode: ownMerchantCode(),
    isDraft: 0,
  })

const play = (data: ShortVideoRecord[], index: number) =>
  openView('ShortVideoDetailList', {
    data,
    index,
    merchantCode: ownMerchantCode(),
    pageLimit: GRID_PAGE,
    uiType: 'B',
  })

/** The videos that the user's enterprise has submitted, each with the state of its review. */
export default function ShortVideoPage() {
  return (
    <DarkPage title="作品" scroll={false}>
      <VideoGrid
        request={request}
        reloadOn={RELOAD_ON}
        isDark
        emptyText="还没有发布过视频"
        renderTile={(data, index, loaded) => (
          <ShortVideoTile data={data} index={index} onPress={(_, place) => play(loaded(), place)} />
        )}
      />
    </DarkPage>
  )
}
