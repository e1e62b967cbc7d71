import { hostModule } from '../../core/native/hostModule'
import { hostView } from '../../core/native/hostView'
import type { LiveCommands, LiveModule } from './contract'
import { standIn } from './standIn'

const native = hostModule<LiveModule>('LivePlayNativeModule', standIn)

/** Milliseconds after which a command without an answer counts as done: the next stream waits for it. */
const PATIENCE = 5000

/** Sends a command to the live module. Resolves when the module has answered, and never rejects. */
export const jsToJava = <Name extends keyof LiveCommands>(
  command: Name,
  params: LiveCommands[Name],
): Promise<void> =>
  new Promise<void>(done => {
    const timer = setTimeout(done, PATIENCE)
    native.jsToJava(command, params, () => {
      clearTimeout(timer)
      done()
    })
  }).catch(error => console.warn(`live command ${command} failed`, error))

export const ILivePushView = hostView('LivePushView', standIn.PushView)
export const ILiveView = hostView('LivePlayView', standIn.PlayView)
