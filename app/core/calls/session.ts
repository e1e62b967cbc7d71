import { get, gives, givesNothing, params, post } from '../call'
import type { PublicKey } from '../cipher'
import type { City } from '../types/places'
import type { User } from '../types/user'

/** What every login and the registration answer. `salt` is the session's secret under the exchange key. */
export interface LoginAnswer {
  id: string
  principal: string
  salt: string
  safety: string
  ssdid: string
}

export interface InitialData {
  rsa: PublicKey
  cityDefault: City
  wechatParams: { appId: string }
}

export const LOGOUT = '/remote/logout'

export const sessionCalls = {
  initialData: get('/remote/init/data', () => ({}), gives<InitialData>),
  rsa: get('/remote/rsa/publicKey', () => ({}), gives<PublicKey>),
  login: post(
    '/remote/login/phone',
    params<{ phone: string; password: string; key: string }>,
    gives<LoginAnswer>,
  ),
  logout: get(LOGOUT, params<{ principal?: string; ssdid?: string }>, givesNothing),
  personalInfoDetail: get('/remote/personal/info/detail', (userId?: string) => ({ userId }), gives<User>),
  /** Another user, as everybody may see him. */
  personalInfo: get(
    '/remote/personal/info',
    (userId: string) => ({ userId }),
    gives<{ id: string; code: string; nickname: string; headimg: string; promoterCode?: string }>,
  ),
  /** 0 while no pay password is set. */
  personalHavePin: get('/remote/personal/havePin', () => ({}), gives<number>),
}
