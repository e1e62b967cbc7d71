import { sessionCalls } from '../app/core/calls/session'
import { answers } from './answers'
import { serverKey, unseal } from './keys'
import { people } from './people'
import { refuse } from './refusal'
import { openSession } from './sessions'

export const sessionEndpoints = answers(sessionCalls, {
  rsa: () => serverKey,

  login_phone({ phone, password, key }, { world }) {
    const person = [...people(world).values()].find(one => one.phone === phone)
    if (!person || unseal(password) !== person.password)
      return refuse('手机号或密码错误', 'login.password.error')
    return openSession(world, person, key)
  },

  personalInfoDetail: (_, { user }) => user.user,
})
