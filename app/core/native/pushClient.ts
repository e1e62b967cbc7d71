import { MESSAGE } from '../longPush/frames'
import { longPushSocket } from '../longPush/longPushSocket'
import { jsonParse } from '../utils/json'
import { emitHostEvent } from './hostEvents'
import { hostModule } from './hostModule'

/** One delivered notification or pass-through message. */
export interface PushItem {
  type: string
  /** JSON text of a pass-through message. */
  body?: string
  /** Payload of a notification: JSON text or a record. */
  extras?: string | Record<string, any>
  /** "opened" when the user tapped it; absent when it has only arrived. */
  actionIdentifier?: string
}

declare module './hostEvents' {
  interface HostEvents {
    /** The push service has delivered an item, or the user has tapped its notification. */
    receivePush: PushItem
  }
}

type Done = () => void

/** The push service as the host application offers it. What it delivers comes as the event `receivePush`. */
export interface PushClient {
  bindAccount(account: string, done: Done): void
  unbindAccount(done: Done): void
  bindTag(target: number, tags: string[], alias: string, done: Done): void
  unbindTag(target: number, tags: string[], alias: string, done: Done): void
}

const standIn: PushClient = {
  bindAccount: (_, done) => done(),
  unbindAccount: done => done(),
  bindTag: (_target, _tags, _alias, done) => done(),
  unbindTag: (_target, _tags, _alias, done) => done(),
}

export const pushClient = hostModule<PushClient>('PushNativeModule', standIn)

/** The local platform delivers pushes over the client's own line. */
if (pushClient === standIn)
  longPushSocket.addMSGListener(({ cmdType, cmdStr }) => {
    const push = cmdType === MESSAGE && jsonParse(cmdStr)?.push
    if (push) emitHostEvent('receivePush', push)
  })
