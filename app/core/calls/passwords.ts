import { givesNothing, post } from '../call'

/** Passwords travel encrypted with the server's key. */
export const passwordCalls = {
  changePassword: post(
    '/remote/personal/password/change',
    (oldPassword: string, newPassword: string) => ({ oldPassword, newPassword }),
    givesNothing,
  ),
  resetPasswordCaptcha: post(
    '/remote/personal/password/captcha',
    (phone: string) => ({ phone }),
    givesNothing,
  ),
  resetPassword: post(
    '/remote/personal/password/reset',
    (phone: string, captcha: string, password: string) => ({ phone, captcha, password }),
    givesNothing,
  ),
  /** To the signed-in user's phone. */
  resetPayPasswordCaptcha: post('/remote/personal/pin/captcha', () => ({}), givesNothing),
  resetPayPassword: post(
    '/remote/personal/pin/reset',
    (captcha: string, pin: string) => ({ captcha, pin }),
    givesNothing,
  ),
}
