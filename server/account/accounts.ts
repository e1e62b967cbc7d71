import { accountCalls } from '../../app/core/calls/accounts'
import { answers } from '../core/answers'
import type { Context } from '../core/context'
import { refuse } from '../core/refusal'
import { type Person, personByPhone } from '../people/people'
import { takeWechatCode } from '../wechat/standIn'
import { appleUserOf, spendAppleSignIn } from './apple'
import { sendCaptcha, takeCaptcha } from './captchas'
import { ownerOf } from './outsideLogin'
import { spendPinCheck } from './pins'
import { removeAccount, requireRemovable } from './removal'
import { setPhone } from './setPhone'

/** Nobody locks himself out. */
const keepAWayIn = (ways: (string | undefined)[], advice: string) => {
  if (!ways.some(Boolean)) refuse(`解绑后将无法登录，${advice}`, 'account.last.way')
}

const keepAWayInWithoutPhone = ({ wechat, apple }: Person) =>
  keepAWayIn([wechat, apple], '您可以更换手机号码')

const freePhone = (context: Context, phone?: string) => {
  const holder = personByPhone(context.world, phone)
  if (holder === context.user) refuse('该手机号已是当前绑定的手机号', 'phone.same')
  if (holder) refuse('该手机号已绑定其他账号', 'phone.taken')
}

const sent = (context: Context) => {
  context.message = '验证码已发送'
  return null
}

const phoneOf = ({ phone }: Person) => phone || refuse('当前账号没有绑定手机号', 'phone.missing')

export const accountEndpoints = answers(accountCalls, {
  phoneChangeCaptcha({ phone, keyNumber }, context) {
    freePhone(context, phone)
    sendCaptcha(context.world, 'phone', phone, keyNumber)
    return sent(context)
  },

  changePhone({ phone = '', keyNumber, captcha }, context) {
    freePhone(context, phone)
    if (context.user.phone && context.user.pin) spendPinCheck(context)
    takeCaptcha(context.world, 'phone', phone, captcha, keyNumber)
    setPhone(context.world, context.user, phone)
    return null
  },

  phoneUnbindCaptcha(_, context) {
    keepAWayInWithoutPhone(context.user)
    sendCaptcha(context.world, 'unbind', phoneOf(context.user))
    return sent(context)
  },

  unbindPhone({ captcha }, { world, user }) {
    keepAWayInWithoutPhone(user)
    takeCaptcha(world, 'unbind', user.phone, captcha)
    setPhone(world, user, '')
    return null
  },

  getPersonalBindApple: (_, { user }) => Boolean(user.apple),

  bindApple(identity, { world, user }) {
    const id = appleUserOf(world, identity)
    const owner = ownerOf(world, { kind: 'apple', id })
    if (owner && owner !== user) return refuse('该 Apple ID 已绑定其他账号', 'apple.taken')
    spendAppleSignIn(world, id)
    user.apple = id
    return null
  },

  unbindApple(_, { user }) {
    keepAWayIn([user.phone, user.wechat], '请先绑定手机号')
    user.apple = undefined
    return null
  },

  personalProfileDeleteCaptcha(_, context) {
    requireRemovable(context.world, context.user)
    sendCaptcha(context.world, 'remove', phoneOf(context.user))
    return sent(context)
  },

  personalProfileDeleteApply({ captcha }, { world, user }) {
    requireRemovable(world, user)
    takeCaptcha(world, 'remove', user.phone, captcha)
    removeAccount(world, user)
    return null
  },

  personalProfileDeleteApplyWechat({ code }, { world, user }) {
    requireRemovable(world, user)
    const { unionId } = takeWechatCode(world, code)
    if (unionId !== user.wechat) return refuse('请使用该账号绑定的微信验证', 'wechat.other')
    removeAccount(world, user)
    return null
  },

  callPolice: () => null,
})
