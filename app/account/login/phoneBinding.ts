import type { AppleIdentity, WechatIdentity } from '../../core/calls/logins'
import { listen } from '../../core/events'
import { openViewAuto } from '../../core/routing/open'
import { finishLogin, type LoginOptions } from './finishLogin'

export interface PhoneBinding {
  /** The identity of the login that waits for a phone number. */
  data: WechatIdentity | AppleIdentity
  /** Set only for an Apple login. */
  appleId?: string
}

let forget = () => {}

/**
 * Lets the user bind the phone number that his account needs. The login then ends as any other; it does
 * not depend on the screen that began it, which a gate may have replaced by then.
 */
export const bindPhone = (binding: PhoneBinding, options: LoginOptions): void => {
  forget()
  forget = listen('LoginLoginAuthcPhone', () => {
    forget()
    finishLogin(options)
  })
  openViewAuto('LoginAuthcPhone', binding)
}
