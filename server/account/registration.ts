/*
 * Opens accounts with a phone number, a captcha and a password, and lets a signed-in user enter an
 * inviter's code once. Registration ends in an open session, so no separate login follows.
 */
import { inviteCodeCalls } from '../../app/core/calls/inviteCode'
import { registrationCalls } from '../../app/core/calls/registration'
import { hiddenString } from '../../app/core/utils/texts'
import { answers } from '../core/answers'
import { refuse } from '../core/refusal'
import { openSession } from '../core/sessions'
import { addPerson, inviterWithCode, personByPhone } from '../people/people'
import { portrait } from '../pictures/address'
import { takeCaptcha } from './captchas'
import { newPassword } from './passwords'
import { nicknameIn } from './profiles'

const registration = answers(registrationCalls, {
  register({ phone = '', captcha, password, nickname, headimg, sex, key }, { world }) {
    // Password, nickname and phone are checked before the captcha is taken, so that after a
    // refusal of one of them the same code can be sent again.
    const plain = newPassword(password)
    const chosen = nickname && nicknameIn(world, nickname)
    if (personByPhone(world, phone)) return refuse('该手机号已注册，请直接登录', 'phone.taken')
    takeCaptcha(world, 'register', phone, captcha, null)
    // Newcomers give their phone number as their name, which everybody sees.
    const name = chosen && chosen !== phone ? chosen : hiddenString(phone, 3, 4)
    const look = { nickname: name, headimg: headimg || portrait('bust-in-silhouette') }
    const person = addPerson(world, { phone, password: plain, ...look })
    if (sex) person.user.sex = sex
    return openSession(world, person, key)
  },
})

const inviteCode = answers(inviteCodeCalls, {
  /** The code is that of another user. */
  personalSetInviteCode({ inviteCode: code }, { world, user }) {
    // The stored code is itself the sign that one was entered, so a refused code below leaves the
    // user free to try another.
    if (user.user.inviteCode) return refuse('你已经填写过邀请码！', 'invite.taken')
    const inviter = inviterWithCode(world, code)
    if (!inviter || inviter === user) return refuse('邀请码不存在', 'invite.unknown')
    user.user.inviteCode = code
    return null
  },
})

export const registrationEndpoints = [...registration, ...inviteCode]
