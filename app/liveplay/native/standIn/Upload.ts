import { emitHostEvent } from '../../../core/native/hostEvents'
import { PUSH_CLOSED } from '../../calls'
import { PUSH_STATUS } from '../contract'

const SLICE = 100
/** Bytes that wait in the socket before the network counts as poor. */
const BACKLOG = 256 * 1024
const RETRIES = 4
/** Close codes: the broadcast is over, or another socket is about to carry it on. */
const STOPPED = 1000
const REPLACED = 4000

const tell = (status: number) => emitHostEvent('onPushEvent', { status })
const tellPoorNetwork = () => emitHostEvent('onNetStatusEventPush', { status: PUSH_STATUS.poorNetwork })

/** One push: a recorder whose WebM goes into the platform's socket. */
export class Upload {
  private socket?: WebSocket
  private recorder?: MediaRecorder
  private retry?: ReturnType<typeof setTimeout>
  private hasStarted = false
  private losses = 0

  constructor(
    private url: string,
    private stream: MediaStream,
    private bitRate: number,
  ) {
    this.connect()
  }

  /** A recorder keeps its bit rate, so another one takes over, unseen by the screen. */
  setBitRate(bitRate: number): void {
    if (bitRate === this.bitRate) return
    this.bitRate = bitRate
    if (!this.recorder) return
    this.abandon()
    this.connect()
  }

  stop = (): void => this.close(STOPPED)

  /** Ends this push and leaves the room on air for the next one. */
  abandon = (): void => this.close(REPLACED)

  private close(code: number) {
    const { socket, recorder } = this
    this.socket = this.recorder = undefined
    clearTimeout(this.retry)
    if (recorder?.state === 'recording') recorder.stop()
    socket?.close(code)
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
      if (!this.hasStarted) tell(PUSH_STATUS.started)
      this.hasStarted = true
    }
    socket.onclose = ({ code }) => {
      if (socket !== this.socket) return
      this.abandon()
      if (code === PUSH_CLOSED.banned) return tell(PUSH_STATUS.ban)
      if (code === PUSH_CLOSED.refused || !this.hasStarted || ++this.losses > RETRIES)
        return tell(PUSH_STATUS.failed)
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
