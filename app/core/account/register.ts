import { tell } from '../answer'
import type { Answer, Failure, Success } from '../call'
import { type Registration, registrationCalls } from '../calls/registration'
import { sessionCalls } from '../calls/session'
import { service } from '../service'
import type { User } from '../types/user'
import { loginWith } from './keyExchange'
import { encryPt } from './serverKey'

const { register: send, login: sendLogin } = service({
  register: registrationCalls.register,
  login: sessionCalls.login,
})

/** Opens an account and signs in. */
export const register = async (
  phone: string,
  captcha: string,
  validCaptcha: boolean,
  username: string,
  password: string,
  name: string,
  nickname: string,
  sex?: Registration['sex'],
  headimg?: string,
  success?: Success<User> | null,
  failure?: Failure | null,
): Promise<Answer<User>> => {
  const answer = await loginWith(key => {
    const record = { phone, captcha, validCaptcha, username, name, nickname, sex, headimg, key }
    return send({ ...record, password: encryPt(password) })
  }, '注册失败!')
  return tell(answer, success, failure)
}

/** Signs in with phone and password. `http` and `user` are saved when `success` runs. */
export const login = async (
  phone: string,
  password: string,
  success?: Success<User> | null,
  failure?: Failure | null,
): Promise<Answer<User>> => {
  const answer = await loginWith(key => sendLogin({ phone, password: encryPt(password), key }))
  return tell(answer, success, failure)
}
