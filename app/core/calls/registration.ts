import { gives, params, post, REMOTE_URL } from '../call'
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
  /** Always false. The platform checks the `captcha` here once more. */
  validCaptcha: boolean
  key: string
}

export const registrationCalls = {
  register: post(`${REMOTE_URL}/register`, params<Registration>, gives<LoginAnswer>),
}
