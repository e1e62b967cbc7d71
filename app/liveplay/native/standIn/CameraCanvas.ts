import { colors } from '../../../component/theme'
import type { Beauty } from '../contract'

const WIDTH = 360
const HEIGHT = 640
const FRAME = 1000 / 15

/** The timer runs in a worker, because a browser slows down the timers of a hidden tab. */
const TIMER = 'onmessage = ({ data }) => setTimeout(() => postMessage(0), data)'

/** The browser's camera and microphone. The picture passes through a canvas, so that viewers see the filter too. */
export class CameraCanvas {
  /** The stream that is pushed to the platform. */
  readonly stream: MediaStream
  private video = document.createElement('video')
  private canvas = Object.assign(document.createElement('canvas'), { width: WIDTH, height: HEIGHT })
  private context = this.canvas.getContext('2d', { alpha: false })!
  private timerCode = URL.createObjectURL(new Blob([TIMER], { type: 'text/javascript' }))
  private timer = new Worker(this.timerCode)
  private filter = 'none'
  private isPaused = false

  /** Resolves to null when camera or microphone is missing or not allowed. */
  static async open(): Promise<CameraCanvas | null> {
    try {
      const video = { facingMode: 'user', frameRate: 15 }
      return new CameraCanvas(await navigator.mediaDevices.getUserMedia({ video, audio: true }))
    } catch {
      return null
    }
  }

  private constructor(private devices: MediaStream) {
    Object.assign(this.video, { srcObject: devices, muted: true, playsInline: true })
    this.video.play().catch(() => undefined)
    this.stream = new MediaStream([...this.canvas.captureStream().getTracks(), ...devices.getAudioTracks()])
    this.timer.onmessage = this.tick
    this.tick()
  }

  /** Less contrast stands for smoothing: a blur would cost two thirds of the frames. */
  setBeauty({ beautyLevel, whitenessLevel, ruddyLevel }: Beauty): void {
    this.filter = `contrast(${1 - beautyLevel / 40}) brightness(${1 + whitenessLevel / 30}) saturate(${1 + ruddyLevel / 20})`
  }

  /** Freezes the picture. It is still drawn again and again, because a recorder without new frames sends no data. */
  pause(isPaused: boolean): void {
    if (isPaused && !this.isPaused) this.writeNotice()
    this.isPaused = isPaused
    for (const track of this.devices.getAudioTracks()) track.enabled = !isPaused
  }

  /** Viewers who come later see it too. */
  private writeNotice() {
    const { context } = this
    Object.assign(context, { filter: 'none', fillStyle: colors.mask })
    context.fillRect(0, 0, WIDTH, HEIGHT)
    Object.assign(context, { fillStyle: colors.onMain, font: '20px sans-serif', textAlign: 'center' })
    context.fillText('直播已暂停，请稍候', WIDTH / 2, HEIGHT / 3)
  }

  close(): void {
    this.timer.terminate()
    URL.revokeObjectURL(this.timerCode)
    for (const track of [...this.devices.getTracks(), ...this.stream.getTracks()]) track.stop()
    // A browser never drops a video that plays, and this one stands on no page whose end would pause it.
    this.video.pause()
    this.video.srcObject = null
  }

  /** The next tick is asked for after the drawing, so that ticks never pile up on a slow machine. */
  private tick = () => {
    const start = performance.now()
    const { video, context } = this
    const isStill = this.isPaused || !video.videoWidth
    context.filter = isStill ? 'none' : this.filter
    if (isStill) context.drawImage(this.canvas, 0, 0)
    else {
      const scale = Math.max(WIDTH / video.videoWidth, HEIGHT / video.videoHeight)
      const [width, height] = [video.videoWidth * scale, video.videoHeight * scale]
      context.drawImage(video, (WIDTH - width) / 2, (HEIGHT - height) / 2, width, height)
    }
    this.timer.postMessage(Math.max(10, FRAME - (performance.now() - start)))
  }
}
