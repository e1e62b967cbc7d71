import { tell } from '../answer'
import { wxAppId } from '../appConstants'
import type { Answer, Failure, Success } from '../call'
import { loginCalls, type WechatIdentity } from '../calls/logins'
import { service } from '../service'
import type { User } from '../types/user'
import { loginWith } from './keyExchange'
import { serverKey } from './serverKey'

const { miniprogramLogin, getOpenId, wxUpdateOpenId, userInfo, personCountChange } = service(loginCalls)

export const { wechatLoginParams } = service({ wechatLoginParams: loginCalls.wechatLoginParams })

/** A WeChat identity with a verified phone number. */
export type BoundIdentity = WechatIdentity & { phone: string }

/** The signed-in user; null while the account still needs a phone number. */
type Entry = User | null

const enter = (identity: WechatIdentity | BoundIdentity): Promise<Answer<Entry>> =>
  loginWith(key => miniprogramLogin({ ...identity, key, appId: wxAppId }))

/** Logins with the identity that WeChat gives out for one authorisation. */
export const wxLoginApi = {
  getOpenId,
  wxUpdateOpenId,
  userInfo,
  personCountChange,

  async wxLogin(
    openId: string,
    unionId: string,
    success?: Success<Entry> | null,
    failure?: Failure | null,
  ): Promise<Answer<Entry>> {
    return tell(await enter({ openId, unionId }), success, failure)
  },

  /** Signs in with a verified phone number. Given null, it only reports a missing server key. */
  async wxLoginPhone(
    record: BoundIdentity | null,
    success?: Success<Entry> | null,
    failure?: Failure | null,
  ): Promise<Answer<Entry> | null> {
    const key = await serverKey()
    if (!key.success) return tell(key, null, failure)
    return record && tell(await enter(record), success, failure)
  },
}

export interface WechatStep {
  user: Entry
  /** For the screen that binds a phone number, when nobody is signed in yet. */
  identity: WechatIdentity
}

/** The first step with an authorisation code: signs in, unless the account needs a phone number. */
export const wechatLogin = async (
  code: string,
  success?: Success<WechatStep> | null,
  failure?: Failure | null,
): Promise<Answer<WechatStep>> => {
  const identity = await getOpenId({ code })
  if (!identity.success) return tell(identity, null, failure)
  const entry = await wxLoginApi.wxLogin(identity.data.openId, identity.data.unionId)
  if (!entry.success) return tell(entry, null, failure)
  return tell({ ...entry, data: { user: entry.data, identity: identity.data } }, success)
}

/** The second step, once the phone is bound. */
export const wechatLoginByStepHandler = wxLoginApi.wxLoginPhone
