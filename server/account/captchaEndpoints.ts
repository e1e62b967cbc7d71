/*
 * Sends and checks the codes for registering and for binding a phone to a WeChat or Apple login.
 * The check for registering leaves the code in place, while the checks for binding use it up and
 * leave a proof in its stead.
 */
import { captchaCalls } from '../../app/core/calls/captchas'
import { answers, type Handler } from '../core/answers'
import { refuse } from '../core/refusal'
import { personByPhone } from '../people/people'
import { checkCaptcha, type Purpose, sendCaptcha, takeCaptcha } from './captchas'
import { provePhone } from './phoneProofs'

const send =
  (purpose: Purpose): Handler =>
  ({ phone, keyNumber }, context) => {
    sendCaptcha(context.world, purpose, phone, keyNumber)
    context.message = '验证码已发送'
    return null
  }

/** The right code proves that the phone is the caller's; the login that follows uses the proof. */
const prove =
  (purpose: 'wechat' | 'apple'): Handler =>
  ({ phone = '', captcha, keyNumber }, { world }) => {
    // A refusal ends the call here, so a wrong code leaves no proof behind.
    takeCaptcha(world, purpose, phone, captcha, keyNumber)
    provePhone(world, purpose, phone)
    return null
  }

export const captchaEndpoints = answers(captchaCalls, {
  getPhoneCaptcha(params, context) {
    if (personByPhone(context.world, params.phone)) return refuse('该手机号已注册，请直接登录', 'phone.taken')
    return send('register')(params, context)
  },
  validatePhoneCaptcha({ phone, captcha, keyNumber }, context) {
    // The code stays, because register takes the same one later. A wrong guess here still counts
    // towards the tries that register meets.
    checkCaptcha(context.world, 'register', phone, captcha, keyNumber)
    context.message = '验证码正确'
    return null
  },
  getPhoneWechatCaptcha: send('wechat'),
  validatePhoneWechatCaptcha: prove('wechat'),
  getApplePhoneCaptcha: send('apple'),
  applePhoneCaptcha: prove('apple'),
})
