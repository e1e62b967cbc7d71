import { hmac } from '@noble/hashes/hmac.js'
import { sha256 } from '@noble/hashes/sha2.js'
import { bytesToHex, utf8ToBytes } from '@noble/hashes/utils.js'

/** Headers that authenticate a request. The digest key itself never travels. */
export const HEADER = {
  principal: 'x-principal',
  safety: 'x-safety',
  time: 'x-time',
  nonce: 'x-nonce',
  digest: 'x-digest',
  /** The phone's id: only a push line that names the same one hears the user's pushes. */
  device: 'x-device',
} as const

export interface Signed {
  verb: string
  /** Path and query as sent. */
  path: string
  body: string
  time: number
  nonce: string
}

/** HMAC-SHA256 over verb, path, body digest, time and nonce. Client and platform both call it. */
export const signatureOf = ({ verb, path, body, time, nonce }: Signed, digestKey: string): string => {
  const text = [verb, path, bytesToHex(sha256(utf8ToBytes(body))), time, nonce].join('\n')
  return bytesToHex(hmac(sha256, utf8ToBytes(digestKey), utf8ToBytes(text)))
}
