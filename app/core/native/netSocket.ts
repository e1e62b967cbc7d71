import { longPushSocket } from '../longPush/longPushSocket'
import { hostModule } from './hostModule'

/** The host application's own socket to the platform; the client's push line stands in for it. */
export interface NetSocket {
  init(userId: string, uniqueId: string): void
  connect(ip: string, port: number): void
  destInit(): void
}

export const netSocket = hostModule<NetSocket>('NetNativeModule', {
  init: () => undefined,
  connect: () => longPushSocket.reConnect(),
  destInit: () => longPushSocket.destInit(),
})
