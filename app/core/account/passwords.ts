import { tell } from '../answer'
import type { Failure, Success } from '../call'
import { passwordCalls } from '../calls/passwords'
import { service } from '../service'
import { encryPt, sealed } from './serverKey'

const calls = service(passwordCalls)

type Done = Success<null> | null
type Failed = Failure | null

/** Passwords are handed over as typed; they leave the client encrypted and are kept nowhere. */
export const passwords = {
  resetPasswordCaptcha: calls.resetPasswordCaptcha,
  resetPayPasswordCaptcha: calls.resetPayPasswordCaptcha,

  changePassword: async (old: string, chosen: string, success?: Done, failure?: Failed) =>
    tell(await sealed(() => calls.changePassword(encryPt(old), encryPt(chosen))), success, failure),

  resetPassword: async (phone: string, captcha: string, chosen: string, success?: Done, failure?: Failed) =>
    tell(
      await sealed(() => calls.resetPassword({ phone, captcha, password: encryPt(chosen) })),
      success,
      failure,
    ),

  resetPayPassword: async (captcha: string, chosen: string, success?: Done, failure?: Failed) =>
    tell(await sealed(() => calls.resetPayPassword(captcha, encryPt(chosen))), success, failure),
}
