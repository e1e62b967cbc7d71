import { hostModule } from '../../core/native/hostModule'
import { hostView } from '../../core/native/hostView'
import type { LiveCommands, LiveModule } from './contract'
import { standIn } from './standIn'

const native = hostModule<LiveModule>('LivePlayNativeModule', standIn)

/** Gives the live module a command, and resolves when it has answered. */
export const jsToJava = <Name extends keyof LiveCommands>(
  command: Name,
  params: LiveCommands[Name],
): Promise<void> => new Promise(done => native.jsToJava(command, params, () => done()))

export const ILivePushView = hostView('LivePushView', standIn.PushView)
export const ILiveView = hostView('LivePlayView', standIn.PlayView)
