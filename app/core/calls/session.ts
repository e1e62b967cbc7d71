import { get, gives, params, post } from '../call'
import type { PublicKey } from '../cipher'
import type { User } from '../types/user'

/** What every login and the registration answer. `salt` is the session's secret under the exchange key. */
export interface LoginAnswer {
  id: string
  principal: string
  salt: string
  safety: string
  ssdid: string
}

export const sessionCalls = {
  rsa: get('/remote/rsa/publicKey', () => ({}), gives<PublicKey>),
  login_phone: post(
    '/remote/login/phone',
    params<{ phone: string; password: string; key: string }>,
    gives<LoginAnswer>,
  ),
  personalInfoDetail: get('/remote/personal/info/detail', (userId?: string) => ({ userId }), gives<User>),
}
