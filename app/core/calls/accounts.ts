import { givesNothing, givesOrNull, post, REMOTE_URL } from '../call'
import type { AppleIdentity } from './logins'

/** What a user does with the account as a whole. */
export const accountCalls = {
  /** To the number that the account shall have. */
  phoneChangeCaptcha: post(
    `${REMOTE_URL}/personal/phone/captcha`,
    (phone: string, keyNumber: number) => ({ phone, keyNumber }),
    givesNothing,
  ),
  changePhone: post(
    `${REMOTE_URL}/personal/phone/change`,
    (phone: string, keyNumber: number, captcha: string) => ({ phone, keyNumber, captcha }),
    givesNothing,
  ),
  /** To the number that the account has. */
  phoneUnbindCaptcha: post(`${REMOTE_URL}/personal/phone/unbind/captcha`, () => ({}), givesNothing),
  unbindPhone: post(`${REMOTE_URL}/personal/phone/unbind`, (captcha: string) => ({ captcha }), givesNothing),

  /** Whether an Apple account opens this one. */
  getPersonalBindApple: post(`${REMOTE_URL}/personal/apple`, () => ({}), givesOrNull<boolean>),
  bindApple: post(
    `${REMOTE_URL}/personal/apple/bind`,
    ({ userId, code, token }: AppleIdentity) => ({ userId, code, token }),
    givesNothing,
  ),
  unbindApple: post(`${REMOTE_URL}/personal/apple/unbind`, () => ({}), givesNothing),

  personalProfileDeleteCaptcha: post(`${REMOTE_URL}/personal/delete/captcha`, () => ({}), givesNothing),
  personalProfileDeleteApply: post(
    `${REMOTE_URL}/personal/delete/phone`,
    (captcha: string) => ({ captcha }),
    givesNothing,
  ),
  /** Proved by a fresh authorisation of the account's WeChat user. */
  personalProfileDeleteApplyWechat: post(
    `${REMOTE_URL}/personal/delete/wechat`,
    (code: string) => ({ code }),
    givesNothing,
  ),

  /** Tells the platform that its hotline is dialled. */
  callPolice: post(`${REMOTE_URL}/callPolice`, () => ({}), givesNothing),
}
