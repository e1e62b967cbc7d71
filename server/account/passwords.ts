import { passwordCalls } from '../../app/core/calls/passwords'
import { answers } from '../core/answers'
import { unseal } from '../core/keys'
import { refuse } from '../core/refusal'
import { endSessions } from '../core/sessions'
import { Tries } from '../core/Tries'
import { piece, type World } from '../core/world'
import { type Person, personByPhone } from '../people/people'
import { sendCaptcha, takeCaptcha } from './captchas'
import { choosePin } from './pins'

const tries = piece(() => new Tries())

/**
 * Tells whether a login password is right. Wrong ones are counted for phone numbers without an account too, so that
 * a lock does not tell which have one; they do not count against whoever gets such a number later.
 */
export const isRightPassword = (
  world: World,
  phone: string,
  person: Person | undefined,
  sealed?: string,
  isRepeated = () => false,
): boolean => {
  const isRight = () => Boolean(person?.password) && (unseal(sealed) === person?.password || isRepeated())
  return tries(world).judge(world, person?.id ?? phone, isRight, [
    '密码错误次数过多，请3小时后再试，或用短信验证码重置密码',
    'password.locked',
  ])
}

const choosePassword = (world: World, person: Person, password: string) => {
  person.password = password
  tries(world).forget(person.id)
}

/** A password that somebody chooses. */
export const newPassword = (sealed?: string): string => {
  const password = unseal(sealed)
  return /^[^ ]{6,18}$/.test(password) ? password : refuse('请输入6-18位的密码', 'password.invalid')
}

const holderOf = (world: World, phone?: string): Person =>
  personByPhone(world, phone) ?? refuse('手机未注册，请检查手机号码是否正确', 'phone.unknown')

export const passwordEndpoints = answers(passwordCalls, {
  changePassword({ oldPassword, newPassword: chosen }, { world, user, session }) {
    const change = `${unseal(oldPassword)} ${unseal(chosen)}`
    // Whoever has lost the answer sends the same again, and the old password is no longer right.
    const isRepeated = () => user.password === unseal(chosen) && session?.passwordChange === change
    if (!isRightPassword(world, user.phone, user, oldPassword, isRepeated))
      return refuse('原登录密码错误', 'password.wrong')
    choosePassword(world, user, newPassword(chosen))
    session!.passwordChange = change
    endSessions(world, user, session)
    return null
  },

  resetPasswordCaptcha({ phone }, context) {
    sendCaptcha(context.world, 'password', holderOf(context.world, phone).phone)
    context.message = '验证码已发送'
    return null
  },

  resetPassword({ phone, captcha, password }, { world, session }) {
    const person = holderOf(world, phone)
    const chosen = newPassword(password)
    takeCaptcha(world, 'password', phone, captcha)
    choosePassword(world, person, chosen)
    endSessions(world, person, session)
    return null
  },

  resetPayPasswordCaptcha(_, { world, user }) {
    sendCaptcha(world, 'pin', user.phone)
    return null
  },

  resetPayPassword({ captcha, pin }, { world, user }) {
    const chosen = unseal(pin)
    if (!/^\d{6}$/.test(chosen)) return refuse('支付密码必须是6位数字', 'pin.invalid')
    takeCaptcha(world, 'pin', user.phone, captcha)
    choosePin(world, user, chosen)
    return null
  },
})
