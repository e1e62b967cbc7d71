import { useFields } from '../../core/hooks/useFields'
import { toast } from '../../core/toast'
import type { GoodsEvent } from '../../core/types/goods'
import { videoShotImg } from '../../core/utils/mediaAddress'
import { shortVideoApi } from '../shortVideoApi'
import { publishRequest, type VideoDraft } from './formRules'
import { type VideoFields, VideoForm } from './VideoForm'

export interface ShortVideoPublishParams {
  merchantCode?: string
  event?: GoodsEvent
  /** The address of the uploaded video. */
  videoUrl?: string
  /** The platform has accepted the video, for the review or as a draft. */
  onSent?: () => void
}

export default function ShortVideoPublish(params: ShortVideoPublishParams) {
  const { merchantCode, event, videoUrl = '', onSent } = params
  const [fields, change] = useFields<VideoFields>({
    title: '',
    videoUrl,
    cover: videoShotImg(params.videoUrl),
    event,
  })

  const hasVideo = () => {
    if (!videoUrl) toast('未选择视频')
    return Boolean(videoUrl)
  }

  const post = async (draft: VideoDraft, isDraft: 0 | 1) => {
    const answer = await shortVideoApi.shortVideoPublish(publishRequest(draft, isDraft))
    if (answer.success) onSent?.()
    return answer
  }

  return (
    <VideoForm
      merchantCode={merchantCode}
      fields={fields}
      hasVideo={hasVideo}
      post={post}
      onChange={change}
    />
  )
}
