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
  joinGroup(chatroomId: string, password?: string): void
  leaveGroup?(): void
  /** 0 while connected, below 0 otherwise. */
  getConnetStatus(callback: (status: number) => void): void
}

const deliverCommand = ({ cmdStr }: Frame) => {
  const command = jsonParse(cmdStr)?.command
  if (typeof command !== 'string') return
  // The line does not know under which name this phone reaches the platform's media.
  emitHostEvent('MessageEvent', { data: command.replace(/"(?=\/(pictures|objects)\/)/g, `"${HOST}`) })
}

const deliverStatus = (status: number) => emitHostEvent('NetStatusEvent', status)

let isListening = false

/** From now on the commands of the push line, for banners and live rooms alike, arrive as `MessageEvent`. */
export const deliverLineCommands = (): void => {
  if (isListening) return
  isListening = true
  longPushSocket.addMSGListener(deliverCommand)
  longPushSocket.addNetStatusListener(deliverStatus)
}

export const netSocket = hostModule<NetSocket>('NetNativeModule', {
  init: () => undefined,
  connect: () => longPushSocket.reConnect(),
  destInit: () => longPushSocket.destInit(),
  joinGroup(roomId, password) {
    deliverLineCommands()
    // A guest has no line until now.
    longPushSocket.init()
    longPushSocket.sendmsg(JSON.stringify({ roomId, password }))
  },
  leaveGroup: () => void longPushSocket.sendmsg('{}'),
  getConnetStatus: callback => callback(longPushSocket.getNetStatus()),
})
