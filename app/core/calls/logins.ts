import { get, gives, givesNothing, givesOrNull, params, post, REMOTE_URL } from '../call'
import type { LoginAnswer } from './session'

/** Who somebody is for WeChat. Good for one login. */
export interface WechatIdentity {
  openId: string
  unionId: string
}

/** What WeChat is asked for; `state` comes back with the answer. */
export interface WechatRequest {
  appId: string
  scope: string
  state: string
}

/** What the phone's sign-in with Apple answers. */
export interface AppleIdentity {
  userId: string
  code: string
  token: string
}

/** `phone` is the number that the user has just proved to be his. */
export interface AppleLogin {
  appleId: string
  authorizationCode: string
  identityToken: string
  phone?: string
}

/** A login that answers without data calls for a phone number. */
export const loginCalls = {
  /** Only with an identity that `authorization_app` has just answered, and a `phone` that was just proved. */
  miniprogramLogin: post(
    `${REMOTE_URL}/miniprogram/login`,
    params<WechatIdentity & { appId: string; phone?: string; key: string }>,
    givesOrNull<LoginAnswer>,
  ),
  wxUpdateOpenId: post(
    `${REMOTE_URL}/miniprogram/updateOpenId`,
    params<{ openId: string }>,
    givesNothing,
    'reads',
  ),
  userInfo: get(
    `${REMOTE_URL}/miniprogram/userInfo`,
    params<{ openId: string }>,
    givesOrNull<{ nickname: string; headimg: string }>,
  ),
  getOpenId: post(
    `${REMOTE_URL}/wechat/authorization_app`,
    params<{ code: string }>,
    gives<WechatIdentity>,
    'reads',
  ),
  /** Whether the phone number has a password that can be changed. */
  personCountChange: get(
    `${REMOTE_URL}/personal/has/change`,
    (phone: string) => ({ code: 'password', phone }),
    gives<boolean>,
  ),
  wechatLoginParams: get(`${REMOTE_URL}/wechat/params`, () => ({}), gives<WechatRequest>),
  appleLogin: post(
    `${REMOTE_URL}/apple/login`,
    params<AppleLogin & { key: string }>,
    givesOrNull<LoginAnswer>,
  ),
}
