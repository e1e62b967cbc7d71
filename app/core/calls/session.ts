import { get, gives, givesNothing, params, post, REMOTE_URL } from '../call'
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
  wechatParams?: { appId: string }
}

export const LOGOUT = `${REMOTE_URL}/logout`

export const sessionCalls = {
  initialData: get(`${REMOTE_URL}/init/data`, () => ({}), gives<InitialData>),
  rsa: get(`${REMOTE_URL}/rsa/publicKey`, () => ({}), gives<PublicKey>),
  login: post(
    `${REMOTE_URL}/login/phone`,
    params<{ phone: string; password: string; key: string }>,
    gives<LoginAnswer>,
  ),
  logout: get(LOGOUT, params<{ principal?: string; ssdid?: string }>, givesNothing),
  personalInfoDetail: get(
    `${REMOTE_URL}/personal/info/detail`,
    (userId?: string) => ({ userId }),
    gives<User>,
  ),
  /** Another user, as everybody may see him. */
  personalInfo: get(
    `${REMOTE_URL}/personal/info`,
    (userId: string) => ({ userId }),
    gives<{ id: string; code: string; nickname: string; headimg: string; promoterCode?: string }>,
  ),
  /** 0 while no pay password is set. */
  personalHavePin: get(`${REMOTE_URL}/personal/havePin`, () => ({}), gives<number>),
}
