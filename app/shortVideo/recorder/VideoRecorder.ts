import { imagePicker } from '../../component/media/imagePicker'
import { Model } from '../../core/hooks/Model'
import type { Screen } from '../../core/hooks/useScreen'
import { album } from '../../core/native/album'
import type { VideoCameraHandle } from '../../core/native/types'
import { d } from '../../core/state'
import { LONG, toast } from '../../core/toast'

/** Milliseconds of a tick. The length of a recording is counted in ticks. */
const TICK = 100
const FEWEST_TICKS = 150
const MOST_TICKS = 600
const TOO_SHORT = '视频录制不能小于15秒'

export interface HostState {
  status: 'content' | 'loading'
  loadingHint: string
}

export interface RecorderHandlers {
  onStatus?: (state: HostState) => void
  onRecording?: (isRecording: boolean) => void
}

interface State {
  torch: boolean
  facing: 'back' | 'front'
  camera: 'starting' | 'ready' | 'missing'
  isRecording: boolean
  ticks: number
  thumbnail: string | null
  videoPath: string | null
  paused: boolean
  isInBackground: boolean
  /** Another screen covers this one. */
  isCovered: boolean
}

/** The seconds of a recording, and its length as a share of the maximum. */
export const progressOf = (ticks: number) => {
  const shown = Math.min(ticks, MOST_TICKS)
  return { seconds: Math.floor((shown * TICK) / 1000), progress: shown / MOST_TICKS }
}

/** The state of the video recorder: the camera, and the preview of the recorded or chosen video. */
export class VideoRecorder extends Model<State> {
  camera: { current: VideoCameraHandle | null } = { current: null }
  /**
   * The user has paused the preview, so it does not resume by itself. Also true after the preview has resumed by
   * itself once.
   */
  private isUserPaused = false
  private stopTicking?: () => void

  constructor(
    private screen: Screen,
    public handlers: RecorderHandlers,
  ) {
    super({
      torch: false,
      facing: 'back',
      camera: 'starting',
      isRecording: false,
      ticks: 0,
      thumbnail: null,
      videoPath: null,
      paused: false,
      isInBackground: false,
      isCovered: false,
    })
  }

  loadThumbnail = (): Promise<void> =>
    album.newestVideo().then(
      thumbnail => this.set({ thumbnail }),
      () => undefined,
    )

  setInBackground(isInBackground: boolean): void {
    this.set(isInBackground ? { isInBackground, camera: 'starting' } : { isInBackground })
  }

  checkTopRoute = (): void => {
    if (!d.scenes.length) return
    const { paused, videoPath } = this.state
    const isCovered = d.scenes.at(-1)?.routeName !== 'ShortVideoManager'
    if (isCovered !== this.state.isCovered) this.set({ isCovered, camera: 'starting' })
    if (!videoPath) return
    if (isCovered) {
      if (!paused) this.set({ paused: true })
    } else if (paused && !this.isUserPaused) this.setPaused(false, true)
  }

  setPaused(paused: boolean, isUserPaused = paused): void {
    this.isUserPaused = isUserPaused
    this.set({ paused })
  }

  switchCamera = (): void =>
    this.set({ facing: this.state.facing === 'back' ? 'front' : 'back', camera: 'starting' })

  switchTorch = (): void => this.set({ torch: !this.state.torch })

  record = async (): Promise<void> => {
    const camera = this.camera.current
    if (!camera || this.state.isRecording) return
    this.setRecording(true)
    this.tick(Date.now())
    const videoPath = await camera
      .record((MOST_TICKS * TICK) / 1000)
      .catch(error => console.warn(`recording a video: ${error}`))
    this.stopTicking?.()
    if (this.screen.isGone) return
    const { ticks } = this.state
    this.setRecording(false)
    if (!videoPath) toast('录制失败，请重试或从相册选择视频', LONG)
    else if (ticks < FEWEST_TICKS) toast(TOO_SHORT, LONG)
    else this.set({ videoPath })
  }

  stop = (): void => {
    if (this.state.ticks < FEWEST_TICKS) toast(TOO_SHORT, LONG)
    else this.camera.current?.stop()
  }

  pick = (): void => {
    this.handlers.onStatus?.({ status: 'loading', loadingHint: '加载中' })
    const options = { count: 1, isCamera: false, isCrop: false, quality: 90, durationLimit: 600 }
    imagePicker.showVideoPicker(options, (error, items) => {
      this.handlers.onStatus?.({ status: 'content', loadingHint: '' })
      if (!error && items?.[0]?.uri) this.set({ videoPath: items[0].uri })
    })
  }

  /** Schedules the next tick. Its time is counted from the start, so that late timers do not add up. */
  private tick(start: number) {
    const wait = Math.max(0, start + TICK * (this.state.ticks + 1) - Date.now())
    this.stopTicking = this.screen.after(wait, () => {
      this.stopTicking?.()
      this.set({ ticks: this.state.ticks + 1 })
      this.tick(start)
    })
  }

  private setRecording(isRecording: boolean) {
    this.set({ isRecording, ticks: 0 })
    this.handlers.onRecording?.(isRecording)
  }
}
