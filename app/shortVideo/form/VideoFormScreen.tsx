import type { Answer } from '../../core/call'
import { emit } from '../../core/events'
import { pressGuard } from '../../core/pressGuard'
import { LONG, toast } from '../../core/toast'
import type { GoodsEvent } from '../../core/types/goods'
import type { ShortVideoPublishRequest } from '../../core/types/shortVideo'
import { BaseScreen } from '../../shell/BaseScreen'
import type { FeedVideo } from '../feed/feedVideo'
import { DarkPage } from '../look'
import { publishRequest } from './formRules'
import { VideoFormFoot, VideoFormView } from './VideoFormView'

export interface VideoFormState {
  status: 'content' | 'loading'
  title: string
  videoUrl: string
  cover: string
  event?: GoodsEvent
  /** The video that is edited. */
  record?: FeedVideo
}

/** Title, cover and goods of a video, and its way to the review or among the drafts. */
export abstract class VideoFormScreen<P extends { merchantCode?: string }> extends BaseScreen<
  P,
  VideoFormState
> {
  /** Whether there is a video to send. */
  protected abstract hasVideo(): boolean
  protected abstract post(request: ShortVideoPublishRequest): Promise<Answer<null>>

  /** Until the record's goods have loaded, or where they cannot, the link to them stays. */
  private get eventCode() {
    return this.state.event?.code ?? this.state.record?.orderEvent?.code
  }

  private send = async (isDraft: 0 | 1) => {
    const { status, title, videoUrl, cover, event, record } = this.state
    if (status === 'loading' || !this.hasVideo()) return
    if (!isDraft && !event) return toast('请选择商品')
    const { merchantCode } = this.params
    const draft = { merchantCode, id: record?.id, title, videoUrl, cover, eventCode: this.eventCode }
    this.setState({ status: 'loading' })
    const { success, message } = await this.post(publishRequest(draft, isDraft))
    this.setState({ status: 'content' })
    toast(message, LONG)
    if (!success) return
    emit('shortVideoPublish')
    this.exitView()
  }

  private keep = pressGuard.onPress(() => this.send(1))
  private submit = pressGuard.onPress(() => this.send(0))

  private chooseCover = () =>
    this.openView('ShortVideoImageSelect', {
      videoUrl: this.state.videoUrl,
      videoImage: this.state.cover,
      onPressSure: cover => this.setState({ cover }),
    })

  private chooseGoods = () =>
    this.openView('ShortVideoEventSelectPage', {
      eventCode: this.eventCode ?? null,
      onPressSure: event => this.setState({ event }),
    })

  renderContentView() {
    const { status, title, cover, event, record } = this.state
    const foot = <VideoFormFoot onDraft={this.keep} onSubmit={this.submit} />
    return (
      <DarkPage title="发布" onBack={this.exitView} status={status} foot={foot}>
        <VideoFormView
          {...{ title, cover, event }}
          refusal={record?.status === -1 ? (record.reason ?? '') : null}
          onTitle={typed => this.setState({ title: typed })}
          onCover={this.chooseCover}
          onGoods={this.chooseGoods}
        />
      </DarkPage>
    )
  }
}
