import { MESSENGER_SOCKET, SOCKET_REFUSED, type SocketFrame } from '../calls/messenger'
import { HOST } from '../config'
import { closeSocket } from '../utils/closeSocket'
import { jsonParse } from '../utils/json'

const ADDRESS = HOST.replace(/^http/, 'ws') + MESSENGER_SOCKET
const FIRST_PAUSE = 500
const LONGEST_PAUSE = 5000
const OPENING_LIMIT = 10_000

/** One user's socket for the messenger's events. It reconnects by itself and asks for what it has missed. */
export class EventSocket {
  isOpen = false
  private socket?: WebSocket
  private opening?: Promise<boolean>
  private timer?: ReturnType<typeof setTimeout>
  private pause = FIRST_PAUSE
  /** Number of the last event received. */
  private since?: number

  constructor(
    readonly userId: string,
    readonly password: string,
    private deliver: (frame: SocketFrame) => void,
  ) {}

  /** Connects. Answers whether this attempt succeeded. */
  open(): Promise<boolean> {
    this.opening ??= new Promise(done => this.connect(done))
    return this.opening
  }

  close(): void {
    const { socket } = this
    this.socket = undefined
    this.isOpen = false
    clearTimeout(this.timer)
    if (socket) closeSocket(socket)
  }

  private connect(done: (isOpen: boolean) => void) {
    const socket = new WebSocket(ADDRESS)
    this.socket = socket
    clearTimeout(this.timer)
    this.timer = setTimeout(() => socket.close(), OPENING_LIMIT)
    const { userId, password } = this
    socket.onopen = () => socket.send(JSON.stringify({ userId, password, since: this.since }))
    socket.onmessage = ({ data }) => {
      const frame: SocketFrame | null = jsonParse(data)
      if (!frame || this.socket !== socket) return
      this.since = frame.number ?? this.since
      if (frame.event !== 'ready') return this.deliver(frame)
      clearTimeout(this.timer)
      this.isOpen = true
      this.pause = FIRST_PAUSE
      done(true)
    }
    socket.onclose = ({ code }) => {
      done(false)
      if (this.socket !== socket) return
      this.isOpen = false
      this.opening = undefined
      clearTimeout(this.timer)
      if (code === SOCKET_REFUSED) return
      this.timer = setTimeout(() => this.open(), this.pause)
      this.pause = Math.min(this.pause * 2, LONGEST_PAUSE)
    }
  }
}
