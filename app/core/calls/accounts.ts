import { gives, givesNothing, post } from '../call'
import type { AppleIdentity } from './logins'

/** What a user does with the account as a whole. */
export const accountCalls = {
  /** To the number that the account shall have. */
  phoneChangeCaptcha: post(
    '/remote/personal/phone/captcha',
    (phone: string, keyNumber: number) => ({ phone, keyNumber }),
    givesNothing,
  ),
  changePhone: post(
    '/remote/personal/phone/change',
    (phone: string, keyNumber: number, captcha: string) => ({ phone, keyNumber, captcha }),
    givesNothing,
  ),
  /** To the number that the account has. */
  phoneUnbindCaptcha: post('/remote/personal/phone/unbind/captcha', () => ({}), givesNothing),
  unbindPhone: post('/remote/personal/phone/unbind', (captcha: string) => ({ captcha }), givesNothing),

  /** Whether an Apple account opens this one. */
  getPersonalBindApple: post('/remote/personal/apple', () => ({}), gives<boolean>),
  bindApple: post(
    '/remote/personal/apple/bind',
    ({ userId, code, token }: AppleIdentity) => ({ userId, code, token }),
    givesNothing,
  ),
  unbindApple: post('/remote/personal/apple/unbind', () => ({}), givesNothing),

  personalProfileDeleteCaptcha: post('/remote/personal/delete/captcha', () => ({}), givesNothing),
  personalProfileDeleteApply: post(
    '/remote/personal/delete/phone',
    (captcha: string) => ({ captcha }),
    givesNothing,
  ),
  /** Proved by a fresh authorisation of the account's WeChat user. */
  personalProfileDeleteApplyWechat: post(
    '/remote/personal/delete/wechat',
    (code: string) => ({ code }),
    givesNothing,
  ),

  /** Tells the platform that its hotline is dialled. */
  callPolice: post('/remote/callPolice', () => ({}), givesNothing),
}
