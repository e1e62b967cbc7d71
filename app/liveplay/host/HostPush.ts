import { copyText } from '../../core/copyText'
import { keepsCamera } from '../../core/native/cameraAccess'
import { LONG, toast } from '../../core/toast'
import { liveApi } from '../api'
import { stopPush } from '../liveHelpers'
import { LOW_QUALITY, PUSH_STATUS } from '../native/contract'
import { jsToJava } from '../native/liveModule'
import { PoorNetwork } from '../rules/PoorNetwork'
import { nextPhase, type PushEvent, type PushPhase, pushFacts } from '../rules/pushState'
import { hasTimeLeft } from '../rules/timeTexts'
import { hostAlerts } from './hostAlerts'
import type { HostRoom } from './hostRoom'

/** Controls the camera and the push of the host's live room. */
export class HostPush {
  /** The platform has stopped the stream because the paid minutes have run out. */
  hasRunOut = false
  /** The room has been on air since it opened. */
  hasPushed = false
  /** The host's own pause, which outlasts a failure of the network. */
  private isPaused = false
  /** The app is in the background, where the phone gives it neither camera nor microphone. */
  private isResting = false
  private phase: PushPhase = 'idle'
  private pushUrl = ''
  private poorNetwork = new PoorNetwork(
    isFirst => toast('当前网络质量很糟糕，建议您降低视频画质', isFirst ? LONG : undefined),
    (milliseconds, work) => this.host.screen.after(milliseconds, work),
  )

  constructor(private host: HostRoom) {}

  get facts() {
    return pushFacts(this.phase)
  }

  private take(event: PushEvent) {
    this.phase = nextPhase(this.phase, event)
    this.host.update({ phase: this.phase })
  }

  async loadPushUrl(): Promise<string> {
    if (this.pushUrl) return this.pushUrl
    const answer = await liveApi.ImGetPushUrl(this.host.room.id)
    if (answer.success) this.pushUrl = answer.data
    return this.pushUrl
  }

  async start(): Promise<void> {
    this.isPaused = false
    this.take('start')
    const url = await this.loadPushUrl()
    if (this.phase !== 'requested') return
    if (url) this.sendStart()
    else this.take('fail')
  }

  private sendStart() {
    jsToJava('startPush', { url: this.pushUrl, type: 1 })
    jsToJava('setVideoQuality', { quality: this.host.state.quality })
    // A push that starts anew ends the pause.
    if (this.isResting) jsToJava('pausePusher', {})
  }

  /** Starts the push again after the network has reconnected. A paused or stopped push stays as it is. */
  restart(): void {
    if (this.facts.restarts && this.pushUrl) this.sendStart()
  }

  pause = (): void => {
    this.isPaused = true
    jsToJava('pausePusher', {})
    this.take('pause')
  }

  resume(): void {
    this.isPaused = false
    jsToJava('resumePusher', {})
    this.take('resume')
  }

  /** The host takes a call or locks the phone: viewers see a still picture until he is back. */
  rest = (): void => {
    if (keepsCamera) return
    this.isResting = true
    if (this.isWanted) jsToJava('pausePusher', {})
  }

  wake = (): void => {
    this.isResting = false
    if (this.isWanted) jsToJava('resumePusher', {})
  }

  /** The host wants to be seen, also while the live module tries again after a failure. */
  private get isWanted() {
    return this.phase !== 'idle' && !this.isPaused
  }

  stop(): void {
    stopPush()
    this.take('stop')
  }

  /** Stops the push, and releases camera and microphone. */
  close(): void {
    this.stop()
    this.host.update({ hasCamera: false })
  }

  setQuality = (quality: number): void => {
    this.host.update({ quality, panels: [] })
    jsToJava('setVideoQuality', { quality })
  }

  /** Copies the address for pushing, which streaming software on a computer can use. */
  async copyPushUrl(): Promise<void> {
    if (!hasTimeLeft(this.host.room)) return this.host.showAlert(hostAlerts.liveOverdue('打开推流链接'))
    const url = await this.loadPushUrl()
    if (url) copyText(url, '推流链接已复制')
    else toast('获取推流链接失败')
  }

  onPushEvent = ({ status }: { status: number }): void => {
    const { phase } = this
    if (Number(status) === PUSH_STATUS.started) {
      this.take('started')
      if (this.phase === phase) return
      this.beginBroadcast()
      toast('加载成功，直播开始')
      this.host.readRoom()
      this.host.sendCommand({ pushType: 'start' }, 'recorded')
      if (this.isPaused) this.pause()
      else if (this.isResting) jsToJava('pausePusher', {})
    } else if (Number(status) === PUSH_STATUS.failed) {
      this.take('fail')
      this.host.readRoom()
    } else if (Number(status) === PUSH_STATUS.ban) this.host.readRoom()
  }

  /** Viewers who stayed since the last broadcast may still see what was pushed then. */
  private beginBroadcast() {
    const { pushedGoods, pushedFile } = this.host.state
    if (!this.hasPushed && !pushedGoods && !pushedFile) this.host.hideCard()
    this.hasPushed = true
  }

  onPushNetwork = ({ status }: { status: number }): void => {
    if (Number(status) === PUSH_STATUS.poorNetwork)
      this.poorNetwork.report(this.host.state.quality === LOW_QUALITY)
  }
}
