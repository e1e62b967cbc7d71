/*
 * Answers the calls around signing in and out, and those that show an account to its holder or to
 * others. A login looks up the person by phone, checks the password and opens a session; the
 * signed-in calls then work with the user that the context brings.
 */
import { sessionCalls } from '../../app/core/calls/session'
import { isRealPhone } from '../../app/core/utils/texts'
import { answers } from '../core/answers'
import { serverKey } from '../core/keys'
import { refuse } from '../core/refusal'
import { openSession, sessions } from '../core/sessions'
import type { World } from '../core/world'
import { type Person, people, personByPhone } from '../people/people'
import { showUser } from '../people/userRecord'
import { cities } from '../places/cities'
import { promoterFields } from '../promoters/store'
import { grantsOf } from '../workbench/grants'
import { isRightPassword } from './passwords'

const find = (world: World, userId?: string): Person =>
  people(world).get(userId ?? '') ?? refuse('用户不存在')

export const sessionEndpoints = answers(sessionCalls, {
  initialData: () => ({
    rsa: serverKey,
    cityDefault: cities.杭州,
    wechatParams: { appId: 'wx-local-app' },
  }),

  rsa: () => serverKey,

  login({ phone = '', password, key }, { world }) {
    // Wrong passwords are remembered by phone number, so nothing else may stand for one.
    if (!isRealPhone(phone)) refuse('手机号或密码错误', 'login.password.error')
    // The person may be missing here; the password check runs all the same. Both failures give the
    // same answer, so it does not tell whether the number has an account.
    const person = personByPhone(world, phone)
    return isRightPassword(world, phone, person, password) && person
      ? openSession(world, person, key)
      : refuse('手机号或密码错误', 'login.password.error')
  },

  // Signing out without a session also succeeds.
  logout(_, { world, session }) {
    if (session) sessions(world).delete(session.principal)
    return null
  },

  personalInfoDetail(_, { world, user }) {
    const record = showUser(world, user)
    return { ...record, ...grantsOf(record) }
  },

  // Shows any account by its id, so it picks a few fields and leaves out the phone.
  personalInfo({ userId }, { world }) {
    const { id, code, nickname, headimg } = find(world, userId).user
    return { id, code, nickname, headimg, promoterCode: promoterFields(world, id).promoterCode }
  },

  personalHavePin: (_, { user }) => (user.pin ? 1 : 0),
})
