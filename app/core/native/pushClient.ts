import { MESSAGE } from '../longPush/frames'
import { longPushSocket } from '../longPush/longPushSocket'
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

type Listener = (item: PushItem) => void
type Done = () => void

export interface PushClient {
  addListener(listener: Listener): void
  removeListener(listener: Listener): void
  bindAccount(account: string, done: Done): void
  unbindAccount(done: Done): void
  bindTag(target: number, tags: string[], alias: string, done: Done): void
  unbindTag(target: number, tags: string[], alias: string, done: Done): void
}

/** The local platform delivers pushes over the client's own line. */
const overLine = (): PushClient => {
  const listeners = new Set<Listener>()
  longPushSocket.addMSGListener(({ cmdType, cmdStr }) => {
    if (cmdType !== MESSAGE) return
    try {
      const { push } = JSON.parse(cmdStr)
      if (push) for (const listener of listeners) listener(push)
    } catch {
      // Not a push of ours.
    }
  })
  return {
    addListener: listener => listeners.add(listener),
    removeListener: listener => listeners.delete(listener),
    bindAccount: (_, done) => done(),
    unbindAccount: done => done(),
    bindTag: (_target, _tags, _alias, done) => done(),
    unbindTag: (_target, _tags, _alias, done) => done(),
  }
}

export const pushClient = hostModule<PushClient>('PushNativeModule', overLine())
