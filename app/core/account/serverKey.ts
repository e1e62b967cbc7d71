import { succeeded, tell } from '../answer'
import type { Answer, Failure, Success } from '../call'
import { sessionCalls } from '../calls/session'
import { type PublicKey, rsaEncrypt } from '../cipher'
import { service } from '../service'
import { d } from '../state'

const { rsa: fetchKey } = service({ rsa: sessionCalls.rsa })

const UNREADABLE = 'secret.unreadable'

const loadedKey = (): PublicKey | null => d.rsaKey ?? d.rsa

/** Fetches the server's public key. */
export const rsa = async (
  success?: Success<PublicKey> | null,
  failure?: Failure | null,
): Promise<Answer<PublicKey>> => {
  const answer = await fetchKey()
  if (answer.success) d.rsaKey = answer.data
  return tell(answer, success, failure)
}

/** The server's public key. It comes with the start-up data, and is fetched here when it did not. */
export const serverKey = async (): Promise<Answer<PublicKey>> => {
  const key = loadedKey()
  return key ? succeeded(key, '', '') : rsa()
}

/** Loads the key for code that calls `encryPt` itself. Answers whether it is there. */
export const loadServerKey = async (): Promise<boolean> => (await serverKey()).success

/**
 * Sends what has to be encrypted, or answers why there is no key for it. When the platform cannot read it
 * and turns out to have a new key, `send` is called once more.
 */
export const sealed = async <T>(send: () => Promise<Answer<T>>): Promise<Answer<T>> => {
  const key = await serverKey()
  if (!key.success) return key
  const answer = await send()
  if (answer.resultCode !== UNREADABLE) return answer
  const fresh = await rsa()
  return fresh.success && fresh.data.modulus !== key.data.modulus ? send() : answer
}

/** Keeps the key that came with the start-up data. */
export const initRsa = (modulus: string, exponent: string): void => {
  d.rsaKey = { modulus, exponent }
}

/** Encrypts a secret for the platform. Without a key nothing is sent: see `sealed`. */
export const encryPt = (text: string): string => {
  const key = loadedKey()
  if (!key) throw new Error('no server key')
  return rsaEncrypt(text, key)
}
