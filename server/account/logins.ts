/*
 * Signs people in with a WeChat or an Apple account. For WeChat, getOpenId trades a code for an
 * identity and remembers it, and miniprogramLogin accepts only what is remembered. Both logins ask
 * enterWith for the person and answer null while a phone number is needed; the client then proves
 * a phone and calls again with the same identity. An identity is therefore used up only once a
 * session is open.
 */
import { loginCalls } from '../../app/core/calls/logins'
import { answers } from '../core/answers'
import { refuse } from '../core/refusal'
import { openSession } from '../core/sessions'
import { token } from '../core/token'
import { piece, type World } from '../core/world'
import { personByPhone } from '../people/people'
import { portrait } from '../pictures/address'
import { takeWechatCode, type WechatUser, wechat } from '../wechat/standIn'
import { appleUserOf, spendAppleSignIn } from './apple'
import { enterWith } from './outsideLogin'

const LIFE = 10 * 60_000

/** Identities that were given out and have not signed anybody in yet. */
const given = piece(() => new Map<string, { user: WechatUser; time: number }>())

const identityOf = (world: World, openId = '', unionId = ''): WechatUser => {
  const known = given(world).get(openId)
  // An unknown openId is refused here too: its unionId is undefined, which never equals the given
  // one, as that defaults to a string.
  if (known?.user.unionId !== unionId || world.now() - known.time > LIFE)
    return refuse('微信登录已失效，请重试', 'wechat.identity.invalid')
  return known.user
}

const wechatUserOf = (world: World, openId?: string) =>
  wechat(world).users.find(user => user.openId === openId)

export const loginEndpoints = answers(loginCalls, {
  wechatLoginParams: () => ({ appId: 'wx-local-app', scope: 'snsapi_userinfo', state: token(6) }),

  getOpenId({ code }, { world }) {
    const user = takeWechatCode(world, code)
    // Another code for the same user replaces the entry and starts its ten minutes afresh.
    given(world).set(user.openId, { user, time: world.now() })
    return { openId: user.openId, unionId: user.unionId }
  },

  miniprogramLogin({ openId, unionId, phone, key }, { world }) {
    const { unionId: id, nickname, headimg } = identityOf(world, openId, unionId)
    const person = enterWith(world, { kind: 'wechat', id, nickname, headimg }, phone)
    if (!person) return null
    // A key that cannot be read is refused first, so that the same authorisation can be sent again.
    const session = openSession(world, person, key)
    given(world).delete(openId!)
    return session
  },

  appleLogin({ appleId, authorizationCode, identityToken, phone, key }, { world }) {
    // Only checks the sign-in and leaves it stored; spendAppleSignIn removes it below.
    const id = appleUserOf(world, { userId: appleId, code: authorizationCode, token: identityToken })
    const account = {
      kind: 'apple' as const,
      id,
      nickname: 'Apple 用户',
      headimg: portrait('bust-in-silhouette'),
    }
    const person = enterWith(world, account, phone)
    if (!person) return null
    const session = openSession(world, person, key)
    spendAppleSignIn(world, id)
    return session
  },

  wxUpdateOpenId: () => null,

  userInfo({ openId }, { world }) {
    const user = wechatUserOf(world, openId)
    return user ? { nickname: user.nickname, headimg: user.headimg } : null
  },

  // False for an unknown phone and also for an account without a password, such as one that
  // enterWith has opened.
  personCountChange: ({ phone }, { world }) => Boolean(personByPhone(world, phone)?.password),
})
