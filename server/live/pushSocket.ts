import { type WebSocket, WebSocketServer } from 'ws'
import { PUSH_CLOSED } from '../../app/liveplay/calls'
import type { Page } from '../core/page'
import { addressIn } from '../core/received'
import type { World } from '../core/world'
import { goOffAir, goOnAir, mayGoOnAir } from './broadcasts'
import { transcode } from './ffmpeg'
import { recordSegment } from './recordings'
import { liveRooms, type StoredRoom } from './rooms'

const PATH = '/live/push'
/** The code with which a pusher closes its socket on purpose. */
const STOPPED = 1000
/** How long a room stays on air after its push was lost. */
const GRACE = 5000

const server = new WebSocketServer({ noServer: true, maxPayload: 8 * 1024 * 1024 })

/** The socket that feeds each room now. */
const pushers = new WeakMap<StoredRoom, WebSocket>()

export const pushAddress = (origin: string, { id, internals }: StoredRoom): string =>
  `${origin.replace(/^http/, 'ws')}${PATH}?room=${id}&key=${internals.pushKey}`

/** Lets the room's pusher report a poor network. */
export const reportPoorNetwork = (room: StoredRoom): void => pushers.get(room)?.send('poor')

/** Feeds the room's playlist from this socket, in place of any former one. */
const takePush = (world: World, room: StoredRoom, socket: WebSocket, firstData: Buffer) => {
  const broadcast = goOnAir(world, room)
  broadcast.cancelEnd?.()
  broadcast.endPush?.(false)

  const transcoder = transcode(
    segment => {
      broadcast.playlist.add(segment)
      recordSegment(world, room, segment)
    },
    () => socket.close(PUSH_CLOSED.refused),
  )
  const endPush = (isBan: boolean) => {
    broadcast.endPush = undefined
    pushers.delete(room)
    forget()
    transcoder.stop()
    socket.close(isBan ? PUSH_CLOSED.banned : PUSH_CLOSED.refused)
  }
  const forget = world.onEnd(() => endPush(false))
  broadcast.endPush = endPush
  pushers.set(room, socket)

  transcoder.write(firstData)
  socket.on('message', transcoder.write)
  socket.on('close', code => {
    if (broadcast.endPush !== endPush) return
    endPush(false)
    if (code === STOPPED) goOffAir(world, room)
    else broadcast.cancelEnd = world.after(GRACE, () => goOffAir(world, room))
  })
  socket.send('taken')
}

const welcome = (world: World, socket: WebSocket, { searchParams }: URL) => {
  const allowedRoom = () => {
    const room = liveRooms(world).get(searchParams.get('room') ?? '')
    return room?.internals.pushKey === searchParams.get('key') && mayGoOnAir(room) ? room : null
  }
  socket.on('error', () => socket.terminate())
  if (!allowedRoom()) return socket.close(PUSH_CLOSED.refused)
  // Asked again: a socket can wait for as long as it likes before it sends.
  socket.once('message', (data: Buffer) => {
    const room = allowedRoom()
    if (room) takePush(world, room, socket, data)
    else socket.close(PUSH_CLOSED.refused)
  })
}

/** The push address: a socket that takes a WebM stream. */
export const pushPage: Page = {
  path: PATH,
  handle: ({ response }) => void response.writeHead(400).end(),
  upgrade: (world, request, stream, head) =>
    server.handleUpgrade(request, stream, head, socket => welcome(world, socket, addressIn(request.url!))),
}
