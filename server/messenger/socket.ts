import { type WebSocket, WebSocketServer } from 'ws'
import { MESSENGER_SOCKET, SOCKET_REFUSED, type SocketHello } from '../../app/core/calls/messenger'
import { jsonParse } from '../../app/core/utils/json'
import { withOrigin } from '../core/origin'
import type { Page } from '../core/page'
import type { World } from '../core/world'
import { isRightPassword } from './accounts'
import { dropFromRooms, tellLostRooms } from './chatRooms'
import { type Connection, connections, connectionsOf, cutOff, lastEventNumber, missedSince } from './events'

const server = new WebSocketServer({ noServer: true, maxPayload: 4096 })

const welcome = (world: World, socket: WebSocket, origin: string, hello: Partial<SocketHello> | null) => {
  if (!hello || !isRightPassword(world, hello.userId, hello.password)) return socket.close(SOCKET_REFUSED)
  const userId = String(hello.userId)
  if (cutOff(world).has(userId)) return socket.close()

  const leave = () => {
    if (connections(world).delete(connection) && !connectionsOf(world, userId).length)
      dropFromRooms(world, userId)
  }
  const connection: Connection = {
    userId,
    send: frame => socket.send(withOrigin(JSON.stringify(frame), origin)),
    cut() {
      leave()
      socket.close()
    },
  }
  connections(world).add(connection)
  socket.on('close', leave)

  const isBack = typeof hello.since === 'number'
  if (isBack) for (const frame of missedSince(world, userId, hello.since!)) connection.send(frame)
  connection.send({ event: 'ready', number: lastEventNumber() })
  tellLostRooms(world, userId, isBack)
}

/** The socket of the messenger's events. Its first frame says who listens, with his password. */
export const messengerSocketPage: Page = {
  path: MESSENGER_SOCKET,
  handle: ({ response }) => void response.writeHead(400).end(),
  upgrade: (world, request, stream, head) =>
    server.handleUpgrade(request, stream, head, socket => {
      socket.on('error', () => socket.terminate())
      socket.once('message', data =>
        welcome(world, socket, `http://${request.headers.host}`, jsonParse(String(data))),
      )
    }),
}
