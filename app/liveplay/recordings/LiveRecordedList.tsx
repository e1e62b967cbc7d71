import { BigButton } from '../../component/buttons/BigButton'
import { type LiveAlertData, LiveAlertDialog } from '../../component/dialogs/LiveAlertDialog'
import { Page } from '../../component/layout/Page'
import { EmptyView } from '../../component/states/EmptyView'
import { emit } from '../../core/events'
import { toast } from '../../core/toast'
import type { LiveRecordingFile, RecordingService } from '../../core/types/live'
import { Pager } from '../../large_list/Pager'
import { loadedOf, PagerList } from '../../large_list/PagerList'
import { begin, type Paging } from '../../large_list/paging'
import { BaseScreen } from '../../shell/BaseScreen'
import { liveApi, recordingApi } from '../api'
import { buyRecordingService, SERVICE_TEXTS } from '../header/LiveRecordingControl'
import { liveHelpers } from '../liveHelpers'
import { RecordingItem } from './CoverCard'
import type { RecordedListParams, RecordingsEvent } from './params'

/** The time that a broadcast gets to end before a recording takes over. */
const CLOSING_TIME = 5000

const WATCH = {
  type: 'check',
  content: '当前正在直播中，前往观看录播视频会关闭当前直播，是否前往',
  sureText: '前往',
}
const DELETE = { type: 'delete', title: '通知', content: '是否删除该视频文件？', sureText: '删除' }

interface State {
  paging: Paging<LiveRecordingFile>
  service: RecordingService
  /** While it is not empty, the page is busy. */
  loadingHint: string
  question: { alert: LiveAlertData; file: LiveRecordingFile } | null
}

/** The recordings of the host's room: he plays one to his viewers, watches, renames or deletes it. */
export default class LiveRecordedList extends BaseScreen<RecordedListParams, State> {
  state: State = { paging: begin(), service: 1, loadingHint: '', question: null }
  private chatroomId = this.params.chatroomId ?? ''
  private isPushing = this.params.beginToLivePlay === 1
  private pager = new Pager<LiveRecordingFile>(
    async index => loadedOf(await recordingApi.recordingHistoryPage(index, 50, this.chatroomId, undefined)),
    paging => this.setState({ paging }),
  )

  componentDidMount() {
    this.pager.refresh()
    this.loadService()
    this.listen('pastDuePay', this.loadService)
  }

  private loadService = async () => {
    const answer = await this.latest(recordingApi.recordingServiceCount(this.params.merchantCode ?? ''))
    if (answer?.success) this.setState({ service: answer.data })
  }

  private tell(event: RecordingsEvent) {
    if (this.params.pageCallback) this.params.pageCallback(event)
    else if (event.type === 'set') emit('liveClose', event)
  }

  private closeBroadcast(type: 'down' | 'check') {
    this.isPushing = false
    liveHelpers.closeCamera()
    liveHelpers.recordingTaskInfo(this.chatroomId)
    this.tell({ type })
  }

  private play(file: LiveRecordingFile) {
    if (!file.file_id || !file.video_url) return
    if (!this.isPushing) return this.setPlay(file)
    liveHelpers.AlertGeneralPopup(
      '正在直播中',
      '当前正在直播中，无法播放录播视频，是否关闭当前直播并开启播放？',
      '取消',
      '关闭并播放',
      () => {
        this.closeBroadcast('down')
        this.setState({ loadingHint: '正在关闭直播，请稍候...' })
        this.after(CLOSING_TIME, () => this.setPlay(file))
      },
    )
  }

  private async setPlay({ file_id, file_name, file_bg, video_url }: LiveRecordingFile) {
    const { chatroomId } = this
    this.setState({ loadingHint: '正在为您切换，请稍候...' })
    const stopped = await recordingApi.recordingHistoryStopPlay(chatroomId)
    const { success, message } = stopped.success
      ? await recordingApi.recordingHistorySetPlay(chatroomId, file_id, video_url)
      : stopped
    if (success && file_bg && file_name)
      await liveApi.updateChatroomInfo({ chatroomId, bgUrl: file_bg, description: file_name })
    this.setState({ loadingHint: '' })
    toast(success ? '设置成功，录播开始' : message)
    if (stopped.success) this.tell({ type: 'set', statu: success, playUrl: video_url })
    this.pager.refresh()
  }

  private stopPlay = async () => {
    const { success } = await recordingApi.recordingHistoryStopPlay(this.chatroomId)
    if (!success) return toast('停止失败')
    this.tell({ type: 'set', statu: false })
    this.pager.refresh()
  }

  private watch(file: LiveRecordingFile) {
    if (this.isPushing) this.setState({ question: { alert: WATCH, file } })
    else this.openView('PlayVideoView', { source: { uri: file.video_url, titleStr: file.file_name } })
  }

  private edit({ file_name, file_bg, file_id }: LiveRecordingFile) {
    const { chatroomId } = this
    if (!file_name || !file_bg || !file_id) return
    this.openView('LiveInfoEditor', {
      chatroomId,
      data: { description: file_name, bgUrl: file_bg, file_id, id: chatroomId },
      newSuccessCallback: () => this.pager.refresh(),
    })
  }

  private confirm = async () => {
    const { question } = this.state
    this.setState({ question: null })
    if (!question) return
    if (question.alert === WATCH) {
      this.closeBroadcast('check')
      return this.watch(question.file)
    }
    const { success } = await recordingApi.recordingHistoryDel(question.file.file_id)
    toast(success ? '删除成功' : '删除失败')
    if (!success) return
    this.pager.refresh()
    this.tell({ type: 'del' })
    if (question.file.isPlay) this.tell({ type: 'set', statu: false })
  }

  private renderItem = (file: LiveRecordingFile) => (
    <RecordingItem
      data={file}
      tag={file.isPlay ? '播放中' : undefined}
      onPress={() => this.watch(file)}
      button={file.isPlay ? ['停止播放', this.stopPlay] : ['在直播间播放', () => this.play(file)]}
      menu={{ 编辑: () => this.edit(file), 删除: () => this.setState({ question: { alert: DELETE, file } }) }}
    />
  )

  render() {
    const { paging, service, loadingHint, question } = this.state
    const offersService = service === -1 && paging.answered && !paging.items.length
    return (
      <Page
        title="录播管理"
        back={this.getBackView()}
        scroll={false}
        status={loadingHint ? 'loading' : 'content'}
        stateProps={{ loadingHint }}
      >
        {offersService ? (
          <>
            <EmptyView noticeString={SERVICE_TEXTS[service]} />
            <BigButton type="middle" label="前往开通" onPress={buyRecordingService} />
          </>
        ) : (
          <PagerList
            pager={this.pager}
            paging={paging}
            emptyText={SERVICE_TEXTS[service] ?? SERVICE_TEXTS[1]}
            renderItem={this.renderItem}
          />
        )}
        <LiveAlertDialog
          showAlert
          alertData={question?.alert}
          onPressSure={this.confirm}
          onPressCancel={() => this.setState({ question: null })}
        />
      </Page>
    )
  }
}
