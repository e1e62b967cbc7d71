import { gives, params, post } from '../call'
import type { LoginAnswer } from './session'

/** `password` and `key` travel encrypted with the server's public key. */
export interface Registration {
  captcha: string
  name: string
  nickname: string
  phone: string
  sex?: number | string
  username: string
  password: string
  headimg?: string
  validCaptcha: boolean
  key: string
}

export const registrationCalls = {
  register: post('/remote/register', params<Registration>, gives<LoginAnswer>),
}
