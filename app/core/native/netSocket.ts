import { HOST } from '../config'
import type { Frame } from '../longPush/frames'
import { longPushSocket } from '../longPush/longPushSocket'
import { jsonParse } from '../utils/json'
import { emitHostEvent } from './hostEvents'
import { hostModule } from './hostModule'

/** The host application's own socket to the platform; the client's push line stands in for it. */
export interface NetSocket {
  init(userId: string, uniqueId: string): void
  connect(ip: string, port: number): void
  destInit(): void
  /** Asks for the commands of one live room, as `MessageEvent`, in place of those of any other. */
  joinGroup(chatroomId: string): void
  /** 0 while connected, below 0 otherwise. */
  getConnetStatus(callback: (status: number) => void): void
}

/** Password of the live room whose commands the push line asks for. */
let roomPassword: string | undefined

const line: NetSocket = {
  init: () => undefined,
  connect: () => longPushSocket.reConnect(),
  destInit: () => longPushSocket.destInit(),
  joinGroup(roomId) {
    // A guest has no line until now.
    longPushSocket.init()
    longPushSocket.sendmsg(JSON.stringify({ roomId, password: roomPassword }))
  },
  getConnetStatus: callback => callback(longPushSocket.getNetStatus()),
}

export const netSocket = hostModule<NetSocket>('NetNativeModule', line)

/** The client opens its own push line only where the host has no socket: else every command would come twice. */
const isLineUsed = netSocket === line

const deliverCommand = ({ cmdStr }: Frame) => {
  const command = jsonParse(cmdStr)?.command
  if (typeof command !== 'string') return
  // The line does not know under which name this phone reaches the platform's media.
  emitHostEvent('MessageEvent', { data: command.replace(/"(?=\/(pictures|objects)\/)/g, `"${HOST}`) })
}

if (isLineUsed) {
  longPushSocket.addMSGListener(deliverCommand)
  longPushSocket.addNetStatusListener(status => emitHostEvent('NetStatusEvent', status))
}

/** Enters a live room's channel. Only the line needs the password of a private room. */
export const joinGroup = (chatroomId: string, password?: string): void => {
  roomPassword = password
  netSocket.joinGroup(chatroomId)
}

/** A host's socket leaves a room with the next one that it joins. */
export const leaveGroup = (): void => {
  if (isLineUsed) longPushSocket.sendmsg('{}')
}

/** Does not wait for the heartbeat of a broken line. A host's socket looks after itself. */
export const mendLine = (): void => {
  if (isLineUsed && longPushSocket.getNetStatus() < 0) longPushSocket.reConnect()
}
