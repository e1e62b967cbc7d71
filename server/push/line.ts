import type { AddressInfo } from 'node:net'
import { type WebSocket, WebSocketServer } from 'ws'
import { BIND, frame, frameReader, HEARTBEAT, MESSAGE } from '../../app/core/longPush/frames'
import type { PushItem } from '../../app/core/native/pushClient'

/** How the line misbehaves, to try the client: orders of the control door. */
export interface Weather {
  /** Nothing is answered any more. */
  silent?: boolean
  /** Frames arrive in two pieces. */
  split?: boolean
  /** The next two messages arrive as one. */
  join?: boolean
}

/** The platform's end of the clients' push lines. */
export class PushLine {
  private userOf = new Map<WebSocket, string | undefined>()
  private weather: Weather = {}
  private heldBack = Buffer.alloc(0)
  private server?: WebSocketServer

  /** Takes the wished port, or any free one where it is taken. Answers the port. */
  async open(wished: number): Promise<number> {
    const listen = (port: number) =>
      new Promise<number>((done, fail) => {
        const server = new WebSocketServer({ port })
        server.once('error', fail).once('listening', () => {
          this.server = server.on('connection', line => this.welcome(line))
          done((server.address() as AddressInfo).port)
        })
      })
    return listen(wished).catch(error => {
      if (error.code !== 'EADDRINUSE') throw error
      return listen(0)
    })
  }

  close(): void {
    for (const line of this.userOf.keys()) line.terminate()
    this.server?.close()
  }

  setWeather(weather: Weather): void {
    this.weather = weather
  }

  /** Sends a push to every device of a user; answers how many heard it. */
  push(userId: string, item: PushItem): number {
    const lines = [...this.userOf].filter(([, user]) => user === userId)
    for (const [line] of lines) this.send(line, MESSAGE, JSON.stringify({ push: item }))
    return lines.length
  }

  private welcome(line: WebSocket) {
    const read = frameReader()
    this.userOf.set(line, undefined)
    line.on('close', () => this.userOf.delete(line))
    // Whoever sends no proper frames loses the line; nobody else does.
    line.on('error', () => line.terminate())
    line.on('message', (data: Buffer) => {
      for (const { cmdType, cmdStr } of read(new Uint8Array(data))) this.answer(line, cmdType, cmdStr)
    })
  }

  private answer(line: WebSocket, command: number, body: string) {
    if (command === HEARTBEAT) return this.send(line, HEARTBEAT)
    if (command !== BIND) return
    const userid = readUser(body)
    this.userOf.set(line, userid)
    this.send(line, BIND, JSON.stringify(userid ? { userid } : {}))
  }

  private send(line: WebSocket, command: number, body?: string) {
    const { silent, split, join } = this.weather
    const bytes = frame(command, body)
    if (silent || !bytes) return
    if (command === MESSAGE && join && !this.heldBack.length) {
      this.heldBack = Buffer.from(bytes)
      return
    }
    const all = command === MESSAGE ? Buffer.concat([this.heldBack, bytes]) : Buffer.from(bytes)
    if (command === MESSAGE) this.heldBack = Buffer.alloc(0)
    const cut = split ? Math.floor(all.length / 2) : 0
    if (cut) line.send(all.subarray(0, cut))
    line.send(all.subarray(cut))
  }
}

const readUser = (body: string): string | undefined => {
  try {
    const { userid } = JSON.parse(body)
    return typeof userid === 'string' ? userid : undefined
  } catch {
    return undefined
  }
}
