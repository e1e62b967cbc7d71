import { isLeaving, logout } from '../core/account/logout'
import { isLost } from '../core/answer'
import { emit } from '../core/events'
import { openViewAuto } from '../core/routing/open'
import { d } from '../core/state'
import { toast } from '../core/toast'
import { justOpened } from './pushOpenings'

const REFUSED = [401, 402, 403]
const LOST = [
  'shiro.digest.error',
  'auth.login.required',
  'shiro.principal.unknown.error',
  'shiro.token.invalid.error',
]

/** A gateway may refuse everybody with a page of its own, which says nothing of the session. A 401 always ends it. */
const isOfGateway = (status: number, resultCode: string) =>
  status !== 401 && isLost({ success: false, resultCode })

/** A guest signs in over the screen that has asked for it. The login itself says why it was refused. */
const isSigningIn = () => !d.user && /^(Login|Register)/.test(d.scenes.at(-1)?.routeName ?? '')

/** The platform does not know the session any more: log out, then let the user sign in again. */
const endLostSession = () => {
  if (isLeaving() || d.showLogin || isSigningIn()) return
  const wanted = justOpened()
  logout(() => {
    // Somebody signed in while the platform was silent.
    if (d.user) return
    emit('Logout')
    if (!d.showLogin) openViewAuto('Login', { wanted })
  })
}

/** Answers what a failed service call means for the whole client; its caller hears of it as well. */
export const handleFailure = (report: string): void => {
  const { status, resultCode, message } = JSON.parse(report)
  const isRefused = REFUSED.includes(status) && !isOfGateway(status, resultCode)
  if (isRefused || LOST.includes(resultCode)) return endLostSession()
  switch (resultCode) {
    case 'auth.required.phone':
      openViewAuto('MineAuthcPhone')
      return toast(message)
    case 'core.input.restrict':
      return toast(message)
    case 'repeated_error':
      return toast('请不要重复提交！')
  }
}
