import { toast } from '../../core/toast'
import type { GoodsEvent } from '../../core/types/goods'
import type { ShortVideoPublishRequest } from '../../core/types/shortVideo'
import { videoShotImg } from '../../core/utils/mediaAddress'
import { shortVideoApi } from '../shortVideoApi'
import { VideoFormScreen, type VideoFormState } from './VideoFormScreen'

export interface ShortVideoPublishParams {
  merchantCode?: string
  event?: GoodsEvent
  /** A video that lies in the object storage. */
  videoUrl?: string
  /** The platform has taken the video, for the review or as a draft. */
  onSent?: () => void
}

export default class ShortVideoPublish extends VideoFormScreen<ShortVideoPublishParams> {
  state: VideoFormState = {
    status: 'content',
    title: '',
    videoUrl: this.params.videoUrl ?? '',
    cover: videoShotImg(this.params.videoUrl),
    event: this.params.event,
  }

  protected async post(request: ShortVideoPublishRequest) {
    const answer = await shortVideoApi.shortVideoPublish(request)
    if (answer.success) this.params.onSent?.()
    return answer
  }

  protected hasVideo() {
    if (!this.state.videoUrl) toast('未选择视频')
    return Boolean(this.state.videoUrl)
  }
}
