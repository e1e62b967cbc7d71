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
import { encryPt, loadServerKey } from './serverKey'

const KEY_LENGTH = 16

const refused = (message: string) => failed(500, 'login.error', message)

const takeSession = (http: typeof d.http, ssdid: string | null) => {
  nextSession()
  return saves([
    ['http', http],
    ['ssdid', ssdid],
  ])
}

/**
 * Carries out a login or a registration: `send` gets the fresh exchange key, encrypted, and calls the
 * service. The session's secret comes back under that key. When the user's record cannot be loaded, the
 * login has failed and the former credentials are put back.
 */
export const loginWith = async (
  send: (sealedKey: string) => Promise<Answer<LoginAnswer>>,
  failureText = '登录失败!',
): Promise<Answer<User>> => {
  if (!(await loadServerKey())) return refused(failureText)
  const key = random(KEY_LENGTH)
  const answer = await send(encryPt(key))
  if (!answer.success) return answer
  const { id, principal, safety, salt, ssdid } = answer.data
  const digestKey = aesDecrypt(salt, utf8ToBytes(key))
  if (!digestKey) return refused(failureText)

  const before = { http: d.http, ssdid: d.ssdid }
  const unsaved = await takeSession({ principal, digestKey, safety }, ssdid)
  const loaded = unsaved ? refused(failureText) : await profile(null, null, id)
  if (!loaded.success) await takeSession(before.http, before.ssdid)
  return loaded
}
