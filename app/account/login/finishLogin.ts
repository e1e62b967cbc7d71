import { bindInviteCode } from '../../core/account/inviteCode'
import { reachUser } from '../../core/account/reachUser'
import { emit } from '../../core/events'
import { imLogin } from '../../core/im'
import { reportError } from '../../core/reportError'
import { exit, openTarget } from '../../core/routing/open'
import { d, save } from '../../core/state'
import { toast } from '../../core/toast'
import type { RouteTarget } from '../../core/types/navigation'

export interface LoginOptions {
  /** The user is not asked in which role he wants to go on. */
  notSwitchClient?: boolean
  /** What this user has tapped a notification for, when his session turned out to be over. */
  wanted?: { userId?: string; target: RouteTarget }
  /** What a guest was about to open: it opens for whoever signs in. */
  next?: RouteTarget
}

const LOGINS = ['Login', 'LoginPhone', 'Register']

/** Closes the screens of the login. There are none when the login was drawn inside of another screen. */
const exitLogin = ({ notSwitchClient, wanted, next }: LoginOptions) => {
  const others = d.scenes.findLastIndex(({ routeName }) => !LOGINS.includes(routeName))
  for (let count = d.scenes.length - 1 - others; count > 0; count--) exit()
  const target = next ?? (wanted?.userId === d.user?.id ? wanted?.target : undefined)
  if (target) openTarget(target, 'navigateAuto')
  // The choice of a role would close what has just been opened.
  if (d.user?.merchants?.length) emit('ChooseClient', { notSwitchClient: notSwitchClient || Boolean(target) })
  // Who has no role to choose is told at once of contracts that he has to sign: no entry leads him there.
  else emit('loginChooseClientCompleteEvent')
}

/**
 * Ends every login, once `http` and `user` are saved. One step that fails does not stop the others. `notice` comes
 * first, because a later step may have to say something that replaces it.
 */
export const finishLogin = async (options: LoginOptions = {}, notice = '登录成功'): Promise<void> => {
  const steps = [
    () => toast(notice),
    () => save('loginTime', Date.now()),
    reachUser,
    () => emit('onLoginSuccess'),
    () => void imLogin(),
    () => void bindInviteCode(),
    () => exitLogin(options),
  ]
  for (const step of steps) {
    try {
      await step()
    } catch (error) {
      reportError('a step after the login', error)
    }
  }
}
