import { gives, post } from '../call'
import type { AppleIdentity } from './logins'

/** What a user does with the account as a whole. */
export const accountCalls = {
  /** To the number that the account shall have. */
  phoneChangeCaptcha: post(
    '/remote/personal/phone/captcha',
    (phone: string, keyNumber: number) => ({ phone, keyNumber }),
    gives<null>,
  ),
  changePhone: post(
    '/remote/personal/phone/change',
    (phone: string, keyNumber: number, captcha: string) => ({ phone, keyNumber, captcha }),
    gives<null>,
  ),
  /** To the number that the account has. */
  phoneUnbindCaptcha: post('/remote/personal/phone/unbind/captcha', () => ({}), gives<null>),
  unbindPhone: post('/remote/personal/phone/unbind', (captcha: string) => ({ captcha }), gives<null>),

  /** Whether an Apple account opens this one. */
  getPersonalBindApple: post('/remote/personal/apple', () => ({}), gives<boolean>),
  bindApple: post(
    '/remote/personal/apple/bind',
    ({ userId, code, token }: AppleIdentity) => ({ userId, code, token }),
    gives<null>,
  ),
  unbindApple: post('/remote/personal/apple/unbind', () => ({}), gives<null>),

  personalProfileDeleteCaptcha: post('/remote/personal/delete/captcha', () => ({}), gives<null>),
  personalProfileDeleteApply: post(
    '/remote/personal/delete/phone',
    (captcha: string) => ({ captcha }),
    gives<null>,
  ),
  /** Proved by a fresh authorisation of the account's WeChat user. */
  personalProfileDeleteApplyWechat: post(
    '/remote/personal/delete/wechat',
    (code: string) => ({ code }),
    gives<null>,
  ),

  /** Tells the platform that its hotline is dialled. */
  callPolice: post('/remote/callPolice', () => ({}), gives<null>),
}
