import { toast } from '../../core/toast'
import { recordingApi } from '../api'
import type { RecordingTask } from '../header/RecordingTask'
import type { RecordingsEvent } from '../recordings/params'
import type { HostPush } from './HostPush'
import type { HostRoom } from './hostRoom'

/** Milliseconds that the room waits until a recording is saved, and until one replaces the broadcast. */
const SAVING_TIME = 8000
const HANDOVER_TIME = 6000

/** Recordings in the host's live room: those of his broadcasts, and those that he plays to the viewers. */
export class HostRecorder {
  isRecording = false
  /** A ref to the recording control in the header, which shows while the host is on air. */
  readonly task: { current: RecordingTask | null } = { current: null }
  /** The broadcast is ending because a recording is about to play. */
  isHandingOver = false
  /** The room closes as soon as its recording is saved. */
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

  /** Loads the number of recordings. With `restart` the recording control in the header refreshes too. */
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

  /** Shows a hint until the recording that has just ended is saved. */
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

  /** Closes the room. A running recording is stopped first, and the room waits until it is saved. */
  leave = async (): Promise<void> => {
    const { host } = this
    if (!this.isRecording) return host.leave()
    this.isRecording = false
    this.isLeaving = true
    this.wait('正在关闭录播，请稍候...', SAVING_TIME, host.leave)
    const { success } = await recordingApi.recordingTaskStop(host.room.id)
    if (success) host.update({ loadingHint: '正在生成录制视频，请稍候...' })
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
