/*
 * Shows, makes and ends the tie between an account and a WeChat user, kept as the union id on the
 * person.
 */
import { wechatBindingCalls } from '../../app/core/calls/wechatBinding'
import { answers } from '../core/answers'
import { refuse } from '../core/refusal'
import { takeWechatCode, wechat } from '../wechat/standIn'
import { ownerOf } from './outsideLogin'

export const wechatBindingEndpoints = answers(wechatBindingCalls, {
  getPersonalBindWechat(_, { world, user }) {
    const bound = wechat(world).users.find(({ unionId }) => unionId === user.wechat)
    return bound ? { nickname: bound.nickname, headimg: bound.headimg } : null
  },

  bindWechat({ code }, { world, user }) {
    // The union id is needed for the second check, so the code is taken first. An account holds
    // one WeChat user, and a WeChat user belongs to one account.
    const { unionId } = takeWechatCode(world, code)
    if (user.wechat) return refuse('您已经绑定过微信')
    if (ownerOf(world, { kind: 'wechat', id: unionId })) return refuse('该微信已绑定其他账号')
    user.wechat = unionId
    return null
  },

  /** Without a phone number, nobody could sign in any more. */
  unbindWechat(_, { user }) {
    if (!user.phone) return refuse('请先认证手机号码，再解除微信绑定')
    user.wechat = undefined
    return null
  },
})
