import { givesNothing, givesOrNull, post, REMOTE_URL } from '../call'
import type { AppleIdentity } from './logins'

/** What a user does with the account as a whole. */
export const accountCalls = {
  /** Sends a code to the new phone number. */
  phoneChangeCaptcha: post(
    `${REMOTE_URL}/personal/phone/captcha`,
    (phone: string, keyNumber: number) => ({ phone, keyNumber }),
    givesNothing,
    'reads',
  ),
  /**
   * `keyNumber` is the same as in the request for the code. Whoever has a phone and a pay password already changes it only
   * right after `pin/check`.
   */
  changePhone: post(
    `${REMOTE_URL}/personal/phone/change`,
    (phone: string, keyNumber: number, captcha: string) => ({ phone, keyNumber, captcha }),
    givesNothing,
  ),
  /** Sends a code to the present phone number. */
  phoneUnbindCaptcha: post(`${REMOTE_URL}/personal/phone/unbind/captcha`, () => ({}), givesNothing, 'reads'),
  unbindPhone: post(`${REMOTE_URL}/personal/phone/unbind`, (captcha: string) => ({ captcha }), givesNothing),

  /** Whether the user can sign in with an Apple account. */
  getPersonalBindApple: post(`${REMOTE_URL}/personal/apple`, () => ({}), givesOrNull<boolean>, 'reads'),
  bindApple: post(
    `${REMOTE_URL}/personal/apple/bind`,
    ({ userId, code, token }: AppleIdentity) => ({ userId, code, token }),
    givesNothing,
  ),
  unbindApple: post(`${REMOTE_URL}/personal/apple/unbind`, () => ({}), givesNothing),

  personalProfileDeleteCaptcha: post(
    `${REMOTE_URL}/personal/delete/captcha`,
    () => ({}),
    givesNothing,
    'reads',
  ),
  personalProfileDeleteApply: post(
    `${REMOTE_URL}/personal/delete/phone`,
    (captcha: string) => ({ captcha }),
    givesNothing,
  ),
  /** Applies for the deletion of the account, with a fresh authorisation of its WeChat user. */
  personalProfileDeleteApplyWechat: post(
    `${REMOTE_URL}/personal/delete/wechat`,
    (code: string) => ({ code }),
    givesNothing,
  ),

  /** Tells the platform that its hotline is dialled. */
  callPolice: post(`${REMOTE_URL}/callPolice`, () => ({}), givesNothing),
}
