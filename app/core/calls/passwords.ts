import { givesNothing, params, post, REMOTE_URL } from '../call'

/** Passwords travel encrypted with the server's key. */
export const passwordCalls = {
  changePassword: post(
    `${REMOTE_URL}/personal/password/change`,
    (oldPassword: string, newPassword: string) => ({ oldPassword, newPassword }),
    givesNothing,
  ),
  resetPasswordCaptcha: post(
    `${REMOTE_URL}/personal/password/captcha`,
    (phone: string) => ({ phone }),
    givesNothing,
    'reads',
  ),
  resetPassword: post(
    `${REMOTE_URL}/personal/password/reset`,
    params<{ phone: string; captcha: string; password: string }>,
    givesNothing,
  ),
  /** Sends a code to the signed-in user's phone. */
  resetPayPasswordCaptcha: post(`${REMOTE_URL}/personal/pin/captcha`, () => ({}), givesNothing, 'reads'),
  resetPayPassword: post(
    `${REMOTE_URL}/personal/pin/reset`,
    (captcha: string, pin: string) => ({ captcha, pin }),
    givesNothing,
  ),
}
