import type { ShortVideoRecord } from '../../core/types/shortVideo'
import { BaseScreen } from '../../shell/BaseScreen'
import { DarkPage, dark } from '../look'
import { ownMerchantCode, shortVideoApi } from '../shortVideoApi'
import { GRID_PAGE, VideoGrid } from './VideoGrid'
import { VideoTile } from './VideoTile'

const RELOAD_ON = ['shortVideoPublish', 'shortVideoListRefresh', 'videoAgree', 'videoDisAgree'] as const

const request = (pageIndex: number) =>
  shortVideoApi.getMerchantVideoList({
    pageIndex,
    pageLimit: GRID_PAGE,
    merchantCode: ownMerchantCode(),
    isDraft: 0,
  })

/** The videos that the user's enterprise has submitted, each with the state of its review. */
export default class ShortVideoPage extends BaseScreen {
  private play(data: ShortVideoRecord[], index: number) {
    const merchantCode = ownMerchantCode()
    this.openView('ShortVideoDetailList', { data, index, merchantCode, pageLimit: GRID_PAGE, uiType: 'B' })
  }

  renderContentView() {
    return (
      <DarkPage title="作品" onBack={this.exitView} scroll={false}>
        <VideoGrid
          request={request}
          reloadOn={RELOAD_ON}
          ground={dark.ground}
          emptyText="还没有发布过视频"
          renderTile={(data, index, loaded) => (
            <VideoTile data={data} index={index} onPress={(_, place) => this.play(loaded(), place)} />
          )}
        />
      </DarkPage>
    )
  }
}
