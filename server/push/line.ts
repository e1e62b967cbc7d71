import type { AddressInfo } from 'node:net'
import { type WebSocket, WebSocketServer } from 'ws'
import { BIND, frame, frameReader, HEARTBEAT, MESSAGE } from '../../app/core/longPush/frames'
import type { PushItem } from '../../app/core/native/pushClient'
import { jsonParse } from '../../app/core/utils/json'
import { textIn } from '../core/received'

/** Bytes. Phones only say who they are, and a larger frame could hold up the platform while it is read. */
const LONGEST_FRAME = 64 * 1024

/** How the line misbehaves, to try the client: orders of the control door. */
export interface Weather {
  /** Nothing is answered any more. */
  silent?: boolean
  /** Frames arrive in two pieces. */
  split?: boolean
  /** The next two messages arrive as one. */
  join?: boolean
}

/** Whom a line says it belongs to. */
interface Claim {
  userid?: string
  device?: string
  /** From where it was opened. */
  address?: string
}

/** The live room whose commands a line has asked for. */
interface Seat {
  roomId?: string
  password?: string
}

/** Judges who hears the commands of a live room, by the password that each has given. */
type Admits = (visitor: { userId?: string; address?: string }, password?: string) => boolean

interface RoomCommand {
  command: string
  admits: Admits
}

interface Options {
  /** Any free port is taken where this one is not free. */
  port: number
  host?: string
  isSignedIn: (userId: string, device: string) => boolean
}

/** The platform's end of the clients' push lines. */
export class PushLine {
  private claims = new Map<WebSocket, Claim>()
  private seats = new Map<WebSocket, Seat>()
  /** What whoever comes into a live room later also has to hear, by the room's id. */
  private standing = new Map<string, RoomCommand>()
  private isSignedIn: Options['isSignedIn'] = () => false
  private weather: Weather = {}
  private heldBack = Buffer.alloc(0)
  private server?: WebSocketServer

  /** Answers the port. */
  async open({ port: wished, host, isSignedIn }: Options): Promise<number> {
    this.isSignedIn = isSignedIn
    const listen = (port: number) =>
      new Promise<number>((done, fail) => {
        const server = new WebSocketServer({ port, host, maxPayload: LONGEST_FRAME })
        server.once('error', fail).once('listening', () => {
          this.server = server.on('connection', (line, { socket }) =>
            this.welcome(line, socket.remoteAddress),
          )
          done((server.address() as AddressInfo).port)
        })
      })
    return listen(wished).catch(error => {
      if (error.code !== 'EADDRINUSE') throw error
      return listen(0)
    })
  }

  close(): void {
    for (const line of this.claims.keys()) line.terminate()
    this.server?.close()
  }

  setWeather(weather: Weather): void {
    this.weather = weather
  }

  /** Sends a push to every device of a user; answers how many heard it. */
  push(userId: string, item: PushItem): number {
    return this.sendToUser(userId, { push: item })
  }

  /** Sends a command's JSON text, which the client gets as `MessageEvent`, to every device of a user. */
  command(userId: string, command: string): void {
    this.sendToUser(userId, { command })
  }

  private sendToUser(userId: string, message: object): number {
    const lines = [...this.claims].filter(([, claim]) => claim.userid === userId && this.holds(claim))
    for (const [line] of lines) this.send(line, MESSAGE, JSON.stringify(message))
    return lines.length
  }

  /** Sends a command to the lines in a live room, guests' too. With `stands`, those who come later get it as well. */
  pushToRoom(roomId: string, command: string, admits: Admits, stands = false): void {
    if (stands) this.standing.set(roomId, { command, admits })
    for (const [line, seat] of this.seats)
      if (seat.roomId === roomId) this.tellSeat(line, { command, admits })
  }

  private tellSeat(line: WebSocket, { command, admits }: RoomCommand) {
    const { userid, device, address } = this.claims.get(line) ?? {}
    const visitor = { userId: this.holds({ userid, device }) ? userid : undefined, address }
    if (admits(visitor, this.seats.get(line)?.password)) this.send(line, MESSAGE, JSON.stringify({ command }))
  }

  private takeSeat(line: WebSocket, seat: Seat) {
    const before = this.seats.get(line)
    this.seats.set(line, seat)
    const standing = this.standing.get(seat.roomId ?? '')
    // A client asks for the same seat again after every look at another screen.
    const isNew = seat.roomId !== before?.roomId || seat.password !== before?.password
    if (standing && isNew) this.tellSeat(line, standing)
  }

  /** Those who come into the room from now on hear nothing of before; without an id this holds for all rooms. */
  forgetStanding(roomId?: string): void {
    if (roomId === undefined) this.standing.clear()
    else this.standing.delete(roomId)
  }

  /** How many lines sit in a live room, without those of `host`. */
  countInRoom(roomId: string, host?: string): number {
    return [...this.seats].filter(
      ([line, seat]) => seat.roomId === roomId && (!host || this.claims.get(line)?.userid !== host),
    ).length
  }

  /** Asked at every push, so that a line hears nothing more once its session has ended. */
  private holds({ userid, device }: Claim) {
    return Boolean(userid && device && this.isSignedIn(userid, device))
  }

  private welcome(line: WebSocket, address?: string) {
    const read = frameReader()
    this.claims.set(line, { address })
    line.on('close', () => {
      this.claims.delete(line)
      this.seats.delete(line)
    })
    // Whoever sends no proper frames loses the line; nobody else does.
    line.on('error', () => line.terminate())
    line.on('message', (data: Buffer) => {
      for (const { cmdType, cmdStr } of read(new Uint8Array(data))) this.answer(line, cmdType, cmdStr)
    })
  }

  private answer(line: WebSocket, command: number, body: string) {
    if (command === HEARTBEAT) return this.send(line, HEARTBEAT)
    if (command === MESSAGE) return this.takeSeat(line, readSeat(body))
    if (command !== BIND) return
    // A client names its device once for each connection.
    const known = this.claims.get(line)
    const { userid, device = known?.device } = readClaim(body)
    this.claims.set(line, { ...known, userid, device })
    this.send(line, BIND, JSON.stringify(this.holds({ userid, device }) ? { userid } : {}))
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

const readClaim = (body: string): Claim => {
  try {
    const { userid, device } = JSON.parse(body)
    return { userid: textIn(userid), device: textIn(device) }
  } catch {
    return {}
  }
}

const readSeat = (body: string): Seat => {
  const { roomId, password } = jsonParse(body) ?? {}
  return { roomId: textIn(roomId), password: textIn(password) }
}
