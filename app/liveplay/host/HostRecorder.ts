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
  isRecording = false
  /** The control in the header, while the host is on air. */
  readonly task: { current: RecordingTask | null } = { current: null }
  /** The broadcast is being closed for a recording. */
  isHandingOver = false
  /** The room leaves as soon as its recording is saved. */
  private isLeaving = false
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
    if (this.isLeaving) return
    this.cancelWait?.()
    this.isHandingOver = false
    this.host.update({ loadingHint: '' })
  }

  loadService = async (): Promise<void> => {
    const { host } = this
    const answer = await host.screen.latest(recordingApi.recordingServiceCount(host.merchantCode), 'service')
    if (answer?.success) host.update({ service: answer.data })
  }

  async loadTemplates(): Promise<void> {
    const { host } = this
    const answer = await host.screen.latest(recordingApi.recordingTemplateList(), 'templates')
    if (answer?.success) host.update({ templates: answer.data })
  }

  /** Reads how many recordings there are. With `restart` the header's control is brought up to date too. */
  async countRecordings(restart = false): Promise<void> {
    const { host } = this
    const answer = await host.screen.latest(recordingApi.recordingHistoryCount(host.room.id), 'count')
    if (!answer) return
    if (!this.isHandingOver) this.endWait()
    if (!answer.success) return toast(answer.message)
    if (answer.data === null) return
    host.update({ recordingCount: Number.parseInt(String(answer.data), 10) })
    if (restart) this.task.current?.refresh()
  }

  onRecording = (active: boolean): void => {
    if (active) this.isRecording = true
    else this.awaitSaving()
  }

  /** Waits for the recording that has just ended, if there is one. */
  awaitSaving(): void {
    if (!this.isRecording || this.isLeaving) return
    this.isRecording = false
    this.wait('正在生成录制视频...', SAVING_TIME, () => {
      this.endWait()
      this.countRecordings(true)
    })
  }

  /** The platform has saved a recording. */
  onSaved(): void {
    this.isRecording = false
    toast('“保存在更多-录播管理”')
    if (this.isLeaving) this.host.leave()
    else this.countRecordings(true)
  }

  /** Leaves the room. A running recording is stopped first, and gets some time to be saved. */
  leave = async (): Promise<void> => {
    const { host } = this
    if (!this.isRecording) return host.leave()
    this.isRecording = false
    this.isLeaving = true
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
        chatroom: { ...host.room, recordingUrl: (event.statu && event.playUrl) || '' },
        hasCamera: false,
      })
      host.sendCommand({ pushType: 'switch' }, 'recorded')
    } else if (event.type !== 'del') {
      this.isRecording = false
      this.push.close()
    }
    if (event.type === 'down') {
      this.isHandingOver = true
      this.wait('关闭直播中，请稍候...', HANDOVER_TIME, this.endWait)
    }
    if (event.type === 'set' || event.type === 'del') this.countRecordings()
    host.readRoom()
  }
}
