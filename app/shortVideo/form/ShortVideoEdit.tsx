import { goodsCalls } from '../../core/calls/goods'
import { getDataFormJson } from '../../core/mediaContentUtils'
import { service } from '../../core/service'
import { toast } from '../../core/toast'
import type { FeedVideo } from '../feed/feedVideo'
import { shortVideoApi } from '../shortVideoApi'
import { VideoFormScreen, type VideoFormState } from './VideoFormScreen'

const { getEventProductInfo } = service(goodsCalls)

export interface ShortVideoEditParams {
  merchantCode?: string
  data?: FeedVideo
  /** Counts only without `data`. */
  id?: number | string
}

const valuesOf = (record?: FeedVideo) => {
  const { title, videoUrl, videoImg } = getDataFormJson(record)
  return { record, title, videoUrl, cover: videoImg }
}

/** Reworks a draft or a refused video. */
export default class ShortVideoEdit extends VideoFormScreen<ShortVideoEditParams> {
  state: VideoFormState = { status: 'content', ...valuesOf(this.params.data) }

  protected post = shortVideoApi.shortVideoEdit

  async componentDidMount() {
    const code = (this.params.data ?? (await this.loadRecord()))?.orderEvent?.code
    const answer = code ? await this.latest(getEventProductInfo(code)) : null
    // Goods that the user has chosen meanwhile stay.
    if (answer?.success) this.setState(({ event }) => ({ event: event ?? answer.data }))
  }

  private async loadRecord() {
    const { id } = this.params
    const answer = id ? await this.latest(shortVideoApi.getVideoInfoByIdAsync({ id })) : null
    if (!answer?.success) return void toast(answer?.message)
    this.setState(valuesOf(answer.data))
    return answer.data
  }

  protected hasVideo() {
    return Boolean(this.state.record)
  }
}
