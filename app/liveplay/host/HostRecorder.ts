import { toast } from '../../core/toast'
import { recordingApi } from '../api'
import type { RecordingTask } from '../header/RecordingTask'
import type { RecordingsEvent } from '../recordings/params'
import type { HostPush } from './HostPush'
import type { HostRoom } from './hostRoom'

/** How long the room waits for a recording to be saved, and for one to take over from the broadcast. */
const SAVING_TIME = 8000
const HANDOVER_TIME = 6000

/** What the host's room does about recordings: those that it makes, and those that play in it. */
export class HostRecorder {
  recordingStatus = false
  /** The control in the header, while the host is on air. */
  readonly task: { current: RecordingTask | null } = { current: null }
  /** The broadcast is being closed for a recording. */
  downLoading = false
  /** The room leaves as soon as its recording is saved. */
  private offLiveStatus = false
  private cancelWait?: () => void

  constructor(
    private host: HostRoom,
    private push: HostPush,
  ) {}

  private wait(loadingHint: string, longest: number, giveUp: () => void) {
    this.cancelWait?.()
    this.host.update({ loadingHint })
    this.cancelWait = this.host.screen.after(longest, giveUp)
  }

  private endWait = () => {
    if (this.offLiveStatus) return
    this.cancelWait?.()
    this.downLoading = false
    this.host.update({ loadingHint: '' })
  }

  recordingService = async (): Promise<void> => {
    const { host } = this
    const answer = await host.screen.latest(recordingApi.recordingServiceCount(host.merchantCode), 'service')
    if (answer?.success) host.update({ recordingData: answer.data })
  }

  async loadTemplates(): Promise<void> {
    const { host } = this
    const answer = await host.screen.latest(recordingApi.recordingTemplateList(), 'templates')
    if (answer?.success) host.update({ templateArr: answer.data })
  }

  /** Reads how many recordings there are. With `restart` the header's control is brought up to date too. */
  async recordTheNumberOf(restart = false): Promise<void> {
    const { host } = this
    const answer = await host.screen.latest(recordingApi.recordingHistoryCount(host.room.id), 'count')
    if (!answer) return
    if (!this.downLoading) this.endWait()
    if (!answer.success) return toast(answer.message)
    if (answer.data === null) return
    host.update({ recordNumber: Number.parseInt(String(answer.data), 10) })
    if (restart) this.task.current?.seamlessConnection()
  }

  recordingTheCallback = (active: boolean): void => {
    if (active) this.recordingStatus = true
    else this.preventTheFailure()
  }

  /** Waits for the recording that has just ended, if there is one. */
  preventTheFailure(): void {
    if (!this.recordingStatus || this.offLiveStatus) return
    this.recordingStatus = false
    this.wait('正在生成录制视频...', SAVING_TIME, () => {
      this.endWait()
      this.recordTheNumberOf(true)
    })
  }

  /** The platform has saved a recording. */
  onSaved(): void {
    this.recordingStatus = false
    toast('“保存在更多-录播管理”')
    if (this.offLiveStatus) this.host.leave()
    else this.recordTheNumberOf(true)
  }

  /** Leaves the room. A running recording is stopped first, and gets some time to be saved. */
  goBackToThePrevious = async (): Promise<void> => {
    const { host } = this
    if (!this.recordingStatus) return host.leave()
    this.recordingStatus = false
    this.offLiveStatus = true
    this.wait('正在关闭录播，请稍候...', SAVING_TIME, host.leave)
    const { success } = await recordingApi.recordingTaskStop(host.room.id)
    if (success) host.update({ loadingHint: '正在生成录制视频,请稍候...' })
    else host.leave()
  }

  onRecordingsEvent = (event: RecordingsEvent): void => {
    const { host } = this
    if (event.type === 'set') {
      this.endWait()
      host.update({
        chatroomData: { ...host.room, recordingUrl: (event.statu && event.playUrl) || '' },
        hasCamera: false,
      })
      host.onSsendFolder({ pushType: 'switch' }, 'recorded')
    } else if (event.type !== 'del') {
      this.recordingStatus = false
      this.push.close()
    }
    if (event.type === 'down') {
      this.downLoading = true
      this.wait('关闭直播中，请稍候...', HANDOVER_TIME, this.endWait)
    }
    if (event.type === 'set' || event.type === 'del') this.recordTheNumberOf()
    host.checkRoomInfo()
  }
}
