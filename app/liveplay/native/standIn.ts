import type { Handlers, Substitute } from './contract'
import { PlayView, player } from './standIn/player'
import { PushView, pusher } from './standIn/pusher'

const handlers: Handlers = { ...pusher, ...player }

/** Stands in for the host application's live module, with the local platform as its service. */
export const standIn: Substitute = {
  PushView,
  PlayView,
  async jsToJava(command, params, callback) {
    await handlers[command]?.(params)
    callback()
  },
}
