import { succeeded } from '../answer'
import type { Answer } from '../call'
import { sessionCalls } from '../calls/session'
import { type PublicKey, rsaEncrypt } from '../cipher'
import { service } from '../service'
import { d } from '../state'

const { rsa: fetchKey } = service({ rsa: sessionCalls.rsa })

const loadedKey = (): PublicKey | null => d.rsaKey ?? d.rsa

/** The key comes with the start-up data; whoever encrypts first fetches it when it did not. */
export const serverKey = async (): Promise<Answer<PublicKey>> => {
  const key = loadedKey()
  if (key) return succeeded(key, '', '')
  const answer = await fetchKey()
  if (answer.success) d.rsaKey = answer.data
  return answer
}

export const loadServerKey = async (): Promise<boolean> => (await serverKey()).success

/** Takes the key that came with the start-up data. */
export const initRsa = (modulus: string, exponent: string): void => {
  d.rsaKey = { modulus, exponent }
}

/** Encrypts a secret for the platform. Call `loadServerKey` before: without a key nothing is sent. */
export const encryPt = (text: string): string => {
  const key = loadedKey()
  if (!key) throw new Error('no server key')
  return rsaEncrypt(text, key)
}
