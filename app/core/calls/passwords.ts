import { gives, post } from '../call'

/** Passwords travel encrypted with the server's key. */
export const passwordCalls = {
  changePassword: post(
    '/remote/personal/password/change',
    (oldPassword: string, newPassword: string) => ({ oldPassword, newPassword }),
    gives<null>,
  ),
  resetPasswordCaptcha: post(
    '/remote/personal/password/captcha',
    (phone: string) => ({ phone }),
    gives<null>,
  ),
  resetPassword: post(
    '/remote/personal/password/reset',
    (phone: string, captcha: string, password: string) => ({ phone, captcha, password }),
    gives<null>,
  ),
  /** To the signed-in user's phone. */
  resetPayPasswordCaptcha: post('/remote/personal/pin/captcha', () => ({}), gives<null>),
  resetPayPassword: post(
    '/remote/personal/pin/reset',
    (captcha: string, pin: string) => ({ captcha, pin }),
    gives<null>,
  ),
}
