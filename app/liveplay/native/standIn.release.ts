import { emitHostEvent } from '../../core/native/hostEvents'
import { PLAY_STATUS, PUSH_STATUS, type Substitute } from './contract'

/** Without the host application's module, a release can neither push nor play. */
export const standIn: Substitute = {
  PushView: () => null,
  PlayView: () => null,
  jsToJava(command, _params, callback) {
    if (command === 'startPush')
      setTimeout(() => emitHostEvent('onPushEvent', { status: PUSH_STATUS.failed }))
    if (command === 'startPlay') setTimeout(() => emitHostEvent('onPlayEvent', { status: PLAY_STATUS.ended }))
    callback()
  },
}
