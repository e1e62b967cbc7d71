import { utf8ToBytes } from '@noble/hashes/utils.js'
import { failed } from '../answer'
import type { Answer } from '../call'
import type { LoginAnswer } from '../calls/session'
import { aesDecrypt } from '../cipher'
import { nextSession } from '../session'
import { d, saves } from '../state'
import type { User } from '../types/user'
import { random } from '../utils/random'
import { profile } from './profile'
import { encryPt, sealed } from './serverKey'

const KEY_LENGTH = 16

/** The phone is full, or its secure storage is out of order. */
export const UNSAVED = '登录信息无法保存，请清理手机存储空间，或重启手机后重试'

const refused = (message: string) => failed(500, 'login.error', message)

const takeSession = (http: typeof d.http, ssdid: string | null) => {
  nextSession()
  return saves([
    ['http', http],
    ['ssdid', ssdid],
  ])
}

/** Takes the session that a service has opened and loads its user. */
const openSession = async (
  { id, principal, safety, salt, ssdid }: LoginAnswer,
  key: string,
  failureText: string,
): Promise<Answer<User>> => {
  const digestKey = aesDecrypt(salt, utf8ToBytes(key))
  if (!digestKey) return refused(failureText)

  const before = { http: d.http, ssdid: d.ssdid }
  const unsaved = await takeSession({ principal, digestKey, safety }, ssdid)
  const user = unsaved ? refused(UNSAVED) : await profile(null, null, id)
  if (!user.success) await takeSession(before.http, before.ssdid)
  return user
}

/**
 * Carries out a login or a registration: `send` gets the fresh exchange key, encrypted, and calls the
 * service. The session's secret comes back under that key. When the user's record cannot be loaded, the
 * login has failed and the former credentials are put back. A service may answer without data that the
 * account still needs something; nobody is signed in then.
 */
export const loginWith = async <T extends LoginAnswer | null>(
  send: (sealedKey: string) => Promise<Answer<T>>,
  failureText = '登录失败!',
): Promise<Answer<User | Extract<T, null>>> => {
  const key = random(KEY_LENGTH)
  const answer = await sealed(() => send(encryPt(key)))
  if (!answer.success || answer.data === null) return answer as Answer<Extract<T, null>>
  return openSession(answer.data, key, failureText)
}
