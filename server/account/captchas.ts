import { randomInt } from 'node:crypto'
import { APP_SHORT_NAME } from '../../app/core/appConstants'
import { MINUTE } from '../../app/core/utils/dates'
import { isRealPhone } from '../../app/core/utils/texts'
import { refuse } from '../core/refusal'
import { piece, type World } from '../core/world'
import { sendText } from './texts'

const PURPOSES = {
  register: '注册账号',
  wechat: '绑定手机号',
  apple: '绑定手机号',
  phone: '更换手机号',
  unbind: '解绑手机号',
  password: '重置登录密码',
  pin: '重置支付密码',
  remove: '注销账号',
  enterprise: '注销企业',
  sign: '签署协议',
}
export type Purpose = keyof typeof PURPOSES

const LIFE = 5 * MINUTE
const TRIES = 5

interface Captcha {
  code: string
  /** Drawn by the client for this request; its check repeats it. */
  keyNumber?: string
  time: number
  tries: number
}

/** The latest code of every phone and purpose. */
const captchas = piece(() => new Map<string, Captcha>())

const place = (purpose: Purpose, phone: string) => `${purpose} ${phone}`

export const sendCaptcha = (world: World, purpose: Purpose, phone = '', keyNumber?: string): void => {
  if (!isRealPhone(phone)) return refuse('手机号码格式不正确', 'captcha.phone.invalid')
  const sent = captchas(world).get(place(purpose, phone))
  if (sent && world.now() - sent.time < MINUTE) {
    // The client has drawn a new number all the same, and will check the code that the user holds with it.
    sent.keyNumber = keyNumber
    return refuse('验证码已发送，请稍后再试', 'captcha.too.soon')
  }
  const code = String(randomInt(1_000_000)).padStart(6, '0')
  captchas(world).set(place(purpose, phone), { code, keyNumber, time: world.now(), tries: 0 })
  const text = `【${APP_SHORT_NAME}】您正在${PURPOSES[purpose]}，验证码 ${code}，5分钟内有效，请勿告诉他人。`
  sendText(world, { phone, code, text })
}

/** Refuses a code that is wrong, too old or guessed too often. Null stands for a check without its number. */
export const checkCaptcha = (
  world: World,
  purpose: Purpose,
  phone = '',
  captcha?: string,
  keyNumber?: string | null,
): void => {
  const sent = captchas(world).get(place(purpose, phone))
  if (!sent || world.now() - sent.time > LIFE) return refuse('验证码已失效，请重新获取', 'captcha.expired')
  if (sent.tries >= TRIES) return refuse('错误次数过多，请重新获取验证码', 'captcha.locked')
  if (sent.code === captcha && (keyNumber === null || sent.keyNumber === keyNumber)) return
  sent.tries++
  return refuse('验证码错误', 'captcha.wrong')
}

/** Checks a code and uses it up. */
export const takeCaptcha = (...[world, purpose, phone = '', ...rest]: Parameters<typeof checkCaptcha>) => {
  checkCaptcha(world, purpose, phone, ...rest)
  captchas(world).delete(place(purpose, phone))
}
