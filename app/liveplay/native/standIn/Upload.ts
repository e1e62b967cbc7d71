import { emitHostEvent } from '../../../core/native/hostEvents'
import { PUSH_CLOSED } from '../../calls'
import { PUSH_STATUS } from '../contract'

const SLICE = 100
/** The network counts as poor when more bytes than this wait in the socket. */
const BACKLOG = 256 * 1024
/** How many losses in a row the screen does not hear of. */
const RETRIES = 4
/** Codes for closing the socket: the broadcast is over, or another socket will continue it. */
const STOPPED = 1000
const REPLACED = 4000

const tell = (status: number) => emitHostEvent('onPushEvent', { status })
const tellPoorNetwork = () => emitHostEvent('onNetStatusEventPush', { status: PUSH_STATUS.poorNetwork })

/**
 * One push: records the camera as WebM and sends it to the platform through a WebSocket. Once it has been on air it
 * connects again after every loss, until it is stopped or the platform refuses it.
 */
export class Upload {
  private socket?: WebSocket
  private recorder?: MediaRecorder
  private retry?: ReturnType<typeof setTimeout>
  /** The status that the screen knows. */
  private told?: number
  private losses = 0

  constructor(
    private url: string,
    private stream: MediaStream,
    private bitRate: number,
    /** This push, or the one that it continues, has been on air. */
    public hasBeenOnAir = false,
  ) {
    this.connect()
  }

  /** Starts a new recorder, because the bit rate of a running one cannot change. The screen hears nothing of it. */
  setBitRate(bitRate: number): void {
    if (bitRate === this.bitRate) return
    this.bitRate = bitRate
    if (!this.recorder) return
    this.abandon()
    this.connect()
  }

  stop = (): void => this.close(STOPPED)

  /** Ends this push but leaves the room on air, because the next push follows. */
  abandon = (): void => this.close(REPLACED)

  private close(code: number) {
    const { socket, recorder } = this
    this.socket = this.recorder = undefined
    clearTimeout(this.retry)
    if (recorder?.state === 'recording') recorder.stop()
    socket?.close(code)
  }

  private report(status: number) {
    if (status !== this.told) tell(status)
    this.told = status
  }

  private connect = () => {
    if (!/^wss?:/.test(this.url)) return tell(PUSH_STATUS.failed)
    const socket = new WebSocket(this.url)
    this.socket = socket
    socket.onopen = () => this.record(socket)
    socket.onmessage = ({ data }) => {
      if (socket !== this.socket) return
      if (data === 'poor') return tellPoorNetwork()
      this.losses = 0
      this.hasBeenOnAir = true
      this.report(PUSH_STATUS.started)
    }
    socket.onclose = ({ code }) => {
      if (socket !== this.socket) return
      this.abandon()
      if (code === PUSH_CLOSED.banned) return tell(PUSH_STATUS.ban)
      if (code === PUSH_CLOSED.refused || !this.hasBeenOnAir) return tell(PUSH_STATUS.failed)
      if (this.told !== PUSH_STATUS.started || ++this.losses > RETRIES) this.report(PUSH_STATUS.failed)
      this.retry = setTimeout(this.connect, 1000)
    }
  }

  private record(socket: WebSocket) {
    try {
      this.recorder = new MediaRecorder(this.stream, {
        mimeType: 'video/webm;codecs=vp8,opus',
        videoBitsPerSecond: this.bitRate,
      })
      this.recorder.ondataavailable = ({ data }) => {
        if (socket !== this.socket || !data.size) return
        socket.send(data)
        if (socket.bufferedAmount > BACKLOG) tellPoorNetwork()
      }
      this.recorder.start(SLICE)
    } catch {
      // This browser records no WebM.
      this.stop()
      tell(PUSH_STATUS.failed)
    }
  }
}
